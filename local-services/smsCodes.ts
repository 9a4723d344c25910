import { randomInt, randomUUID } from "node:crypto";

export interface Sms {
  id: string;
  mobile: string;
  code: string;
}

/** The messages that would reach people's phones, and the codes in them. */
export class SmsCodes {
  readonly sent: Sms[] = [];
  /** Called with every message, for whoever wants to show them. */
  onSend?: (sms: Sms) => void;
  /** Called with every message that is for reading only. */
  onTell?: (mobile: string, text: string) => void;
  private readonly proven = new Set<string>();
  private readonly spent = new Set<string>();

  /** Gives the id that has to come back with the code. */
  send(mobile: string): string {
    const code = String(randomInt(1_000_000)).padStart(6, "0");
    const sms = { id: randomUUID(), mobile, code };
    this.sent.push(sms);
    this.onSend?.(sms);
    return sms.id;
  }

  /** A message without a code. */
  tell(mobile: string, text: string): void {
    this.onTell?.(mobile, text);
  }

  private find(id: unknown, mobile: unknown): Sms | undefined {
    return this.sent.find((sms) => sms.id === id && sms.mobile === mobile);
  }

  check(id: unknown, mobile: unknown, code: unknown): boolean {
    const sms = this.find(id, mobile);
    if (!sms || sms.code !== code) return false;
    this.proven.add(sms.id);
    return true;
  }

  /** Takes a right code once: afterwards it is as good as a wrong one. */
  spend(id: unknown, mobile: unknown, code: unknown): boolean {
    const sms = this.find(id, mobile);
    if (!sms || this.spent.has(sms.id) || sms.code !== code) return false;
    this.spent.add(sms.id);
    return true;
  }

  /** Whether the code of this id has been typed before, for a next step that sends the id alone. */
  wasProven(id: unknown, mobile: unknown): boolean {
    const sms = this.find(id, mobile);
    return sms !== undefined && this.proven.has(sms.id);
  }
}
