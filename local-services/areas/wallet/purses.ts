import { Ledger } from "../../ledger";
import type { World } from "../../world";

const WEALTH = 5_000_000;

/** The coins of everybody who has a chat id: members, and people who live in this program only. */
export class Purses {
  private readonly town = new Map<string, Ledger>();

  constructor(private readonly world: World) {}

  /** Nothing for the accounts of the house, which neither give nor take. */
  of(chatId: string): Ledger | undefined {
    const { members, accounts, chat, clock } = this.world;
    const member = members.byChatId(chatId);
    if (member) return accounts.of(member).coins;
    if (!chat.people.town.some((person) => person.chatId === chatId)) return undefined;
    const known = this.town.get(chatId);
    if (known) return known;
    const purse = new Ledger(clock, "whole");
    purse.book({ amount: WEALTH, kind: "GIFT", reason: "เงินเก็บ", at: clock.daysAgo(1000) });
    this.town.set(chatId, purse);
    return purse;
  }
}
