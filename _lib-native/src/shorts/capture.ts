import { atom, useAtomValue, type PrimitiveAtom } from "jotai";

import { cells } from "../cells/cells";
import { buildSettings } from "../platform/buildSettings";
import type { CameraFacing } from "../platform/camera";
import type { TusUploadResult } from "./chunkUploadWithProgress";

/**
 * What the pages that make a short hand to each other. They live as long as the app and are never
 * stored.
 */

export type ShortsType = "VIDEO" | "IMAGE";
export type ShortStatus = "waiting" | "taking" | "editing" | "publishing";

/** The camera has not started yet. */
export const VIDEO_PREPARE = "prepare";
/** The camera runs and can film. */
export const VIDEO_READY = "ready";
export const VIDEO_RECORD = "record";
/** A film is at hand, made or chosen. */
export const VIDEO_SUCCESS = "success";
/** A take ended without a film. */
export const VIDEO_ERROR = "error";
export type VideoRecordStatus =
  | typeof VIDEO_PREPARE
  | typeof VIDEO_READY
  | typeof VIDEO_RECORD
  | typeof VIDEO_SUCCESS
  | typeof VIDEO_ERROR;

/** Megabytes and seconds of the largest film that is taken from the album. */
export const maxVideoSize = 50;
export const maxVideoDuration = 60;

/** Builds with this setting lead from a take to the edit step first. */
export const PUBLISH_EDIT_MODE = buildSettings.publishEditMode === true;
/** Where a take that has ended goes on. */
export const afterTake = (): ShortStatus => (PUBLISH_EDIT_MODE ? "editing" : "publishing");

export interface RecordResult {
  /** The file to publish; of a short made of pictures all of them, with commas between. */
  tempPath?: string;
  tempCoverPath?: string;
  /** With it, another try to publish uploads nothing. */
  uploadResult?: TusUploadResult;
  /** The short is out: what is left of its pages publishes nothing more. */
  isPublished?: boolean;
}

export const initTakingConfig = {
  /** The sheet with the settings below is open. */
  visible: false,
  /** In seconds, of what is filmed here. */
  maxVideoDuration: 15,
  ratio: "4:3",
  gridLine: false,
};
export type TakingConfig = typeof initTakingConfig;

export const initShortSideBarConfig = {
  facing: "back" as CameraFacing,
  flashed: "off" as "on" | "off",
  magic: false,
  filter: false,
};
export type ShortSideBarConfig = typeof initShortSideBarConfig;

/** What others may do with the short. */
export const initShortConfig = { canDownload: true, canComment: true, canTransfer: true };
export type ShortConfigValues = typeof initShortConfig;

export const shortsTypeAtom = atom<ShortsType>("VIDEO");
export const shortStatusAtom = atom<ShortStatus>("waiting");
export const videoRecordStatusAtom = atom<VideoRecordStatus>(VIDEO_PREPARE);
export const recordResultAtom = atom<RecordResult>({});
export const takingConfigAtom = atom<TakingConfig>(initTakingConfig);
export const shortSideBarConfigAtom = atom<ShortSideBarConfig>(initShortSideBarConfig);
export const shortConfigAtom = atom<ShortConfigValues>(initShortConfig);
/** The dialog that forwards a short is open. */
export const shortsForwardAtom = atom(false);

const setter =
  <Value>(cell: PrimitiveAtom<Value>) =>
  (value: Value): Promise<void> => {
    // A function would be taken for one that works out the value; none of these cells holds any.
    cells.set(cell, () => value);
    return Promise.resolve();
  };
const itemSetter =
  <Value extends object>(cell: PrimitiveAtom<Value>) =>
  <Key extends keyof Value>(key: Key, value: Value[Key]): Promise<void> =>
    setter(cell)({ ...cells.get(cell), [key]: value });

export const setShortsType = setter(shortsTypeAtom);
export const setShortStatus = setter(shortStatusAtom);
export const setVideoRecordStatus = setter(videoRecordStatusAtom);
export const setRecordResult = setter(recordResultAtom);
export const setRecordResultItem = itemSetter(recordResultAtom);
export const setTakingConfig = setter(takingConfigAtom);
export const setTakingConfigItem = itemSetter(takingConfigAtom);
export const setShortSideBarConfig = setter(shortSideBarConfigAtom);
export const setShortConfig = setter(shortConfigAtom);
export const setShortConfigItem = itemSetter(shortConfigAtom);
export const setShortsForward = setter(shortsForwardAtom);

export const useShortsType = () => useAtomValue(shortsTypeAtom);
export const useShortStatus = () => useAtomValue(shortStatusAtom);
export const useVideoRecordStatus = () => useAtomValue(videoRecordStatusAtom);
export const useRecordResult = () => useAtomValue(recordResultAtom);
export const useTakingConfig = () => useAtomValue(takingConfigAtom);
export const useShortSideBarConfig = () => useAtomValue(shortSideBarConfigAtom);
export const useShortConfig = () => useAtomValue(shortConfigAtom);
export const useShortsForward = () => useAtomValue(shortsForwardAtom);

let takes = 0;

/** Makes way for a new take. The choices about camera and length stay. */
export function cameraStatusInit(): void {
  takes += 1;
  void setShortsType("VIDEO");
  void setShortStatus("waiting");
  void setVideoRecordStatus(VIDEO_PREPARE);
  void setRecordResult({});
  void setShortConfig(initShortConfig);
}

/** Films, covers and uploads arrive late: tells whether the take that they began with is still on. */
export function thisTake(): () => boolean {
  const began = takes;
  return () => began === takes;
}
