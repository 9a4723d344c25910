import type {
  HistoryMemberMessageRequest,
  HistoryMemberMessageResponse,
  MemberMessageResponse,
} from "../../_lib-native/src/messenger/protocol/packets.generated";

const DAY = 86_400_000;
/** The clocks of phones and server differ a little. */
const LEEWAY = 60_000;

/** The messages of every member, as they stand on the server. */
export class Mailboxes {
  private readonly all = new Map<string, MemberMessageResponse[]>();

  of(chatId: string): MemberMessageResponse[] {
    let messages = this.all.get(chatId);
    if (!messages) this.all.set(chatId, (messages = []));
    return messages;
  }

  find(chatId: string, clientId: string): MemberMessageResponse | undefined {
    return this.of(chatId).find((message) => message.clientId === clientId);
  }

  forget(chatId: string, clientId: string): void {
    this.all.set(
      chatId,
      this.of(chatId).filter((message) => message.clientId !== clientId),
    );
  }

  /** One page of what came since a time, but no older than some days where the phone names them. */
  page(request: HistoryMemberMessageRequest): HistoryMemberMessageResponse {
    const {
      requestId,
      memberId,
      countDay,
      lastModifiedTime,
      count = 10,
      lastId,
      deviceId,
    } = request;
    const oldest = countDay === undefined ? 0 : Date.now() - countDay * DAY;
    const since = Math.max(Number(lastModifiedTime ?? 0) - LEEWAY, oldest);
    const rest = this.of(memberId).filter(({ createdTime, serverId }) =>
      lastId ? serverId > lastId : Number(createdTime) >= since,
    );
    const page = rest.slice(0, count);
    return {
      requestId,
      memberId,
      deviceId,
      count,
      lastModifiedTime,
      lastId: page.at(-1)?.serverId ?? lastId,
      hasNext: rest.length > count,
      memberMessageResponse: page,
    };
  }
}
