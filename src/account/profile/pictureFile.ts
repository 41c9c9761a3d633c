const SIDE = 512;

/** The middle of a photograph as a small square picture: no camera's file is too large to send. */
export async function squarePicture(photograph: Blob): Promise<File> {
  const url = URL.createObjectURL(photograph);
  try {
    const image = new Image();
    image.src = url;
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const side = Math.min(width, height);
    const canvas = document.createElement("canvas");
    canvas.width = canvas.height = SIDE;
    const context = canvas.getContext("2d");
    if (!context) throw new Error("No canvas to draw the picture on");
    // Under see-through parts; the format has none.
    context.fillStyle = "white";
    context.fillRect(0, 0, SIDE, SIDE);
    context.drawImage(image, (width - side) / 2, (height - side) / 2, side, side, 0, 0, SIDE, SIDE);
    const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, "image/jpeg", 0.9));
    if (!picture) throw new Error("The picture could not be written");
    return new File([picture], "avatar.jpg", { type: picture.type });
  } finally {
    URL.revokeObjectURL(url);
  }
}

export async function downloadPicture(url: string): Promise<File> {
  // Past the cache: the copy that the page shows was not fetched for scripts to read.
  const answer = await fetch(url, { cache: "reload" });
  if (!answer.ok) throw new Error(`No picture (status: ${answer.status})`);
  const picture = await answer.blob();
  return new File([picture], new URL(url, location.href).pathname.split("/").at(-1) || "avatar", {
    type: picture.type,
  });
}
