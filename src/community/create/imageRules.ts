const ALLOWED_IMAGE_TYPES = ["image/jpeg", "image/png", "image/webp", "image/svg+xml"];
/** What the file picker offers. */
export const IMAGE_ACCEPT = [".jpg", ".jpeg", ".png", ".webp", ".svg"];
export const MAX_IMAGE_BYTES = 8 * 1024 * 1024;
/** In pixels: what is wider or taller is made smaller before it is sent. */
const MAX_IMAGE_DIMENSION = 4096;

export function isAllowedImageType({ type }: File): boolean {
  return ALLOWED_IMAGE_TYPES.includes(type);
}

export function isOverSizeLimit({ size }: File): boolean {
  return size > MAX_IMAGE_BYTES;
}

export function isDrawing({ type }: File): boolean {
  return type === "image/svg+xml";
}

interface Size {
  width: number;
  height: number;
}

/** The size at which a picture is sent; its shape stays. */
export function fittedSize({ width, height }: Size): Size {
  const factor = Math.min(1, MAX_IMAGE_DIMENSION / width, MAX_IMAGE_DIMENSION / height);
  return { width: Math.round(width * factor), height: Math.round(height * factor) };
}
