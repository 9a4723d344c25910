import { Directory, File, Paths } from "expo-file-system";
import * as Sharing from "expo-sharing";

const directory = new Directory(Paths.document, "logs");
const file = new File(directory, "app_log.txt");

/** So much of the newest is kept, in bytes. */
const KEPT = 500_000;
/** The file is written anew when it has grown by this much more, not with every line. */
const SLACK = 50_000;

/** Drops the oldest lines. */
function shorten(): void {
  const handle = file.open();
  let newest: Uint8Array;
  try {
    handle.offset = file.size - KEPT;
    newest = handle.readBytes(KEPT);
  } finally {
    handle.close();
  }
  // The first line is cut, perhaps within a letter.
  file.write(newest.slice(newest.indexOf("\n".charCodeAt(0)) + 1));
}

/** The text file that the diagnostic log fills and a person can share. */
export const logFile = {
  directoryExists: () => directory.exists,
  createDirectory: () => directory.create({ intermediates: true, idempotent: true }),
  exists: () => file.exists,
  append(text: string): void {
    if (!file.exists) file.create({ intermediates: true });
    file.write(text, { append: true });
    if (file.size > KEPT + SLACK) shorten();
  },
  empty: () => file.write(""),
  share: (dialogTitle: string) =>
    Sharing.shareAsync(file.uri, {
      mimeType: "text/plain",
      dialogTitle,
      UTI: "public.plain-text",
    }),
};
