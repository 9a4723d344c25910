import { nameFile } from "./localFiles";

export interface JpegSize {
  width: number;
  /** In proportion to the width where it is left out. */
  height?: number;
}

/** Writes a picture anew as JPEG, in another size where one is given, and tells where. */
export async function writeJpeg(uri: string, quality: number, size?: JpegSize): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import("expo-image-manipulator");
  const task = ImageManipulator.manipulate(uri);
  if (size) task.resize(size);
  const picture = await task.renderAsync();
  try {
    const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    return await nameFile(saved.uri, "picture.jpg");
  } finally {
    // Pictures are large, and the script's own clean-up may take its time.
    task.release();
    picture.release();
  }
}
