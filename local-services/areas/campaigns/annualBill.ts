/*
 * Computes a member's annual report from the ledgers, coupons, bills and cards, and pays out once
 * for each look, for a coupon and for sharing. Nothing of the report is stored: it is worked out
 * anew for each request, in JSON for the member or as a web page for friends. What has been paid
 * out is kept in memory in taken, which the reward handlers ask through take before they book
 * anything. A friend's link carries a token that is recomputed from the member's id.
 */
import { isChinese } from "../../http";
import type { Entry, Ledger } from "../../ledger";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import type { Member } from "../../members";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";

const DAY = 86_400_000;
const YEAR = 365 * DAY;

/** Coins for a look at one of the first five pages. */
const LOOK = 20;
const SHARED = 100;
/**
 * The actions that earn LOOK coins. Each name is also the key under which take remembers it, so
 * renaming one lets it be earned again.
 */
const looks = ["firstVelko", "secondVelko", "thirdVelko", "fourthVelko", "fifthVelko"];

/**
 * Rounded to two decimals because sums of fractions drift: 0.1 + 0.2 becomes 0.3. An empty list
 * gives 0.
 */
const add = (entries: Entry[]) =>
  Math.round(entries.reduce((sum, { amount }) => sum + amount, 0) * 100) / 100;

/** What came in of these kinds; of every kind, where none is named. */
const income = (ledger: Ledger, ...kinds: string[]) =>
  add(
    ledger.entries.filter(
      ({ amount, kind }) => amount > 0 && (!kinds.length || kinds.includes(kind)),
    ),
  );

/**
 * The counterpart of income for negative entries, turned positive: -20 and -5.5 give 25.5.
 * Subtracting from 0 avoids the -0 that a plain minus sign would give where nothing was spent.
 */
const spent = (ledger: Ledger, ...kinds: string[]) =>
  0 -
  add(
    ledger.entries.filter(
      ({ amount, kind }) => amount < 0 && (!kinds.length || kinds.includes(kind)),
    ),
  );

