/**
 * Holds the rules for attachments: accepted types, largest size and the wording of sizes.
 */
export const ATTACHMENT_TYPES = ["image/jpeg", "image/png", "image/gif", "application/pdf", "text/plain"];

const MAX_BYTES = 10 * 1024 * 1024;

export function isAccepted({ size, type }: File): boolean {
  return size <= MAX_BYTES && ATTACHMENT_TYPES.includes(type);
}

const UNITS = ["Bytes", "KB", "MB"];

/** "1.5 KB" */
export function fileSizeText(bytes: number): string {
  // 1536 bytes give about 1.06, rounded down to 1: "1.5 KB". Zero has no finite logarithm and is
  // set apart.
  const unit = bytes ? Math.floor(Math.log(bytes) / Math.log(1024)) : 0;
  return `${Number((bytes / 1024 ** unit).toFixed(2))} ${UNITS[unit]}`;
}
