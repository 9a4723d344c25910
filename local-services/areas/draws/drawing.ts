/*
 * Leads a member from the question whether cash may be drawn, through terms and SMS code, to the
 * request itself and its later state. One check decides what stands in the way, and both the user
 * info and the final request rely on it. A successful request takes the amount off the credit
 * through the book and leaves three words with which the outcome can be played. Only a payout
 * opens a bill, and from then on the state shown depends on that bill.
 */
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import type { Member } from "../../members";
import { satang } from "../../ledger";
import type { World } from "../../world";
import type { Draw, DrawBook } from "./drawBook";
import type { DrawDesk } from "./drawDesk";
import { least, termsOf, thaiDay } from "./drawTerms";

/**
 * The last two are no states of a draw in the book; `stateOf` derives them from the bill.
 */
const stateTexts: Record<string, { th: string; zh: string }> = {
  TOBEAUDITED: { th: "อยู่ระหว่างการตรวจสอบ", zh: "审核中" },
  WAITINGFORPAYMENT: { th: "รอเงินออก", zh: "等待出款" },
  OUTOFPAYMENT: { th: "เงินออกแล้ว", zh: "已出款" },
  OUTOFPAYMENTFAIL: { th: "เงินออกล้มเหลว", zh: "出款失败" },
  REJECTED: { th: "ปฏิเสธ", zh: "已拒绝" },
  OVERDUE: { th: "เกินกำหนดชำระ", zh: "已逾期" },
  ALREADY_PAYMENT: { th: "ชำระคืนแล้ว", zh: "已还清" },
};

const reasonTexts = {
  INCORRECTBANKCARD: { th: "ข้อมูลบัญชีธนาคารไม่ถูกต้อง", zh: "银行信息不正确" },
  RISKREJECTION: { th: "ฝ่ายการควบคุมความเสี่ยงปฏิเสธ", zh: "风控拒绝" },
};

/**
 * Needs a text for each answer of `check` other than NOBLACK, because the request handler looks it
 * up without a fallback.
 */
const obstacles: Record<string, string> = {
  BLACK: "หน้านี้ยังไม่เปิดให้บริการในขณะนี้",
  BILLMONTH: "คุณมีบิลเกินกำหนดชำระ กรุณาชำระก่อนจึงจะถอนเงินได้",
  WITHDRAWALBILL: "คุณมีบิลเกินกำหนดชำระ กรุณาชำระก่อนจึงจะถอนเงินได้",
  PROMOTE: "กรุณาอัปโหลดเอกสารเพิ่มเติม แล้วยื่นคำขอใหม่อีกครั้ง",
  No_Multiple_Withdrawals: "คุณมีรายการถอนเงินที่กำลังดำเนินการอยู่",
  VOUCHER: "สลิปการโอนของคุณอยู่ระหว่างการตรวจสอบ กรุณารอสักครู่",
};

