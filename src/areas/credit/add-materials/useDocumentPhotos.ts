import {
  addToast,
  crashReporter,
  forgetFile,
  message,
  onePicture,
  strings,
  useMemberState,
  useShownFiles,
  useStillOpen,
  whileSent,
  type ApiEnvelope,
  type PictureSource,
} from "lib-native";
import { useEffect, useRef } from "react";

import { mostPhotos, type DocumentField } from "./documentKinds";

interface Photo {
  key: number;
  uri: string;
  uploading: boolean;
}

interface KindPhotos {
  photos: Photo[];
  /** Where the server keeps them, each followed by a comma. */
  addresses: string;
}

type AllPhotos = Partial<Record<DocumentField, KindPhotos>>;
type Upload = (uri: string) => Promise<ApiEnvelope<{ url?: string } | null | undefined>>;

const none: KindPhotos = { photos: [], addresses: "" };

export const isUploading = ({ photos }: KindPhotos) => photos.some(({ uploading }) => uploading);

export type DocumentPhotos = ReturnType<typeof useDocumentPhotos>;

/**
 * The photos of the member's papers, kind by kind. Each is on its way as soon as it is picked; one
 * that does not get through disappears, so that what is shown is what is sent.
 */
export function useDocumentPhotos(upload: Upload) {
  const [all, setAll, isUnknown] = useMemberState<AllPhotos>({});
  // Several albums may be open at once, each since another photo.
  const newest = useRef(all);
  useEffect(() => {
    newest.current = all;
  }, [all]);
  const count = useRef(0);
  const isOpen = useStillOpen();
  const uris = Object.values(all).flatMap(({ photos }) => photos.map(({ uri }) => uri));
  useShownFiles(isUnknown ? undefined : uris);

  const of = (field: DocumentField) => all[field] ?? none;

  const change = (field: DocumentField, update: (former: KindPhotos) => KindPhotos) =>
    setAll((now) => ({ ...now, [field]: update(now[field] ?? none) }));

  const isFull = (field: DocumentField) => {
    const most = mostPhotos(field);
    const full = (newest.current[field] ?? none).photos.length >= most;
    if (full) {
      addToast(strings(most === 2 ? "limit_upload_max_picnum2" : "limit_upload_max_picnum"));
    }
    return full;
  };

  const send = async (field: DocumentField, uri: string) => {
    const key = ++count.current;
    change(field, ({ photos, addresses }) => ({
      photos: [...photos, { key, uri, uploading: true }],
      addresses,
    }));
    // The request layer has told the person what failed on its way.
    const reply = await whileSent(uri, () => upload(uri)).catch(() => undefined);
    if (!isOpen()) return forgetFile(uri);
    const address = reply?.payload?.url;
    if (!address && reply?.code === 0) addToast(message("yigiIN"));
    change(field, ({ photos, addresses }) =>
      address
        ? {
            photos: photos.map((photo) =>
              photo.key === key ? { ...photo, uploading: false } : photo,
            ),
            addresses: `${addresses}${address},`,
          }
        : { photos: photos.filter((photo) => photo.key !== key), addresses },
    );
  };

  const pick = async (field: DocumentField, from: PictureSource) => {
    if (isFull(field)) return;
    const photo = await onePicture(from, {
      refused: strings("member_system_camera_permission_message"),
    });
    // Two quick taps open two albums.
    if (!photo) return;
    if (isFull(field)) forgetFile(photo.uri);
    else await send(field, photo.uri);
  };

  return {
    of,
    uploading: Object.values(all).some(isUploading),
    clear: () => setAll({}),
    add: (field: DocumentField, from: PictureSource) =>
      void pick(field, from).catch((error: unknown) =>
        crashReporter.report(error, { area: "materials" }),
      ),
  };
}