/** The member's year in figures, and what looking at it and sharing it brings. */
export function annualBill(world: World): Handlers {
  const { accounts, clock, members, shopUrl } = world;
  // Rewards already given, by member: the names in looks, "coupon" and "share". The report reads
  // "share" from here too.
  const taken = new Map<Member, Set<string>>();

  /** True the first time. */
  const take = (member: Member, reward: string) => {
    const own = taken.get(member) ?? new Set();
    taken.set(member, own);
    // The left size is read before add runs, and add returns the same set. A new reward compares 0
    // < 1, a repeated one 1 < 1. Swapping the two sides would make this false every time.
    return own.size < own.add(reward).size;
  };

  const dayText = (time: number) => thaiTime(time).split(" ")[0]!;
  // The same id gives the same token every time, so none has to be stored: id 1 gives 7919, which
  // is "63z" in base 36, hence "r63z". A change to this formula breaks links already shared.
  const tokenOf = ({ id }: Member) => `r${(id * 7919).toString(36)}`;

  // Figures that end in "|| undefined" vanish from the JSON when they are zero, while the others
  // stay as 0.
  const report = (member: Member, chinese: boolean) => {
    const { credit, coins, reward, coupons, bills, cards } = accounts.of(member);
    const text = (thai: string, inChinese: string) => (chinese ? inChinese : thai);
    const verified = member.account.authStatus === "AUTH";
    // Marks the start of the last 365 days for the opening coin balance, which is that of the last
    // entry before it, or 0 without one. findLast goes by position, so this relies on the entries
    // standing in order of time.
    const since = clock.now() - YEAR;
    // At least 320 days ago, and earlier where the credit ledger has an older entry. Without
    // credit entries, Math.min still has the 320 days to return.
    const registered = Math.min(clock.daysAgo(320), ...credit.entries.map(({ at }) => at));
    const draws = credit.entries.filter(({ kind }) => kind === "DRAW");
    const goods = credit.entries.filter(({ kind }) => kind === "ORDER");
    const used = coupons.of("BILL", "USED");
    // Adds up face values, and fits any list whose items have a value.
    const value = (list: { value: number }[]) => list.reduce((sum, each) => sum + each.value, 0);
    const all = [...bills.of("MONTH"), ...bills.of("DRAW")];
    // A bill that falls due at this very moment is not late yet; one that is paid no longer
    // counts, whatever its due date.
    const late = all.filter(({ state, due }) => state === "OPEN" && due < clock.now());
    // Looks at open bills for withdrawals only, not at monthly ones: 29 days past due counts, 27
    // does not.
    const longOverdue = bills.of("DRAW", "OPEN").some(({ due }) => due < clock.daysAgo(28));
    // Decides the level below: 500 or more is "great", 50 up to that is "good", less is "normal".
    const earned = income(reward);
    const held = cards.all.filter(({ state }) => state === "SUCCESS");
    // Draws stand in the ledger as negative amounts, so -500 and -300 become 800. Without draws
    // the product is -0, which "|| 0" turns into a plain 0.
    const drawn = add(draws) * -1 || 0;
    return {
      name: member.nickName,
      username: member.mobile,
      registerDate: dayText(registered),
      registerDays: Math.floor((clock.now() - registered) / DAY),
      authedDate: verified ? dayText(registered + DAY) : undefined,
      memberStatus: verified ? text("ยืนยันตัวตนแล้ว", "已认证") : text("ยังไม่ยืนยัน", "未认证"),
      accountLimit: credit.limit,
      currentAccountLimit: credit.limit,
      maxAmountLimit: credit.limit,
      businessNumber: draws.length + goods.length,
      businessAmountTotal: add([...draws, ...goods]) * -1 || 0,
      businessStatus: late.length ? text("ค้างชำระ", "逾期") : text("ปกติ", "正常"),
      onTimeRepaymentNumber: all.filter(({ state }) => state === "PAID").length,
      billOverdueNumber: late.length,
      baseRanking: text(`อันดับ ${(member.id % 900) + 100}`, `第${(member.id % 900) + 100}名`),
      withdrawalNumber: draws.length,
      withdrawalApplicationAmount: drawn,
      withdrawalGrade: "C",
      withdrawalOverdueMoreThan28: longOverdue ? "OVERDUE_MORE_THAN_28" : undefined,
      overdueDerateAmount: 0,
      savedTotalAmount: cards.saved + value(used),
      totalUseCardNUmber: held.filter(({ begins }) => begins <= clock.now()).length,
      totalBuyCardNumber: held.filter(({ source }) => source.endsWith("BUY")).length,
      totalLotteryCardNumber: held.filter(({ source }) => source === "LOTTERY").length || undefined,
      cardSavedTotalAmount: cards.saved,
      cardStatus: cards.inEffect ? text("ใช้งานอยู่", "使用中") : text("ไม่มีบัตร", "无会员卡"),
      totalAmountOfFreeCoupons: value(coupons.of("BILL")),
      totalAmountOfUsedFreeCoupons: value(used),
      totalAmountOfValidFreeCoupons: value(coupons.of("BILL", "UNUSED")),
      totalAmountOfSavedFreeCoupons: value(used),
      beginningOfYearVelko: coins.entries.findLast(({ at }) => at < since)?.balance ?? 0,
      incrementAmountVelko: income(coins),
      instalmentIncrementVelko: income(coins, "ORDER"),
      withdrawalIncrementVelko: income(coins, "DRAW"),
      transferIncrementVelko: income(coins, "TRANSFER_RECEIVED", "RED_PACKET_RECEIVED"),
      lotteryIncrementVelko: income(coins, "LOTTERY"),
      platformActiveIncrementVelko: income(coins, "GIFT", "ANNUAL"),
      signInIncrementVelko: income(coins, "SIGN_IN") || undefined,
      spreadRewardVelko: income(coins, "REWARD") || undefined,
      consumptionVelko: spent(coins),
      endOfYearVelko: coins.balance,
      savedAmountVelko: spent(coins, "ORDER", "BILL") / 100,
      velkoDeductionAmount: spent(coins, "BILL") / 100,
      overdueLostVelko: spent(coins, "EXPIRED"),
      spreadAmount: earned || undefined,
      spreadExpendAmount: spent(reward) || undefined,
      spreadWithdrawAmount: spent(reward, "WITHDRAWAL") || undefined,
      spreadExchangeVelkoAmount: spent(reward, "USE_COINS") || undefined,
      spreadAmountLevel: earned >= 500 ? "great" : earned >= 50 ? "good" : "normal",
      earnRanking: earned ? text("100 อันดับแรก", "前100名") : text("ยังไม่มี", "暂无"),
      spreadShare: taken.get(member)?.has("share"),
    };
  };

  return {
    "GET /api/member/annualReport": forMembers(({ member, headers }) =>
      ok({ memberAnnualReportSelfVo: report(member, isChinese(headers)) }),
    ),

    "GET /api/member/shareActive": forMembers((request) =>
      ok({
        shareUrl: `${shopUrl}/d/a${request.member.id.toString(36)}`,
        spreadText: say(
          request,
          "มาดูปีของคุณกับ Lumora แล้วรับรางวัลด้วยกัน",
          "来看看您在 Lumora 的一年，一起领奖励",
        ),
        urlToken: tokenOf(request.member),
        shareDomain: "",
      }),
    ),

    "POST /api/member/report/annual/action": forMembers(({ member, body }) => {
      // A missing action becomes the text "undefined", which is refused below like any unknown
      // one.
      const action = String(body.action);
      // These actions earn nothing and are answered before take, so they leave no trace in taken.
      if (/^(check|goLine|goBill)$/.test(action)) return ok();
      if (!looks.includes(action) && action !== "coupon") return refuse(1, "กิจกรรมนี้สิ้นสุดแล้ว");
      // The action has to be checked first, since take records whatever name it gets. A repeat is
      // answered with "exist" as a success, not as a refusal.
      if (!take(member, action)) return ok("exist");
      const { coins, coupons } = accounts.of(member);
      if (action === "coupon") {
        // One reading of the clock serves both ends, so that the coupon lasts exactly 30 days.
        const begins = clock.now();
        const gift = { name: "ฟรีคูปอง", value: 20, channel: "GIFT" };
        coupons.add({ ...gift, kind: "BILL", begins, ends: begins + 30 * DAY });
      } else coins.book({ amount: LOOK, kind: "ANNUAL", reason: "รางวัลจากรายงานประจำปี" });
      return ok("success");
    }),

    "POST /api/member/addAnnualReportVelko": forMembers(({ member }) => {
      // Claims the reward before the coins are booked, so a second request is refused here. From
      // then on the report's spreadShare is true.
      if (!take(member, "share")) return refuse(1, "คุณได้รับรางวัลนี้ไปแล้ว");
      const { coins } = accounts.of(member);
      coins.book({ amount: SHARED, kind: "ANNUAL", reason: "รางวัลจากรายงานประจำปี" });
      return ok();
    }),

    // Whoever has the link may look; it names nobody's number.
    "GET /shop/index/annualReportPage/*": ({ rest }) => {
      // The token cannot be looked up directly, so each member's is recomputed until one matches.
      // Different ids give different tokens, so at most one member fits.
      const member = members.everybody().find((each) => tokenOf(each) === rest);
      if (!member) return { status: 404, body: "" };
      return {
        headers: { "Content-Type": "text/html; charset=utf-8" },
        body: reportPage(report(member, false)),
      };
    },
  };
}

