import type { ImageManipulatorContext } from "expo-image-manipulator";

import { deleteFile, nameFile } from "./localFiles";
import { takeTurns } from "./takeTurns";

export interface JpegSize {
  width: number;
  /** In proportion to the width where it is left out. */
  height?: number;
}

/** Each picture takes some 50 MB while it is decoded, and people pick nine at once. */
const inTurn = takeTurns(1);

async function rewrite(
  uri: string,
  quality: number,
  change?: (task: ImageManipulatorContext) => void,
): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import("expo-image-manipulator");
  const task = ImageManipulator.manipulate(uri);
  change?.(task);
  const picture = await task.renderAsync();
  try {
    const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    return await nameFile(saved.uri, "picture.jpg");
  } finally {
    // Pictures are large, and the script's own clean-up may take its time.
    task.release();
    picture.release();
    // A browser has given it an address, too, which would hold all of it until the page closes.
    if ("uri" in picture) void deleteFile(String(picture.uri));
  }
}

/** Writes a picture anew as JPEG, in another size where one is given, and tells where. */
export const writeJpeg = (uri: string, quality: number, size?: JpegSize) =>
  inTurn(() => rewrite(uri, quality, size && ((task) => task.resize(size))));

/** Writes the largest square from the middle of a picture. */
export function cutSquare(uri: string, width: number, height: number): Promise<string> {
  const side = Math.min(width, height);
  const originX = Math.floor((width - side) / 2);
  const originY = Math.floor((height - side) / 2);
  const square = { originX, originY, width: side, height: side };
  return inTurn(() => rewrite(uri, 1, (task) => task.crop(square)));
}
