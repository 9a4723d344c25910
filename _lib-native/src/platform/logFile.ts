import { Directory, File, Paths } from "expo-file-system";
import * as Sharing from "expo-sharing";

const directory = new Directory(Paths.document, "logs");
const file = new File(directory, "app_log.txt");

/** The text file that the diagnostic log fills and a person can share. */
export const logFile = {
  directoryExists: () => directory.exists,
  createDirectory: () => directory.create({ intermediates: true, idempotent: true }),
  exists: () => file.exists,
  append(text: string): void {
    if (!file.exists) file.create({ intermediates: true });
    file.write(text, { append: true });
  },
  empty: () => file.write(""),
  share: (dialogTitle: string) =>
    Sharing.shareAsync(file.uri, {
      mimeType: "text/plain",
      dialogTitle,
      UTI: "public.plain-text",
    }),
};
