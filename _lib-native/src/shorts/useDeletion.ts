import { message } from "../i18n/texts";
import { useWrite } from "../press/useWrite";
import { deleteShort, isGone, ownWorks, refreshPersonalShortsPageInfo } from "./shortsServices";

/** Deletes one of the member's own shorts; `moveOn` leads on from it once it is gone. */
export function useDeletion(id: string, moveOn: () => void) {
  return useWrite(`deletion of short ${id}`, () => {
    let isDeleted = false;
    return {
      send: async () => {
        const reply = await deleteShort(id);
        isDeleted = reply.code === 0;
        return reply;
      },
      changes: async () => {
        void refreshPersonalShortsPageInfo();
        if (isDeleted || (await isGone(id))) moveOn();
      },
      records: ownWorks,
      spent: () => undefined,
      done: () => message("jIr08o"),
    };
  });
}
