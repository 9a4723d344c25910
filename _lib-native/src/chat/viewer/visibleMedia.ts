import { atom } from "jotai";

import { cells } from "../../cells/cells";
import type { ObjectId } from "../../messenger/database/objectId";

interface VisibleMedia {
  visible: boolean;
  /** The message on show. Its place in the list may change at any time, as when an upload ends. */
  id?: ObjectId;
}

export const visibleAtom = atom<VisibleMedia>({ visible: false });

/** Opens the viewer over the chat, on the picture or video of one message. */
export const showImageGalleryViewer = (id: ObjectId) =>
  cells.set(visibleAtom, { visible: true, id });

export const hideImageGalleryViewer = () => cells.set(visibleAtom, { visible: false });
