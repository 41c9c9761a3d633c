import { fittedSize } from "./imageRules";

/** What the worker answers: the picture to send, or why there is none. */
export type ImageAnswer = { blob: Blob } | { error: string };

/** Reads a picture and makes it smaller where it must be, while the page goes on. */
self.addEventListener("message", async ({ data }: MessageEvent<File>) => {
  const answer: ImageAnswer = await prepare(data).then(
    (blob) => ({ blob }),
    (error: unknown) => ({ error: error instanceof Error ? error.message : "" }),
  );
  self.postMessage(answer);
});

async function prepare(file: File): Promise<Blob> {
  const picture = await createImageBitmap(file).catch(() => {
    throw new Error(`Failed to load image: ${file.name}`);
  });
  const { width, height } = fittedSize(picture);
  if (width === picture.width && height === picture.height) return file;

  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext("2d");
  if (!context) throw new Error("Failed to get canvas context");
  const type = file.type === "image/png" ? "image/png" : "image/jpeg";
  if (type === "image/jpeg") {
    // It knows no transparency, which would come out black.
    context.fillStyle = "white";
    context.fillRect(0, 0, width, height);
  }
  context.imageSmoothingQuality = "high";
  context.drawImage(picture, 0, 0, width, height);
  picture.close();
  return canvas.convertToBlob({ type, quality: 0.92 }).catch(() => {
    throw new Error("Failed to resize image");
  });
}
