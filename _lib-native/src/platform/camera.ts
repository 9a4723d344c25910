import type { Ref } from "react";

export type CameraFacing = "front" | "back";

/** Whether a phone can film to one side; a camera without formats is there and broken. */
export type CameraCheck = "found" | "no-camera" | "no-formats";

/** How a take ended; "empty" when it was stopped before there was anything to keep. */
export type Take = { end: "filmed"; uri: string } | { end: "empty" | "cancelled" | "failed" };

/** A take under way. */
export interface Filming {
  take: Promise<Take>;
  stop: () => void;
  cancel: () => void;
}

export interface CameraHandle {
  /** Begins a take, one at a time, and tells how it ended, whoever ended it. */
  film: () => Promise<Take>;
  /** Ends the take and keeps it. Without one it does nothing. */
  stopFilming: () => void;
  /** Ends the take and throws it away. */
  cancelFilming: () => void;
  /** The address of a JPEG of what is on show, also while filming. */
  takePicture: () => Promise<string>;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  /** Turning the camera goes on with a take that is under way. */
  facing: CameraFacing;
  /** The camera runs while this is true. When that ends, a take ends too, and is kept. */
  active: boolean;
  /** Films in the format that is nearest to this height; without it the camera does not film. */
  filmHeight?: number;
  /** Films with sound, which needs the microphone's permission. */
  sound?: boolean;
  torch?: boolean;
  /** The camera runs and its picture is on show: from now on it can film. */
  onStarted?: () => void;
  onStopped?: () => void;
  onError?: (error: Error) => void;
  /** How many faces are in view, several times a second. Browsers never tell. A camera that is to
   * watch for faces or codes does so from the start. */
  onFaces?: (count: number) => void;
  /** The text of a QR code, for as long as it is in view. */
  onCode?: (text: string) => void;
}

interface Size {
  width: number;
  height: number;
}

/** A film's height is that of the phone held sideways. Of two that are equally near, the first. */
export function nearestFormat<T extends Size>(formats: T[], height: number): T | undefined {
  const distance = (format: T) => Math.abs(Math.min(format.width, format.height) - height);
  return formats.reduce<T | undefined>(
    (best, next) => (best && distance(best) <= distance(next) ? best : next),
    undefined,
  );
}
