export const COVER_TYPES = ["image/jpeg", "image/jpg", "image/png"];

const MAX_BYTES = 5 * 1024 * 1024;

/** Whether a picture can be sent as a battle's cover. */
export function isCoverFile({ type, size }: File): boolean {
  return COVER_TYPES.includes(type) && size <= MAX_BYTES;
}
