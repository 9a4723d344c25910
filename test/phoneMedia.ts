import { File } from "node:buffer";

import type { DownloadOptions } from "../_lib-native/src/platform/localFiles";
import type { PermissionAnswer } from "../_lib-native/src/platform/permission";
import type { PickedMedia } from "../_lib-native/src/platform/picker";
import type { PhoneContact } from "../_lib-native/src/platform/vCards";

/** The phone's library, camera and files, as a test wants them. */
export const phoneMedia = {
  /** What the person answers whenever the app asks for the library, the camera or the microphone. */
  permission: "granted" as PermissionAnswer,
  /** What they choose or take next; with nothing here they turn back. */
  picked: [] as PickedMedia[],
  /** Whom they choose from the phone book. */
  contacts: [] as PhoneContact[],
  /** The content of a file, where a test needs one of its own. */
  files: new Map<string, Uint8Array>(),
  /** The address of what the album shows first. */
  newestPhoto: undefined as string | undefined,
  /** What the app has saved into the library, by the names of its files. */
  saved: [] as string[],
  /** What the app has thrown away, by its addresses. */
  deleted: [] as string[],
  /** How often it has thrown away all that was picked, taken or recorded. */
  emptied: 0,
};

const content = (uri: string) => phoneMedia.files.get(uri) ?? Buffer.from(uri);
const answer = async () => phoneMedia.permission;
const choose = async () => phoneMedia.picked;

export const picker = {
  readLibraryPermission: answer,
  requestLibraryPermission: answer,
  requestCameraPermission: answer,
  readCameraPermission: answer,
  pickFromLibrary: choose,
  takeWithCamera: choose,
};

export const recordingPermission = {
  readRecordingPermission: answer,
  requestRecordingPermission: answer,
};

export const localFiles = {
  nameFile: async (uri: string) => uri,
  filePart: (uri: string, name: string, type: string) => new File([content(uri)], name, { type }),
  memoryPart: (bytes: Uint8Array, name: string, type: string) => new File([bytes], name, { type }),
  readForUpload: async ({ uri }: { uri: string }) => Buffer.from(content(uri)),
  async downloadToCache(url: string, name: string, { onProgress, signal }: DownloadOptions = {}) {
    const reply = await fetch(url, { signal });
    if (!reply.ok) throw new Error(`Status ${reply.status}`);
    const uri = `file:///cache/${name}`;
    phoneMedia.files.set(uri, new Uint8Array(await reply.arrayBuffer()));
    onProgress?.(1);
    return uri;
  },
  async writeToCache(name: string, base64: string) {
    phoneMedia.files.set(`file:///cache/${name}`, Buffer.from(base64, "base64"));
    return `file:///cache/${name}`;
  },
  deleteFile: async (uri: string) => void phoneMedia.deleted.push(uri),
  deleteMedia: async () => void phoneMedia.emptied++,
};

export const sizeOfFile = async (uri: string) => content(uri).length;

export const phoneBook = {
  readPhoneBookPermission: answer,
  requestPhoneBookPermission: answer,
  pickContacts: async () => phoneMedia.contacts,
  readPhoneBook: async () =>
    phoneMedia.contacts.flatMap(({ name, numbers }, person) =>
      numbers.map((number, place) => ({ id: `${person}_${place}`, name, number })),
    ),
};

export const mediaLibrary = {
  readSavePermission: answer,
  readAlbumPermission: answer,
  requestAlbumPermission: answer,
  requestSavePermission: answer,
  saveToLibrary: async (uri: string) => void phoneMedia.saved.push(uri.replace(/^.*\//, "")),
  newestPhoto: async () => phoneMedia.newestPhoto,
};

/** Names the new file after what was done to it. */
export const imageManipulator = {
  cutSquare: async (uri: string) => `${uri.replace(/\.\w+$/, "")}-square.jpg`,
  writeJpeg: async (uri: string, quality: number, size?: { width: number; height?: number }) =>
    `${uri.replace(/\.\w+$/, "")}-${size ? `${size.width}x${size.height ?? "auto"}` : "same"}-${quality}.jpg`,
};
