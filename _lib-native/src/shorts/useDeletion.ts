import { message } from "../i18n/texts";
import { useWrite } from "../press/useWrite";
import { deleteShort, isGone, ownWorks, refreshPersonalShortsPageInfo } from "./shortsServices";

/** Deletes one of the member's own shorts; `moveOn` leads on from it once it is gone. */
export const useDeletion = (id: string, moveOn: () => void) =>
  useWrite(`deletion of short ${id}`, () => ({
    send: () => deleteShort(id),
    changes: async (_, outcome) => {
      void refreshPersonalShortsPageInfo();
      if (outcome === "done" || (await isGone(id))) moveOn();
    },
    records: ownWorks,
    spent: () => undefined,
    done: () => message("jIr08o"),
  }));
