/** A document inside a multipart form. */
export function jsonPart(document: object): Blob {
  return new Blob([JSON.stringify(document)], { type: "application/json" });
}
