import type { Member } from "../../members";
import type { World } from "../../world";

/** What became of an application that did not pass. */
export interface Rejection {
  at: number;
  reason: string;
  advice: string;
  /** From then on the member may apply again. */
  again: number;
}

const DAY = 86_400_000;

/** "01/01/2570 09:30", as people here write it. */
export function thaiTime(time: number): string {
  const date = new Date(time);
  const two = (value: number) => String(value).padStart(2, "0");
  const day = `${two(date.getDate())}/${two(date.getMonth() + 1)}/${date.getFullYear() + 543}`;
  return `${day} ${two(date.getHours())}:${two(date.getMinutes())}`;
}

/** How far everybody is with proving who they are. */
export class Verifications {
  /** Hears of those who pass. */
  onPass?: (member: Member) => void;
  private readonly rejections = new Map<number, Rejection>();

  constructor(private readonly world: World) {}

  reject(member: Member, rejection: Rejection): void {
    member.account.authStatus = "REJECT";
    this.rejections.set(member.id, rejection);
  }

  pass(member: Member): void {
    member.account.authStatus = "AUTH";
    this.rejections.delete(member.id);
    this.onPass?.(member);
  }

  /** Why the last application did not pass; it stays until one does. */
  rejectionOf(member: Member): Rejection | undefined {
    return this.rejections.get(member.id);
  }

  daysToWait(member: Member): number {
    const again = this.rejectionOf(member)?.again ?? 0;
    return Math.max(0, Math.ceil((again - this.world.clock.now()) / DAY));
  }
}
