import { getNabriId } from "../connection/mqttData";
import { ownRequest } from "../connection/ownRequest";
import { publish, type Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { Roster } from "../database/rows";
import type { MemberRosterRequest } from "../protocol/packets.generated";

type Other = Pick<Roster, "rosterId">;

/** One operation on the relation with another member; the server's event brings what follows. */
const relate = (
  send: Publish,
  friendId: string,
  type: string,
  more: Pick<MemberRosterRequest, "nikeName" | "avatar" | "top"> = {},
) => send({ memberRosterRequest: { ...ownRequest(), friendId, type, ...more } });

export const addBlack = ({ rosterId }: Other) => void relate(publish, rosterId, "addBlack");
export const delBlack = (chatId: string) => void relate(publish, chatId, "delBlack");

/** Ends the friendship. */
export const unSubscribeRoster = ({ rosterId }: Other) =>
  void relate(publish, rosterId, "unSubscribeRoster");

export const updateFriendNikeName = ({ rosterId }: Other, nikeName: string) =>
  void relate(publish, rosterId, "updateFriendNikeName", { nikeName });

/** Changes the member's own nickname and picture. */
export const updateInformation = (nikeName: string, avatar: string) =>
  void relate(publish, getNabriId() ?? "0", "H", { nikeName, avatar });

/** Pins the chat with a friend, or lets it go. */
export const publishTopRoster = (send: Publish, friendId: string, top: boolean) =>
  relate(send, friendId, "T", { top });

/** Turns the pin of a person's chat over on this phone alone. */
export function updateRosterTopStatus(
  roster: Pick<Roster, "id" | "rosterId" | "top"> | null | undefined,
): Roster | undefined {
  if (!roster?.id) return undefined;
  return databaseCallback((database) =>
    database.write(() => {
      const { rosterId, top } = roster;
      database.update("Roster", { rosterId, type: "P" }, { top: !top });
      return database.get("Roster", roster.id);
    }),
  );
}
