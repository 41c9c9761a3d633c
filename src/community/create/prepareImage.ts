import { isDrawing } from "./imageRules";
import type { ImageAnswer } from "./imageWorker";
// Part of this chunk: after a release the page of an old one could not fetch it any more.
import ImageWorker from "./imageWorker?worker&inline";

/**
 * The picture as it is sent. Large ones take seconds to read and to make smaller, so that happens
 * beside the page. Drawings have no size in pixels and stay as they are.
 */
export async function prepareImage(file: File): Promise<Blob> {
  if (isDrawing(file)) return file;
  const worker = new ImageWorker();
  try {
    const answer = await new Promise<ImageAnswer>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data);
      worker.onerror = ({ message }) => reject(new Error(message));
      worker.postMessage(file);
    });
    if ("error" in answer) throw new Error(answer.error);
    return answer.blob;
  } finally {
    worker.terminate();
  }
}
