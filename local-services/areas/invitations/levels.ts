/*
 * Turns the month's count of registered friends into the state of two challenges, and lets members
 * join them and take the reward. The state is not stored: statusOf derives it at each request from
 * the joined and received flags, the goal and the count, and showLevel puts it into words for
 * whoever asks. Joining and receiving set a flag first and then answer with showLevel, so the
 * reply already shows the new state.
 */
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import type { Challenge, Inviters } from "./inviters";
import { say } from "./say";

type Kind = "record" | "exchange";
/** In Thai and in Chinese. */
type Both = [thai: string, chinese: string];
type Status = "NOT_JOINED" | "NOT_QUALIFIED" | "QUALIFIED" | "RECEIVED";

/** Only the challenge of the reward centre shows whether one has joined. */
function statusOf({ joined, received, goal }: Challenge, kind: Kind, friends: number): Status {
  // Tested first, so that a reward once taken stays taken even when the month's count is below the
  // goal again.
  if (received) return "RECEIVED";
  if (!joined) return kind === "record" ? "NOT_JOINED" : "NOT_QUALIFIED";
  return friends >= goal ? "QUALIFIED" : "NOT_QUALIFIED";
}

/** What the dialog says, and where its button leads. */
const dialogs: Record<
  Exclude<Status, "NOT_JOINED">,
  Record<"th" | "zh", (missing: number, amount: number) => string> & { button: Both }
> = {
  RECEIVED: {
    th: (_, amount) => `รับรางวัล ${amount} บาทเรียบร้อยแล้ว`,
    zh: (_, amount) => `已领取 ${amount} 泰铢奖励`,
    button: ["ดูรางวัล", "查看奖励"],
  },
  QUALIFIED: {
    th: (_, amount) => `คุณชวนเพื่อนครบแล้ว รับรางวัล ${amount} บาทได้เลย`,
    zh: (_, amount) => `您已达成目标，可领取 ${amount} 泰铢奖励`,
    button: ["รับรางวัล", "领取奖励"],
  },
  NOT_QUALIFIED: {
    th: (missing, amount) => `ชวนเพื่อนลงทะเบียนอีก ${missing} คน รับเงิน ${amount} บาท`,
    zh: (missing, amount) => `再邀请 ${missing} 位好友注册，即可获得 ${amount} 泰铢`,
    button: ["ชวนเพื่อน", "邀请好友"],
  },
};

/**
 * An exchange challenge not yet joined has the status NOT_QUALIFIED, yet showLevel goes by the
 * joined flag and picks the NOT_JOINED pair, so its button still offers to join.
 */
const buttons: Record<Status, Both> = {
  NOT_JOINED: ["เข้าร่วม", "参加"],
  NOT_QUALIFIED: ["ดูความคืบหน้า", "查看进度"],
  QUALIFIED: ["รับรางวัล", "领取奖励"],
  RECEIVED: ["ดูรางวัล", "查看奖励"],
};

/** One of the member's two challenges, as the app shows it. */
export function showLevel(inviters: Inviters, request: MemberRequest, kind: Kind) {
  const challenge = inviters.of(request.member).challenges[kind];
  const { open, goal, amount, joined } = challenge;
  const friends = inviters.monthOf(request.member).registrations.count;
  const status = statusOf(challenge, kind, friends);
  // NOT_JOINED has no dialog of its own and borrows the one that tells how many friends are
  // missing.
  const dialog = dialogs[status === "NOT_JOINED" ? "NOT_QUALIFIED" : status];
  // Stops at 0 for those past the goal: 21 friends for a goal of 15 would otherwise give -6.
  const missing = Math.max(0, goal - friends);
  return {
    qualified: open,
    status,
    messageText: say(
      request,
      `ชวนเพื่อนครบ ${goal} คนในเดือนนี้ รับเพิ่ม ${amount} บาท`,
      `本月邀请满 ${goal} 人，额外获得 ${amount} 泰铢`,
    ),
    buttonText: say(request, ...buttons[joined ? status : "NOT_JOINED"]),
    dialogMessageText: say(request, dialog.th(missing, amount), dialog.zh(missing, amount)),
    dialogButtonText: say(request, ...dialog.button),
  };
}

/** Joining the challenges and taking their rewards. */
export function levels(inviters: Inviters): Handlers {
  const join = (kind: Kind) =>
    forMembers((request) => {
      const challenge = inviters.of(request.member).challenges[kind];
      if (!challenge.open) return refuse(1, "กิจกรรมนี้สิ้นสุดแล้ว");
      // Joining twice changes nothing. Friends who registered earlier in the month count too, as
      // only the month's total is compared.
      challenge.joined = true;
      return ok(showLevel(inviters, request, kind));
    });

  const receive = (kind: Kind) =>
    forMembers((request) => {
      const challenge = inviters.of(request.member).challenges[kind];
      if (challenge.received) return refuse(1, "คุณได้รับรางวัลนี้ไปแล้ว");
      // Goes by the very status the app displays, so one must have joined and have reached the
      // goal.
      if (showLevel(inviters, request, kind).status !== "QUALIFIED") {
        return refuse(1, "คุณยังชวนเพื่อนไม่ครบตามจำนวน");
      }
      challenge.received = true;
      // Booked without an about, so incentivePaid does not mistake it for the monthly incentive.
      inviters.award(request.member, challenge.amount);
      return ok(showLevel(inviters, request, kind));
    });

  return {
    "GET /api/spread/level/exchange/show": forMembers((request) =>
      ok(showLevel(inviters, request, "exchange")),
    ),
    "POST /api/spread/level/exchange/join": join("exchange"),
    "POST /api/spread/level/exchange/receive": receive("exchange"),
    "POST /api/spread/level/record/join": join("record"),
    "POST /api/spread/level/record/receive": receive("record"),
  };
}
