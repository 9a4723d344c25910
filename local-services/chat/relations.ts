import type { MemberRosterQueryResponse } from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { People } from "./people";
import { newObjectId, now, SERVICE, SYSTEM } from "./records";

interface Relation {
  id: string;
  /** "A" friends, "B" black-listed, "N" neither. */
  status: string;
  /** What it was before somebody was black-listed. */
  before?: string;
  nickName?: string;
  top?: boolean;
  createdTime: string;
  lastModifiedTime: string;
}

/** What each member has with the others. */
export class Relations {
  private readonly all = new Map<string, Map<string, Relation>>();

  constructor(private readonly people: People) {}

  private of(chatId: string): Map<string, Relation> {
    let relations = this.all.get(chatId);
    if (!relations) {
      relations = new Map();
      this.all.set(chatId, relations);
      // Everybody knows themselves and the house.
      for (const other of [chatId, SYSTEM, SERVICE]) this.set(chatId, other, { status: "A" });
    }
    return relations;
  }

  get(chatId: string, other: string): Relation | undefined {
    return this.of(chatId).get(other);
  }

  set(chatId: string, other: string, changes: Partial<Relation>): void {
    const relations = this.of(chatId);
    const known = relations.get(other) ?? { id: newObjectId(), status: "N", createdTime: now() };
    relations.set(other, { ...known, ...changes, lastModifiedTime: now() });
  }

  befriend(one: string, other: string): void {
    this.set(one, other, { status: "A" });
    this.set(other, one, { status: "A" });
  }

  blackList(chatId: string, other: string): void {
    const status = this.get(chatId, other)?.status;
    if (status !== "B") this.set(chatId, other, { status: "B", before: status });
  }

  /** What was there before the black list is there again. */
  forgive(chatId: string, other: string): void {
    this.set(chatId, other, { status: this.get(chatId, other)?.before ?? "N" });
  }

  /** Whether a message from one reaches the other. */
  mayWrite(from: string, to: string): boolean {
    if (from === SERVICE || to === SERVICE || from === SYSTEM) return true;
    return this.get(from, to)?.status === "A" && this.get(to, from)?.status === "A";
  }

  /** Somebody as one member has them in the chat book. */
  record(chatId: string, other: string): MemberRosterQueryResponse | undefined {
    const person = this.people.byChatId(other);
    if (!person) return undefined;
    if (!this.get(chatId, other)) this.set(chatId, other, {});
    const relation = this.get(chatId, other)!;
    return {
      id: relation.id,
      rosterId: other,
      type: "P",
      status: relation.status,
      createdTime: relation.createdTime,
      lastModifiedTime: relation.lastModifiedTime,
      mobile: person.mobile || undefined,
      nick: person.nick,
      avatar: person.avatar || undefined,
      nickName: relation.nickName,
      top: relation.top,
    };
  }

  /** Everybody, or those of one status. Who is a friend no longer must be told of, too. */
  records(chatId: string, status?: string): MemberRosterQueryResponse[] {
    return [...this.of(chatId)]
      .filter(([, relation]) => !status || relation.status === status)
      .flatMap(([other]) => this.record(chatId, other) ?? []);
  }
}
