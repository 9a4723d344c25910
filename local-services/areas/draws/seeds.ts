/*
 * Fills the world with sample members, each put in one situation that the draw pages must handle.
 * Every seed pairs a mobile number or a fuller profile with a description and a function that
 * prepares that member's accounts. Past draws go through the book, which applies, pays out or
 * refuses them, while flags such as barred members or notices are set on the desk. Within a seed
 * the order counts: the card is added before the draw that uses it, and a draw is paid out before
 * its bill is touched.
 */
import type { BankCardFields } from "../../bankCards";
import type { MemberAccounts } from "../../accounts";
import type { World } from "../../world";
import type { DrawBook } from "./drawBook";
import type { DrawDesk } from "./drawDesk";

const scb: BankCardFields = {
  bankName: "Siam Commercial Bank",
  bankNo: "4051234567",
  code: "0405",
};

/** Members with every kind of bank card, and one for each answer to whoever wants to draw. */
export function seedDraws(world: World, book: DrawBook, desk: DrawDesk): void {
  const { seeds, clock } = world;

  seeds.add("0822222222", "bank cards of every kind, past draws", ({ bankCards }, member) => {
    // Kept because the paid draw below needs it; the other cards are just there to be listed.
    const card = bankCards.add(scb, "SUCCESS");
    const wrong = { bankName: "Kasikorn Bank", bankNo: "7121234560", code: "0712" };
    bankCards.add(wrong, "ERROR");
    bankCards.add({ bankName: "Krung Thai Bank", bankNo: "9801234567", code: "" });
    bankCards.add({ bankName: "สหกรณ์ออมทรัพย์ครู", bankNo: "100200300", code: "0001" });
    // Two refused draws, 60 and 45 days old, each refused one hour (3,600,000 ms) after it was
    // applied for. No card is named for them.
    for (const reason of ["RISKREJECTION", "INCORRECTBANKCARD"] as const) {
      const at = clock.daysAgo(reason === "RISKREJECTION" ? 60 : 45);
      book.refuse(member, book.apply(member, { amount: 2000, at })!, reason, at + 3_600_000);
    }
    // The draw is applied for and paid out at the same moment, 30 days ago, and repaid six days
    // later.
    const paid = book.apply(member, { amount: 1000, card, at: clock.daysAgo(30) })!;
    book.payOut(member, paid, clock.daysAgo(30));
    const repaid = { about: String(paid.id), at: clock.daysAgo(24) };
    // Looked up after the payout, because the code below takes for granted that a draw bill exists
    // by then.
    const [bill] = world.accounts.of(member).bills.of("DRAW");
    // A repayment has two sides that must match: the bill's debt falls by 1000 here, and the
    // credit rises by 1000 below. Booking just one would leave the debt and the available credit
    // at odds.
    bill!.debt.book({ ...repaid, amount: -1000, kind: "REPAYMENT", reason: "ชำระคืน" });
    const { credit } = world.accounts.of(member);
    credit.book({ ...repaid, amount: 1000, kind: "REPAYMENT", reason: "ชำระคืน" });
  });

  // Shared by the seeds below, which spread it and add their own number and name.
  const person = { password: "lumora", showWithdraw: true, account: { authStatus: "AUTH" } };
  // Gives a credit limit of 20,000 and returns a bank card with the state `SUCCESS`, for seeds
  // that go on to draw. The limit is dated 200 days back so that it precedes the purchases and
  // draws booked after it.
  const withCredit = ({ credit, bankCards }: MemberAccounts) => {
    const reason = "ผ่านการยืนยันตัวตน";
    credit.book({ amount: 20_000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(200) });
    return bankCards.add(scb, "SUCCESS");
  };

  seeds.add(
    { ...person, mobile: "0851500001", nickName: "ดารา ค้างบิล" },
    "cannot draw: a monthly bill is overdue",
    (accounts) => {
      withCredit(accounts);
      const bought = clock.daysAgo(60);
      // Turns the time of purchase into the six digits that month bills go by: 2024-12 becomes
      // 202412.
      const about = new Date(bought).toISOString().slice(0, 7).replace("-", "");
      // Used for both bookings. The credit side overrides the kind with `ORDER` and takes off
      // 1800, while the bill keeps `SHOP` and owes the same 1800. The bill's due time lies 20 days
      // back, which makes it overdue.
      const goods = { kind: "SHOP", reason: "ซื้อสินค้าแบบผ่อนชำระ", about, at: bought };
      accounts.credit.book({ ...goods, kind: "ORDER", amount: -1800 });
      accounts.bills
        .open({ kind: "MONTH", about, due: clock.daysAgo(20) })
        .debt.book({ ...goods, amount: 1800 });
    },
  );
  // Makes two members from the same steps: one whose draw is 20 days old and unpaid, and one whose
  // draw is 5 days old and has a slip under review.
  for (const underReview of [false, true]) {
    seeds.add(
      {
        ...person,
        mobile: underReview ? "0851500003" : "0851500002",
        nickName: underReview ? "นที รอตรวจ" : "เดชา ค้างจ่าย",
      },
      `cannot draw: ${underReview ? "a slip is under review" : "a draw bill is overdue"}`,
      (accounts, member) => {
        const card = withCredit(accounts);
        const at = clock.daysAgo(underReview ? 5 : 20);
        // Passing `at` to both calls dates the payout in the past too, not just the application.
        book.payOut(member, book.apply(member, { amount: 3000, card, at })!, at);
        // Needs the payout before it, since the first draw bill is used without a check.
        accounts.bills.of("DRAW")[0]!.underReview = underReview;
      },
    );
  }
  seeds.add(
    { ...person, mobile: "0851500004", nickName: "อารี รอเงิน" },
    "cannot draw: another draw is on its way",
    (accounts, member) => {
      const card = withCredit(accounts);
      // A tenth of a day is 2.4 hours, so this draw is recent. It is left waiting, with no payout
      // booked.
      const draw = book.apply(member, { amount: 2500, card, at: clock.daysAgo(0.1) })!;
      draw.state = "WAITINGFORPAYMENT";
      // Each of the three words finishes this same draw: it is paid out, or refused for one of two
      // reasons. The functions hold on to `draw`, so they act on it whenever they are called.
      world.words.later(member, {
        payout: () => book.payOut(member, draw),
        reject: () => book.refuse(member, draw, "RISKREJECTION"),
        bounce: () => book.refuse(member, draw, "INCORRECTBANKCARD"),
      });
    },
  );
  seeds.add(
    { ...person, mobile: "0851500005", nickName: "กานดา ส่งเพิ่ม" },
    "cannot draw: more papers are wanted",
    (accounts, member) => {
      withCredit(accounts);
      member.account.owesPapers = true;
    },
  );
  seeds.add(
    { ...person, mobile: "0851500006", nickName: "ธนา งดถอน" },
    "cannot draw at all",
    (accounts, member) => {
      withCredit(accounts);
      // The bar is kept on the desk rather than in the account, so it holds only for the desk
      // passed in here.
      desk.barred.add(member);
    },
  );
  seeds.add(
    { ...person, mobile: "0851500007", nickName: "ศิริ มีบัตร", showWebSeries: true },
    "draws with a member card and for 15 days; a reminder, a free coupon, a contact is missing",
    (accounts, member) => {
      withCredit(accounts);
      // Given 10 days ago, so the card has already been running for a while.
      accounts.cards.give("MONTH", "WITHDRAW_BUY", clock.daysAgo(10));
      desk.mayTakeLonger.add(member);
      desk.levels.set(member, "S");
      desk.reminders.set(member, { id: 71, reminderType: "REWARD100" });
      accounts.reward.book({ amount: 100, kind: "AWARD", reason: "รางวัลพิเศษ" });
      desk.benefits.set(member, "FREE_COUPON");
      desk.lacksContact.add(member);
    },
  );
  seeds.add(
    { ...person, mobile: "0851500008", nickName: "ชาลี ชวนเพื่อน", showWebSeries: true },
    "reads a notice before drawing; hears of bonuses, is asked for a review; a free member card",
    (accounts, member) => {
      withCredit(accounts);
      desk.notices.set(member, {
        th: "กรุณาชำระคืนให้ตรงเวลา เพื่อรักษาวงเงินของคุณ",
        zh: "请按时还款，以保持您的额度",
      });
      desk.levels.set(member, "A");
      desk.incentives.add(member);
      desk.benefits.set(member, "WITHDRAWAL_CARD");
    },
  );
  seeds.add(
    { ...person, mobile: "0851500009", nickName: "มาลี คืนตรงเวลา" },
    "has never drawn; somebody to call is missing, who brings a higher limit",
    (accounts, member) => {
      // No draw is applied for here, which is what makes this the member who has never drawn.
      withCredit(accounts);
      desk.lacksContact.add(member);
    },
  );
}
