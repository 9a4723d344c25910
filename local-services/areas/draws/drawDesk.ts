import type { Member } from "../../members";

export interface Reminder {
  id: number;
  reminderType: string;
  beUserReminderType?: string;
}

export type Benefit = "FREE_COUPON" | "WITHDRAWAL_CARD";

/** What the people at the draw desk have decided about single members. */
export class DrawDesk {
  /** May pay back after 15 days instead of 7. */
  readonly mayTakeLonger = new Set<Member>();
  readonly barred = new Set<Member>();
  /** Must read something before the next draw. */
  readonly notices = new Map<Member, { th: string; zh: string }>();
  readonly levels = new Map<Member, string>();
  readonly reminders = new Map<Member, Reminder>();
  /** What goes with the next draw. */
  readonly benefits = new Map<Member, Benefit>();
  readonly lacksContact = new Set<Member>();
  /** Hears what inviting friends brings, and is asked for a review. */
  readonly incentives = new Set<Member>();
}
