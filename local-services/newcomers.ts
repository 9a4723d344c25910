import type { ServiceReply } from "./http";
import type { Member, Members } from "./members";

/** What a newcomer does on the way to having credit. */
export type Step = "REGISTERED" | "APPLIED" | "CERTIFIED";

/** Hears of each step of somebody who came by a friend's link, once. */
export type Host = (step: Step, newcomer: Member) => void;

const style = `
  body { font: 17px sans-serif; max-width: 340px; margin: 32px auto; padding: 0 16px; color: #4D4639 }
  img { display: block; width: 200px; margin: 0 auto } b { color: #C8483A }
  input, button { box-sizing: border-box; width: 100%; height: 48px; margin-top: 12px; font: inherit }
  input { padding: 0 16px; border: 1px solid #7F7667; border-radius: 12px }
  button { border: 0; border-radius: 24px; background: #C8483A; color: #FFFBF5 }`;

const form = `<form method="post">
<input name="mobile" inputmode="numeric" placeholder="เบอร์โทรศัพท์ / 手机号" required>
<button>ลงทะเบียนในแอป / 在应用中注册</button></form>`;

/** A page that a link from the app leads to, for people who may not have the app yet. */
export const linkPage = (text: string): ServiceReply => ({
  headers: { "Content-Type": "text/html; charset=utf-8" },
  body: `<!doctype html><meta name="viewport" content="width=device-width"><title>Lumora</title>
<style>${style}</style><h1>Lumora</h1>${text}`,
});

/**
 * Those who came by a friend's link. They leave their number there, by which they are known again when
 * they register in the app.
 */
export class Newcomers {
  /** By mobile number; who follows several links comes by the last one. */
  private readonly expected = new Map<string, Host>();
  private readonly hosts = new Map<Member, { host: Host; steps: Set<Step> }>();

  constructor(
    private readonly members: Members,
    /** Where the app registers newcomers. */
    private readonly registration: () => string,
  ) {}

  /** An invitation that asks for a number. */
  invite = (text: string): ServiceReply => linkPage(text + form);

  /** Sends whoever left a number on to the app, or back with what is wrong with it. */
  welcome(text: string, mobile: unknown, host: Host): ServiceReply {
    const number = String(mobile ?? "").replace(/[\s-]/g, "");
    const owner = this.members.byMobile(number);
    const fault = !/^0\d{9}$/.test(number)
      ? "เบอร์โทรศัพท์ไม่ถูกต้อง / 手机号不正确"
      : owner && !owner.dormant
        ? "เบอร์นี้ลงทะเบียนแล้ว / 该手机号已注册"
        : undefined;
    if (fault) return this.invite(`<p><b>${fault}</b></p>${text}`);
    this.expected.set(number, host);
    return { status: 303, headers: { Location: this.registration() }, body: "" };
  }

  /** Tells the friend of a newcomer, if there is one. */
  tell(newcomer: Member, step: Step): void {
    if (step === "REGISTERED") {
      const host = this.expected.get(newcomer.mobile);
      if (host) this.hosts.set(newcomer, { host, steps: new Set() });
      this.expected.delete(newcomer.mobile);
    }
    const known = this.hosts.get(newcomer);
    if (!known || known.steps.has(step)) return;
    known.steps.add(step);
    known.host(step, newcomer);
  }
}
