/*
 * Runs a chat over a broker: it checks who connects, decodes their packets and passes each request
 * to a command function or answers it here. A member's first accepted login runs settle and
 * onArrival before the connection is allowed. Use open() to get an instance, since the broker's
 * callbacks need the chat object to exist first. Groups, mailboxes and relations hang on this
 * object, and the command functions receive it whole to read and change them. Replies leave
 * through send(), delayed ones are scheduled with later(), and close() cancels those still
 * waiting.
 */
import { MqttPacket } from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { Members } from "../members";
import { Broker, type BrokerPorts } from "./broker";
import { groupCommand } from "./groupCommands";
import { Groups, type Group } from "./groups";
import { Mailboxes } from "./mailboxes";
import { deliver, messageCommand, say } from "./messageCommands";
import { foundOpenGroups, type OpenGroups } from "./openGroups";
import { People } from "./people";
import { recommendedPeople } from "./recommendedPeople";
import { newObjectId, now, pageOf, SYSTEM } from "./records";
import { Relations } from "./relations";
import { rosterCommand, rosterQuery } from "./rosterCommands";
import { settle, type PastLine } from "./settle";

export interface ReceivedPacket {
  from: string;
  packet: MqttPacket;
}

/** The chat of one world: it keeps what members say, and a few people of its own answer them. */
export class ChatServer {
  readonly people: People;
  readonly relations: Relations;
  readonly groups: Groups;
  /** Groups of the town that nobody else is in yet. */
  readonly openGroups: OpenGroups;
  readonly mailboxes = new Mailboxes();
  /**
   * Grows with each packet that could be decoded; directChat returns the whole list as JSON.
   */
  readonly received: ReceivedPacket[] = [];
  /** So many of the next echoes get lost on the way. */
  echoesToLose = 0;
  /**
   * Set by open() after the constructor has run, so nothing the constructor calls can send yet.
   */
  broker!: Broker;
  /** Called when a member comes to the chat for the first time. */
  onArrival?: (chatId: string) => void;
  /** What other areas have put into the chats of whoever comes for the first time. */
  readonly pasts: ((chatId: string) => PastLine[])[] = [];
  /** Called when somebody puts a red packet into a chat. */
  onRedPacket?: (from: string, to: string, channelType: string, id: unknown) => void;
  /**
   * Chat ids that have logged in since this object was made; it keeps settle and onArrival to one
   * run per member.
   */
  private readonly settled = new Set<string>();
  private readonly timers = new Set<NodeJS.Timeout>();

  private constructor(
    private readonly members: Members,
    readonly shopUrl: string,
  ) {
    // The order matters: Relations needs people, and foundOpenGroups receives this object, so
    // people, relations and groups have to be in place before it.
    this.people = new People(members, shopUrl);
    this.relations = new Relations(this.people);
    this.groups = new Groups(shopUrl);
    this.openGroups = foundOpenGroups(this);
  }

  static async open(ports: BrokerPorts, members: Members, shopUrl: string): Promise<ChatServer> {
    const chat = new ChatServer(members, shopUrl);
    chat.broker = await Broker.open(ports, {
      mayConnect: (chatId, password) => chat.mayConnect(chatId, password),
      take(chatId, bytes) {
        try {
          chat.take(chatId, MqttPacket.decode(bytes));
        } catch (failure) {
          // The shop runs in this program too, and one bad packet must not end it.
          console.error("The chat server cannot handle a packet.", failure);
        }
      },
    });
    return chat;
  }

  /**
   * Timers go first, so that no delayed answer tries to send through a broker that is closing.
   */
  async close(): Promise<void> {
    for (const timer of this.timers) clearTimeout(timer);
    await this.broker.close();
  }

  private mayConnect(chatId: string, password: string): boolean {
    // An unknown chat id yields undefined here, which never equals a password string, so it is
    // refused as well.
    if (this.members.byChatId(chatId)?.nabriPassword !== password) return false;
    if (!this.settled.has(chatId)) {
      // Marked before the work starts, so a second login cannot fill the same chats twice.
      this.settled.add(chatId);
      settle(this, chatId);
      this.onArrival?.(chatId);
    }
    return true;
  }

  /** Members of the start have friends and a past; newcomers know the house alone. */
  knowsTown(chatId: string): boolean {
    // An unknown id becomes an empty string, which is not in the list, so the answer is false.
    const mobile = this.members.byChatId(chatId)?.mobile ?? "";
    return ["0811111111", "0822222222", "0833333333"].includes(mobile);
  }

  /** How many minutes ago the house sent a member its first, second or third greeting. */
  greeted(chatId: string, place: 1 | 2 | 3): number {
    const isNewcomer = this.members.byChatId(chatId)?.account.isNewcomer;
    // A higher place means a later greeting. For a newcomer, place 1 gives 3/60 of a minute, which
    // is three seconds ago, and place 3 gives one second. For others, the places give 4400, 4390
    // and 4380 minutes, about three days ago.
    return isNewcomer ? (4 - place) / 60 : 4410 - 10 * place;
  }

