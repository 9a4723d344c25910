/*
 * Keeps each member's conversations in memory and the number of unread ones on the member's
 * account. write, read and remove each end by counting again, so a change made past them leaves
 * that number stale. The lists handed out are sorted copies, but the conversations in them are the
 * stored objects.
 */
import type { Clock } from "./clock";
import type { Member } from "./members";

/** Both languages, as the shop writes to everybody. */
export interface ShopText {
  th: string;
  zh: string;
}

export interface SiteMessage {
  /** From the member, not to them. */
  own: boolean;
  at: number;
  text: ShopText;
}

export interface SiteConversation {
  id: number;
  messages: SiteMessage[];
  isRead: boolean;
}

/** What the shop writes to each member, a conversation for each thing. */
export class SiteMessages {
  private readonly all = new Map<Member, SiteConversation[]>();
  private count = 700;

  constructor(private readonly clock: Clock) {}

  /** The one with the newest message first. */
  of(member: Member): SiteConversation[] {
    // The last message counts as the newest, so a conversation needs at least one message, and
    // messages have to be written oldest first.
    const changed = ({ messages }: SiteConversation) => messages.at(-1)!.at;
    return [...(this.all.get(member) ?? [])].sort((one, other) => changed(other) - changed(one));
  }

  find(member: Member, id: unknown): SiteConversation | undefined {
    // Compared as text, so 701 and "701" find the same one, but only among this member's own.
    return this.of(member).find((each) => String(each.id) === String(id));
  }

  /** Opens a conversation. */
  write(member: Member, ...messages: (ShopText & { own?: boolean; at?: number })[]): void {
    const now = this.clock.now();
    const conversation = {
      id: ++this.count,
      messages: messages.map(({ own = false, at = now, th, zh }) => ({
        own,
        at,
        text: { th, zh },
      })),
      isRead: false,
    };
    this.all.set(member, [...(this.all.get(member) ?? []), conversation]);
    this.countUnread(member);
  }

  read(member: Member, conversation: SiteConversation): void {
    conversation.isRead = true;
    this.countUnread(member);
  }

  remove(member: Member, conversation: SiteConversation): void {
    // Compares by identity: pass the object that of or find gave, not a copy.
    this.all.set(
      member,
      this.of(member).filter((each) => each !== conversation),
    );
    this.countUnread(member);
  }

  private countUnread(member: Member): void {
    member.account.news = this.of(member).filter(({ isRead }) => !isRead).length;
  }
}