const letters: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };
/**
 * One pass over the text, so the "&" of a replacement is not escaped again: "<b>" becomes
 * "&lt;b&gt;".
 */
const inHtml = (text: unknown) => String(text).replace(/[&<>"]/g, (letter) => letters[letter]!);

/** What friends see of it, in both languages. */
function reportPage(figures: Record<string, unknown>): string {
  // Labels go into the page as they stand and must remain fixed text; the values pass through
  // inHtml when the rows are joined. An absent spreadAmount shows as 0.
  const rows = [
    ["วันแรกกับ Lumora / 加入日期", figures.registerDate],
    ["ถอนเงิน (ครั้ง) / 提现次数", figures.withdrawalNumber],
    ["Velko ทั้งปี / 全年Velko", figures.incrementAmountVelko],
    ["รายได้จากการเชิญเพื่อน / 邀请收益", `฿ ${inHtml(figures.spreadAmount ?? 0)}`],
  ];
  return `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Lumora</title>
<style>
body{margin:0;font:16px/1.5 sans-serif;color:#4D4639;background:#FFF0CF}
h1{margin:0;padding:48px 24px 40px;font-size:26px;color:#FFFBF5;background:#785A00}
dl{margin:-16px 16px 24px;padding:8px 20px;border-radius:16px;background:#FFFBF5}
dt{padding-top:12px;font-size:14px}dd{margin:0;padding-bottom:12px;font-size:20px;font-weight:700;color:#5B4300}
</style>
<h1>${inHtml(figures.name)}<br>รายงานประจำปี / 年度账单</h1>
<dl>${rows.map(([label, value]) => `<dt>${label}</dt><dd>${inHtml(value)}</dd>`).join("")}</dl>`;
}
