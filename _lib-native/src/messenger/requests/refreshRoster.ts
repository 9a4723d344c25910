import { ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import type { MqttPacket } from "../protocol/packets.generated";

/** Asks the server for the current record of one member. */
export function refreshRoster(chatId: string | undefined, publish: Publish): void {
  if (!chatId) return;
  void publish({
    memberRosterQueryRequest: { ...ownDeviceRequest(), queryKey: "refresh", queryValue: chatId },
  });
}

export const blackListQuery = (queryValue: string): MqttPacket => ({
  memberRosterQueryRequest: { ...ownDeviceRequest(), queryKey: "blackList", queryValue },
});

export const refreshBlackList = (queryValue: string, publish: Publish) =>
  void publish(blackListQuery(queryValue));

const unknownToServer = new Set<string>();

/** The server has answered about this id and had nobody to tell of. */
export const rememberUnknown = (chatId: string) => void unknownToServer.add(chatId);

/** Asking again would get the same answer, at least until the next connection. */
export const isUnknownToServer = (chatId: string) => unknownToServer.has(chatId);

export const forgetUnknown = () => unknownToServer.clear();
