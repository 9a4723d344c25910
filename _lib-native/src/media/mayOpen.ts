import { message } from "../i18n/texts";
import { goToSettings } from "../permission/goToSettings";
import type { PermissionAnswer } from "../platform/permission";
import { requestSavePermission } from "../platform/mediaLibrary";
import { requestCameraPermission, requestLibraryPermission } from "../platform/picker";

export type Notify = (text: string) => void;

interface Source {
  request: () => Promise<PermissionAnswer>;
  /** After the settings page, where alone a refusal for good can be taken back. */
  blockedText: () => string;
  refusedText: () => string;
}

const libraryTexts = {
  blockedText: () => message("XeRBb2"),
  refusedText: () => message("lEAjhm"),
};

export const library: Source = { request: requestLibraryPermission, ...libraryTexts };

/** The same library as a place to save to, which phones allow more readily than a look inside. */
export const savings: Source = { request: requestSavePermission, ...libraryTexts };

export const camera: Source = {
  request: requestCameraPermission,
  blockedText: () => message("oYn+Wf"),
  refusedText: () => message("UUT4Ud"),
};

/** Asks for the permission and tells a person who refuses what follows from it. */
export async function mayOpen(source: Source, notify: Notify): Promise<boolean> {
  const answer = await source.request();
  if (answer === "refused-for-good") {
    await goToSettings();
    notify(source.blockedText());
  }
  if (answer === "refused") notify(source.refusedText());
  return answer === "granted";
}
