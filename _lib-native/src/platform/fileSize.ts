/** In bytes; nothing where the file is gone. */
export async function fileSize(uri: string): Promise<number | undefined> {
  const { File } = await import("expo-file-system");
  const file = new File(uri);
  return file.exists ? file.size : undefined;
}