  private take(from: string, packet: MqttPacket): void {
    // Recorded before any handler runs, so the packet is listed even if handling it throws.
    this.received.push({ from, packet });
    const {
      memberMessageRequest,
      memberRosterRequest,
      memberRosterQueryRequest,
      groupConfigRequest,
      groupQueryRequest,
      groupMemberQueryRequest,
      historyMemberMessageRequest,
      deviceInfoRequest,
      queryMomentInfoRequest,
      momentVelkoRequest,
      recommendUserRequest,
    } = packet;
    // The checks are independent, not alternatives: a packet that carries several requests has
    // them all handled, in this order.
    if (memberMessageRequest) messageCommand(this, from, memberMessageRequest);
    if (memberRosterRequest) rosterCommand(this, from, memberRosterRequest);
    if (memberRosterQueryRequest) rosterQuery(this, from, memberRosterQueryRequest);
    if (groupConfigRequest) groupCommand(this, from, groupConfigRequest);
    if (groupQueryRequest) {
      const { groupId, lastId, count } = groupQueryRequest;
      // Without a groupId, all groups of the sender pass. Groups they have left are among them,
      // and their record then says subscribe "N".
      const groups = this.groups.of(from).filter((group) => !groupId || group.groupId === groupId);
      const { page, ...more } = pageOf(groups, ({ id }) => id, lastId, count);
      const groupQueryResponse = page.map((group) => group.record(from));
      // What pageOf returns besides the page is spread after the request, so it replaces request
      // fields of the same name.
      this.send(from, {
        groupQueryResponses: { ...groupQueryRequest, ...more, groupQueryResponse },
      });
    }
    if (groupMemberQueryRequest) {
      const { groupId, lastId, count } = groupMemberQueryRequest;
      // An unknown group gives an empty list, so the phone still gets a reply.
      const members = this.groups.byId(groupId)?.memberRecords() ?? [];
      const { page, ...more } = pageOf(members, ({ id }) => id, lastId, count);
      this.send(from, {
        groupMemberQueryResponses: {
          ...groupMemberQueryRequest,
          ...more,
          groupMemberQueryResponse: page,
        },
      });
    }
    if (historyMemberMessageRequest) {
      // The id of the connection replaces the one in the request, so a phone can page through its
      // own mailbox alone.
      const request = { ...historyMemberMessageRequest, memberId: from };
      this.send(from, { historyMemberMessageResponse: this.mailboxes.page(request) });
    }
    if (deviceInfoRequest) this.send(from, { deviceInfoResponse: deviceInfoRequest });
    if (queryMomentInfoRequest) {
      const { requestId, type, deviceId } = queryMomentInfoRequest;
      // No moments are kept here; an empty page with nothing after it tells the phone that it is
      // done.
      const none = { hasNext: false, queryMomentInfo: [] };
      this.send(from, {
        queryMomentInfoResponse: { requestId, memberId: from, type, deviceId, ...none },
      });
    }
    if (momentVelkoRequest) this.send(from, { momentVelkoResponse: { momentVelko: [] } });
    if (recommendUserRequest) {
      const { lastId, count } = recommendUserRequest;
      const people = recommendedPeople(this, from);
      // Pages of people are cut by phone, where those of groups and members go by id.
      const { page, ...more } = pageOf(people, ({ phone }) => phone, lastId, count);
      this.send(from, {
        recommendUserResponse: { ...recommendUserRequest, ...more, recommendUser: page },
      });
    }
  }

  send(chatId: string, packet: MqttPacket): void {
    this.broker.send(chatId, MqttPacket.encode(packet).finish());
  }

  later(delay: number, step: () => void): void {
    const timer = setTimeout(() => {
      // Removed before the step runs, so the set holds just the timers that close() still has to
      // clear.
      this.timers.delete(timer);
      step();
    }, delay);
    this.timers.add(timer);
  }

  say(from: string, to: string, channelType: string, text: string): void {
    say(this, from, to, channelType, text);
  }

  /** A line of the system in a group. */
  announce(group: Group, text: string): void {
    // The text is already a JSON body. bodyOf passes on whatever starts with a brace, so it is not
    // wrapped as a plain text message.
    this.say(SYSTEM, group.groupId, "G", JSON.stringify({ C: "S", T: text }));
  }

  /** A request that waits in the mailbox until the phone has taken it in. */
  private notify(chatId: string, channelId: string, body: object): void {
    // Going through deliver both stores the request and sends it at once. The sender is SYSTEM,
    // not the reader, so it does not count as an echo and leaves echoesToLose alone. The channelId
    // names whom it is about: the applicant or the group.
    deliver(this, chatId, {
      serverId: newObjectId(),
      clientId: newObjectId(),
      createdTime: now(),
      fromId: SYSTEM,
      toId: chatId,
      channelId,
      channelType: "S",
      body: JSON.stringify({ C: "S", ...body }),
      deleted: false,
    });
  }

  requestFriendship(applicantId: string, chatId: string, leaveMessage = ""): void {
    this.notify(chatId, applicantId, { T: "subscriptions", L: leaveMessage });
  }

  /**
   * This reaches the owner alone, not the admins. Several applicants travel in one string, so "7"
   * and "9" become "7,9".
   */
  requestReview(group: Group, applicantIds: string[]): void {
    this.notify(group.ownerId, group.groupId, {
      T: "group_review",
      authResult: "pending_review",
      mIds: applicantIds.join(","),
      gId: group.groupId,
      gSubject: group.subject,
      gType: "G",
      gCTime: group.createdTime,
      gLastTime: group.lastModifiedTime,
    });
  }
}
