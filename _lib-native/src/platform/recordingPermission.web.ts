import type { PermissionAnswer } from "./permission";
import type { Recorder } from "./recordingPermission";

export async function readRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  try {
    const { state } = await navigator.permissions.query({ name: of as PermissionName });
    if (state === "prompt") return "undecided";
    return state === "granted" ? "granted" : "refused-for-good";
  } catch {
    // Not every browser tells before it is asked for the real thing.
    return "undecided";
  }
}

/** A browser asks when a page wants to record, so this begins to and leaves it at that. */
export async function requestRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  try {
    const wanted = of === "camera" ? { video: true } : { audio: true };
    const stream = await navigator.mediaDevices.getUserMedia(wanted);
    for (const track of stream.getTracks()) track.stop();
    return "granted";
  } catch {
    const answer = await readRecordingPermission(of);
    return answer === "refused-for-good" ? answer : "refused";
  }
}
