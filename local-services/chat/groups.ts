/*
 * Holds the groups and who belongs to them, in memory. Groups creates a Group and finds it by id
 * or by member; the Group keeps one membership per person and builds the records that phones
 * receive. Leaving sets subscribe to "N" and keeps the entry, so code that asks who is in the
 * group must use has or present, not the keys of members.
 */
import type {
  GroupMemberQueryResponse,
  GroupQueryResponse,
} from "../../_lib-native/src/messenger/protocol/packets.generated";
import { ADMIN_ROLE, newObjectId, now, OWNER_ROLE } from "./records";

interface Membership {
  id: string;
  /** "A" in the group, "N" not any more. */
  subscribe: string;
  role: string;
  groupNick?: string;
  inviter?: string;
  top?: boolean;
  createdTime: string;
  lastModifiedTime: string;
}

interface Settings {
  needApprove: boolean;
  modifySubject: boolean;
  maxMember: number;
}

/**
 * A bigint, because numbers of this size exceed what a JavaScript number holds exactly. The first
 * group gets 8000000000000000001.
 */
const house = 8_000_000_000_000_000_000n;

export class Group {
  readonly id = newObjectId();
  readonly members = new Map<string, Membership>();
  readonly createdTime = now();
  lastModifiedTime = now();
  bulletin = "";
  status = "A";
  settings: Settings = { needApprove: false, modifySubject: false, maxMember: 200 };

  constructor(
    readonly groupId: string,
    readonly ownerId: string,
    public subject: string,
    readonly avatar: string,
  ) {
    // admit gives everybody new the role "M", so the owner's role has to be set afterwards.
    this.admit(ownerId);
    this.members.get(ownerId)!.role = OWNER_ROLE;
  }

  get present(): string[] {
    return [...this.members].filter(([, { subscribe }]) => subscribe === "A").map(([id]) => id);
  }

  has(chatId: string): boolean {
    return this.members.get(chatId)?.subscribe === "A";
  }

  isLedBy(chatId: string): boolean {
    const role = this.members.get(chatId)?.role;
    // The role outlasts leaving, so it counts only together with has.
    return this.has(chatId) && (role === OWNER_ROLE || role === ADMIN_ROLE);
  }

  admit(chatId: string, inviter?: string): void {
    const known = this.members.get(chatId) ?? { id: newObjectId(), role: "M", createdTime: now() };
    // Somebody who returns keeps their id, role and first createdTime, but the inviter is
    // replaced, even by undefined.
    this.members.set(chatId, { ...known, subscribe: "A", inviter, lastModifiedTime: now() });
  }

  /** Somebody waits for the owner's answer; whoever has brought them in is remembered. */
  apply(chatId: string, inviter?: string): void {
    // change does nothing for unknown people, so admit has to create the entry first.
    this.admit(chatId, inviter);
    this.change(chatId, { subscribe: "N" });
  }

  change(chatId: string, changes: Partial<Membership>): void {
    const known = this.members.get(chatId);
    // Changes the stored entry in place and stamps the member's time, not the group's.
    if (known) Object.assign(known, changes, { lastModifiedTime: now() });
  }

  /** The group as one person sees it. */
  record(viewer: string): GroupQueryResponse {
    // A viewer without an entry still gets a record, with subscribe "N", no role and top false.
    const own = this.members.get(viewer);
    return {
      id: this.id,
      groupId: this.groupId,
      subject: this.subject,
      createdTime: this.createdTime,
      lastModifiedTime: this.lastModifiedTime,
      status: this.status,
      ownerId: this.ownerId,
      subscribe: own?.subscribe ?? "N",
      role: own?.role ?? "",
      avatar: this.avatar,
      bulletin: this.bulletin,
      type: "G",
      top: own?.top ?? false,
      config: JSON.stringify(this.settings),
    };
  }

  memberRecords(): GroupMemberQueryResponse[] {
    // People who have left are listed too, with subscribe "N".
    return [...this.members].map(([memberId, { top = false, ...membership }]) => ({
      ...membership,
      groupId: this.groupId,
      memberId,
      top,
    }));
  }
}

export class Groups {
  private readonly all: Group[] = [];

  constructor(private readonly shopUrl: string) {}

  found(ownerId: string, subject: string): Group {
    // Groups are never taken out of the list, so the length gives each a fresh number.
    const number = this.all.length + 1;
    const group = new Group(
      String(house + BigInt(number)),
      ownerId,
      subject,
      `${this.shopUrl}/pictures/people/group-${number}.svg`,
    );
    this.all.push(group);
    return group;
  }

  byId(groupId: string | undefined): Group | undefined {
    return this.all.find((group) => group.groupId === groupId);
  }

  /** All groups in which somebody is or has been. */
  of(chatId: string): Group[] {
    return this.all.filter((group) => group.members.has(chatId));
  }
}
