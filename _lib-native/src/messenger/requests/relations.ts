import { getNabriId } from "../connection/mqttData";
import { ownRequest } from "../connection/ownRequest";
import { sendPacket, type Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { Roster } from "../database/rows";
import type { MemberRosterRequest, MqttPacket } from "../protocol/packets.generated";
import { blackListQuery } from "./refreshRoster";

type Other = Pick<Roster, "rosterId">;

const relation = (
  friendId: string,
  type: string,
  more: Pick<MemberRosterRequest, "leaveMessage" | "nikeName" | "avatar" | "top"> = {},
): MqttPacket => ({ memberRosterRequest: { ...ownRequest(), friendId, type, ...more } });

// Each tells whether it went out; the server's event brings what follows.

/** Asks somebody to become a friend, with a few words where there are any. */
export const requestFriendship = (chatId: string, leaveMessage?: string) =>
  sendPacket(relation(chatId, "subscribeRoster", { leaveMessage }));

/** Ends the friendship. */
export const unSubscribeRoster = ({ rosterId }: Other) =>
  sendPacket(relation(rosterId, "unSubscribeRoster"));

export const addBlack = ({ rosterId }: Other) => sendPacket(relation(rosterId, "addBlack"));
export const delBlack = (chatId: string) => sendPacket(relation(chatId, "delBlack"));

/** Asks for the black list, which arrives in `blackResultAtomInfo`. */
export const queryBlackList = () => sendPacket(blackListQuery("blackList"));

export const updateFriendNikeName = ({ rosterId }: Other, nikeName: string) =>
  sendPacket(relation(rosterId, "updateFriendNikeName", { nikeName }));

/** Changes the member's own nickname and picture. */
export const updateInformation = (nikeName: string, avatar: string) =>
  sendPacket(relation(getNabriId() ?? "0", "H", { nikeName, avatar }));

/** Pins the chat with a friend, or lets it go. */
export const publishTopRoster = (send: Publish, friendId: string, top: boolean) =>
  send(relation(friendId, "T", { top }));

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
