import { useEffect, useRef, useState } from "react";
import { AppState } from "react-native";

import { readLocationPermission, requestLocationPermission } from "../platform/location";
import {
  readAlbumPermission,
  readSavePermission,
  requestAlbumPermission,
  requestSavePermission,
} from "../platform/mediaLibrary";
import {
  readNotificationPermission,
  requestNotificationPermission,
} from "../platform/notifications";
import type { PermissionAnswer } from "../platform/permission";
import { readPhoneBookPermission, requestPhoneBookPermission } from "../platform/phoneBook";
import { readLibraryPermission, requestLibraryPermission } from "../platform/picker";
import {
  readRecordingPermission,
  requestRecordingPermission,
} from "../platform/recordingPermission";
import { goToSettings } from "./goToSettings";

interface Question {
  read: () => Promise<PermissionAnswer>;
  request: () => Promise<PermissionAnswer>;
}

const questions = {
  camera: {
    read: () => readRecordingPermission("camera"),
    request: () => requestRecordingPermission("camera"),
  },
  microphone: {
    read: () => readRecordingPermission("microphone"),
    request: () => requestRecordingPermission("microphone"),
  },
  /** To open the system's picker. */
  library: { read: readLibraryPermission, request: requestLibraryPermission },
  /** To look into the library without the picker. */
  album: { read: readAlbumPermission, request: requestAlbumPermission },
  /** To add to the library. */
  saving: { read: readSavePermission, request: requestSavePermission },
  contacts: { read: readPhoneBookPermission, request: requestPhoneBookPermission },
  location: { read: readLocationPermission, request: requestLocationPermission },
  notifications: { read: readNotificationPermission, request: requestNotificationPermission },
} satisfies Record<string, Question>;

export type PermissionName = keyof typeof questions;

export interface Permission {
  /** Undefined until it has been read: too early for a notice. */
  answer: PermissionAnswer | undefined;
  /** Whether the system would still show its dialog. */
  mayAsk: boolean;
  /** Shows the system's dialog; presses while it is open share its answer. */
  ask: () => Promise<PermissionAnswer>;
  /** What a notice's button does: asks, or opens the settings where only they can help. */
  allow: () => Promise<void>;
}

/** What cannot be told can still be asked for. */
const unknown = () => "undecided" as const;

/** A permission as it stands, also after the person has changed it in the settings. */
export function usePermission(name: PermissionName): Permission {
  const [answer, setAnswer] = useState<PermissionAnswer>();
  const newest = useRef(0);
  const asking = useRef<Promise<PermissionAnswer>>(undefined);

  useEffect(() => {
    const read = async () => {
      const turn = ++newest.current;
      const known = await questions[name].read().catch(unknown);
      // What the person has answered meanwhile is newer than what was read.
      if (turn === newest.current) setAnswer(known);
    };
    void read();
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active") void read();
    });
    return () => subscription.remove();
  }, [name]);

  const request = async () => {
    const given = await questions[name].request().catch(unknown);
    newest.current++;
    asking.current = undefined;
    setAnswer(given);
    return given;
  };
  const ask = () => (asking.current ??= request());

  const mayAsk = answer === "undecided" || answer === "refused";
  return {
    answer,
    mayAsk,
    ask,
    allow: async () => void (await (mayAsk ? ask() : goToSettings())),
  };
}
