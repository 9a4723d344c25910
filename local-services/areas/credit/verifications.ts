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

/** An application as the steps have sent it, field by field. */
type Application = Record<string, unknown>;

/** How far everybody is with proving who they are. */
export class Verifications {
  /** Those whose application ends without a video of the face. */
  readonly withoutVideo = new Set<Member>();
  /** Those who came without a mobile number; one is asked of them on the way. */
  readonly withoutMobile = new Set<Member>();
  /** Hears of those who pass. */
  onPass?: (member: Member) => void;
  private readonly applications = new Map<number, Application>();
  private readonly rejections = new Map<number, Rejection>();

  constructor(private readonly world: World) {
    const { words } = world;
    words.add("accept", "the newest application for credit passes");
    words.add(
      "refuse",
      'the newest application for credit is rejected: "refuse 7 reason / advice" to wait 7 days',
    );
  }

  /** What the app gets to fill the steps with. */
  recordOf(member: Member) {
    const { id, mobile } = member;
    return {
      ...this.applications.get(id),
      member: { id, mobile: this.withoutMobile.has(member) ? undefined : mobile },
      authType: this.withoutVideo.has(member) ? 0 : 1,
    };
  }

  /** What a member of the start has sent before. */
  tell(member: Member, application: Application): void {
    this.applications.set(member.id, application);
  }

  hasOwner(idCardNo: unknown, besides: Member): boolean {
    return [...this.applications].some(
      ([id, application]) => id !== besides.id && application.idCardNo === idCardNo,
    );
  }

  /** A step sends everything anew, and what it leaves out is gone. Only the e-mail comes alone. */
  save(
    member: Member,
    { authType: _, registerPhone: __, phoneCaptcha: ___, ...sent }: Application,
  ) {
    const known = this.applications.get(member.id);
    this.applications.set(member.id, "mobileSystem" in sent ? sent : { ...known, ...sent });
    if (sent.stage === "FINISH") this.handIn(member);
  }

  /** Whoever hands in once more has only added to what waits already. */
  private handIn(member: Member): void {
    const { account } = member;
    if (account.authStatus === "AUTH_ING" || account.authStatus === "AGAIN_AUTH") return;
    this.world.newcomers.tell(member, "APPLIED");
    if (account.passesDirectly) {
      account.passesDirectly = false;
      return this.pass(member);
    }
    account.authStatus = this.rejections.has(member.id) ? "AGAIN_AUTH" : "AUTH_ING";
    this.world.words.later(member, {
      accept: () => this.pass(member),
      refuse: ({ rest }) => {
        const days = /^\d+$/.test(rest[0] ?? "") ? Number(rest.shift()) : 0;
        const [reason, advice] = rest.join(" ").split(" / ");
        this.reject(member, {
          at: this.world.clock.now(),
          reason: reason || "รูปถ่ายบัตรประชาชนไม่ชัดเจน",
          advice: advice ?? "กรุณาถ่ายรูปบัตรประชาชนในที่ที่มีแสงสว่างเพียงพอ",
          again: this.world.clock.daysAhead(days),
        });
      },
    });
  }

  reject(member: Member, rejection: Rejection): void {
    member.account.authStatus = "REJECT";
    this.rejections.set(member.id, rejection);
  }

  pass(member: Member): void {
    const { account } = member;
    account.authStatus = "AUTH";
    account.profession = String(this.applications.get(member.id)?.profession ?? account.profession);
    this.rejections.delete(member.id);
    const { credit } = this.world.accounts.of(member);
    credit.book({ amount: 15_000, kind: "LIMIT_AUTH", reason: "ผ่านการยืนยันตัวตน" });
    this.world.newcomers.tell(member, "CERTIFIED");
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
