/*
 * Checks a picture or film from the album against the limits and returns the text to show, or
 * undefined if it may be used.
 */
import { message } from "../../i18n/texts";
import type { PickedMedia } from "../../platform/picker";
import { maxVideoDuration, maxVideoSize, type ShortsType } from "../capture";

const MEGABYTE = 1_048_576;

/**
 * Exactly 10 megabytes still pass.
 */
export const isPictureTooLarge = ({ fileSize }: Pick<PickedMedia, "fileSize">) =>
  !!fileSize && fileSize > 10 * MEGABYTE;

/** Why something from the album cannot become a short; what the phone does not tell passes. */
export function albumFault(
  { duration, fileSize }: Pick<PickedMedia, "duration" | "fileSize">,
  type: ShortsType,
): string | undefined {
  if (type === "IMAGE") return isPictureTooLarge({ fileSize }) ? message("McQzgl") : undefined;
  // The duration is in milliseconds and is rounded: against a limit of 60, 60400 gives 60 and
  // passes, while 60500 gives 61 and fails. Length comes before size, so a film over both limits
  // gets this message.
  if (duration && Math.round(duration / 1000) > maxVideoDuration) {
    return message("t4r13g", { maxVideoDuration });
  }
  if (fileSize && fileSize > maxVideoSize * MEGABYTE) return message("4ZbzOe", { maxVideoSize });
  return undefined;
}