/** From the question whether a member may draw to the draw itself, and what became of it. */
export function drawing(world: World, book: DrawBook, desk: DrawDesk): Handlers {
  const { accounts, clock, sms, words } = world;
  // These only announce the words; what they do is set anew for each draw by `words.later`.
  words.add("payout", "the newest draw is paid out");
  words.add("reject", "the newest draw is rejected");
  words.add("bounce", "the newest draw fails, because the bank account is wrong");

  // Looks at open bills only, so one whose slip is under review is not overdue here, whatever its
  // due date.
  const isOverdue = (member: Member, kind: "MONTH" | "DRAW") =>
    accounts
      .of(member)
      .bills.of(kind, "OPEN")
      .some(({ due }) => due < clock.now());

  /** What stands between a member and a draw. */
  const check = (member: Member) => {
    // The first obstacle found is the one reported, so the order is a ranking: a member with a
    // late month bill and a running draw hears about the bill.
    if (member.account.authStatus !== "AUTH" || desk.barred.has(member)) return "BLACK";
    if (isOverdue(member, "MONTH")) return "BILLMONTH";
    if (isOverdue(member, "DRAW")) return "WITHDRAWALBILL";
    if (accounts.of(member).bills.of("DRAW", "UNDER_REVIEW").length) return "VOUCHER";
    if (book.running(member)) return "No_Multiple_Withdrawals";
    return member.account.owesPapers ? "PROMOTE" : "NOBLACK";
  };

  const stateOf = (member: Member, draw: Draw) => {
    if (draw.state !== "OUTOFPAYMENT") return draw.state;
    // `payOut` writes the draw's id into the bill's `about`, which is the only link between the
    // two. A 7-day draw falls due 604,800,000 ms after its payout and reads OVERDUE from then on
    // until the bill is paid, even while a slip is under review.
    const bill = accounts
      .of(member)
      .bills.of("DRAW")
      .find(({ about }) => about === String(draw.id));
    if (bill?.state === "PAID") return "ALREADY_PAYMENT";
    return bill && bill.due < clock.now() ? "OVERDUE" : draw.state;
  };

  return {
    "GET /api/withdrawal/getWithdrawalIndexPage": forMembers((request) => {
      const { credit } = accounts.of(request.member);
      return ok({
        marqueeContent: isChinese(request.headers)
          ? "每天24小时均可提现"
          : "เบิกเงินสดได้ทุกวัน ตลอด 24 ชั่วโมง",
        availableWithdrawalBalance: credit.balance,
        withdrawableAmount: credit.limit,
      });
    }),

    "GET /api/withdrawal/lastWithdrawDetail": forMembers((request) => {
      // The book answers newest first, so the first element is the latest draw. A member without
      // draws gets an empty object, not a refusal.
      const [draw] = book.of(request.member);
      if (!draw) return ok({});
      const language = isChinese(request.headers) ? "zh" : "th";
      const stateName = stateOf(request.member, draw);
      return ok({
        id: draw.id,
        applicationAmount: draw.amount,
        createdDateTH: thaiDay(draw.at),
        stateName,
        detailStatus: stateTexts[stateName]![language],
        rejectionDetail: draw.reason && reasonTexts[draw.reason][language],
      });
    }),

    "GET /api/withdrawal/getWithdrawalDetails": forMembers(({ member }) =>
      ok(
        book.of(member).map(({ id, amount, at, state, reason }) => ({
          id,
          applicationAmount: amount,
          createdDateTH: thaiDay(at),
          state,
          rejectionReason: reason,
        })),
      ),
    ),

    "GET /api/withdrawal/getUserInfo": forMembers((request) => {
      const { member } = request;
      const notice = desk.notices.get(member);
      const content = notice?.[isChinese(request.headers) ? "zh" : "th"];
      // The status is worked out afresh at each request, while the notice is repeated until the
      // member confirms it, which deletes it.
      return ok({ status: check(member), intimacyList: content ? [{ content }] : [] });
    }),
    "POST /api/withdrawal/saveIIntimacyRecord": forMembers(({ member }) => {
      desk.notices.delete(member);
      return ok();
    }),

    "GET /api/withdrawal/getShow": ({ member }) => ok({ show: member?.showWithdraw ?? false }),

    "GET /api/withdrawal/getWithdrawalPage": forMembers((request) => {
      const cardId = request.query.bankCardId;
      const terms = termsOf(world, desk, request.member, {
        cardId,
        chinese: isChinese(request.headers),
      });
      // `termsOf` leaves the card undefined where the id is not among the member's own, and that
      // alone decides between terms and refusal.
      return terms.withdrawBankCard ? ok(terms) : refuse(1, "ไม่พบบัญชีธนาคารนี้");
    }),

    "POST /api/withdrawal/sendMessage": forMembers(({ member }) =>
      ok({ phoneCaptchaId: sms.send(member.mobile) }),
    ),

    "POST /api/withdrawal/getWithdrawal": forMembers(({ member, body }) => {
      // Checked again here, since things may have changed after the page was opened.
      const status = check(member);
      if (status !== "NOBLACK") return refuse(1, obstacles[status]!);
      const { bankCards, credit } = accounts.of(member);
      const card = bankCards.find(body.bankCardId);
      if (!card) return refuse(1, "ไม่พบบัญชีธนาคารนี้");
      const amount = Number(body.amount);
      // Any period other than "15" means 7 days, which every member may choose.
      const days = body.repaymentPeriod === "15" ? 15 : 7;
      const allowed = days === 7 || desk.mayTakeLonger.has(member);
      // The range is tested as a negated "within", so that text such as "abc" fails too: it
      // becomes NaN, for which each comparison is false. An amount finer than a satang, such as
      // 600.001, is refused as well.
      if (!(amount >= least && amount <= credit.balance) || satang(amount) !== amount || !allowed) {
        return refuse(1, "จำนวนเงินไม่ถูกต้อง");
      }
      // The code comes last because a right one is used up here. A mistake in the card or the
      // amount therefore leaves it good for another try.
      if (!sms.spend(body.phoneCaptchaId, member.mobile, body.captcha)) {
        return refuse(1, "รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
      }
      // The amount was just found to be within the credit and nothing is awaited in between, so
      // `apply` does return a draw.
      const draw = book.apply(member, { amount, days, card, buysCard: body.innerCard === "true" })!;
      // The three actions hold on to this very draw, so a word settles the one it was set for.
      words.later(member, {
        payout: () => book.payOut(member, draw),
        reject: () => book.refuse(member, draw, "RISKREJECTION"),
        bounce: () => book.refuse(member, draw, "INCORRECTBANKCARD"),
      });
      return ok(draw.id);
    }),
  };
}
