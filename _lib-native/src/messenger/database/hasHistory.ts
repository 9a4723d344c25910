import { databaseCallback } from "./databaseCallback";

/** The stream of all messages, under which its last sync is noted. */
export const HISTORY = "message";

/** Whether the server has ever told this phone all that it knows: before that, no messages mean nothing. */
export const hasHistory = (): boolean =>
  databaseCallback((database) => database.exists("LastSyncTime", { id: HISTORY })) ?? false;
