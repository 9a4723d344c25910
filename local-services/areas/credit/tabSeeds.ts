/*
 * Fills the world with four members whose account status and credit notes give the credit tab
 * something different to show, and adds a word that ends a member's logins. Each seed pairs a
 * member's fields with a description. Three of them also book a limit, with the same kind and
 * reason that a passed verification uses.
 */
import type { Area } from "../../handlers";

/** Members for whom the credit tab looks different. */
export const tabSeeds: Area = ({ members, seeds, words, clock }) => {
  words.add("sign-out", "the member's login ends on the server", ({ member }) =>
    members.endLogins(member),
  );

  const person = { password: "lumora", showWithdraw: true };
  const verified = { authStatus: "AUTH" };
  const reason = "ผ่านการยืนยันตัวตน";

  // No limit is booked here, because that comes with passing and this member is still waiting.
  seeds.add(
    {
      ...person,
      mobile: "0851400007",
      nickName: "ประไพ รอตรวจ",
      account: { authStatus: "AUTH_ING" },
    },
    "verification under review",
  );
  // The limit carries no date, unlike those of the two seeds below, which lie 400 and 100 days
  // back.
  seeds.add(
    {
      ...person,
      mobile: "0851400008",
      nickName: "อุไร วงเงินใหม่",
      account: { ...verified, creditNotes: { hasNewUserWithdrawal: true, everBillMonth: false } },
    },
    "verified just now, has never drawn cash nor bought on instalments",
    ({ credit }) => void credit.book({ amount: 9000, kind: "LIMIT_AUTH", reason }),
  );
  seeds.add(
    {
      ...person,
      mobile: "0851400009",
      nickName: "สมบัติ รอทบทวน",
      account: {
        ...verified,
        creditNotes: {
          pointMessage: "บัญชีของคุณอยู่ระหว่างการตรวจสอบประจำปี จึงยังถอนเงินไม่ได้",
          buttonText: "ดูบัตรสมาชิก",
          buttonAppUrl: "pages/card/card_list/card_list",
        },
      },
    },
    "reads why cash cannot be drawn now",
    ({ credit }) =>
      void credit.book({ amount: 18_000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(400) }),
  );
  seeds.add(
    {
      ...person,
      mobile: "0851400010",
      nickName: "พิมพ์ ผ่อนอย่างเดียว",
      account: { ...verified, creditNotes: { showButton: false } },
    },
    "credit for instalments only, no cash draws",
    ({ credit }) =>
      void credit.book({ amount: 6000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(100) }),
  );
  return {};
};
