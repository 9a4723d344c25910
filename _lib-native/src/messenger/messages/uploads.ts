import { cells } from "../../cells/cells";
import type { MessageWithBody } from "../body/messageWithBody";
import { toObjectId } from "../database/objectId";
import { tempChatAtom } from "./chatWindow";

export const addTempChatMessage = (items: MessageWithBody[]) =>
  cells.set(tempChatAtom, (uploads) => [...uploads, ...items]);

export const delTempChatMessage = (id: string) =>
  cells.set(tempChatAtom, (uploads) => uploads.filter((item) => item.id !== toObjectId(id)));
