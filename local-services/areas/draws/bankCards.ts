/*
 * Lets members list, add, change and remove the bank accounts that their draws are paid to. Each
 * handler starts from the requesting member's own accounts, so an id that belongs to somebody else
 * is answered like one that does not exist. Input passes through fieldsOf before anything is
 * stored, and cards go out through bankCardRecord.
 */
import type { BankCard, BankCardFields } from "../../bankCards";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import type { World } from "../../world";

/** Transfers to these arrive without delay. */
const recommended = new Set([
  "Siam Commercial Bank",
  "Bangkok Bank",
  "Kasikorn Bank",
  "Krung Thai Bank",
  "TMBThanachart Bank",
  "Bank of Ayudhya",
  "Government Savings Bank",
]);

/**
 * Masks all but the last four digits: 4059876543 becomes xxxxxx6543. A number of four digits or
 * fewer stays as it is, and the lower bound of 0 is needed because repeat throws on a negative
 * count.
 */
export const bankCardRecord = (card: BankCard) => ({
  ...card,
  maskBankNo: `${"x".repeat(Math.max(card.bankNo.length - 4, 0))}${card.bankNo.slice(-4)}`,
  standard: recommended.has(card.bankName),
  selected: card.transferResult === "SUCCESS",
});

function fieldsOf(body: Record<string, unknown>): BankCardFields | undefined {
  const [bankName, bankNo, code] = [body.bankName, body.bankNo, body.code].map(String);
  // The name is tested in its raw form, since String turns a missing one into "undefined", which
  // would pass as a name. The two numbers need no such care: "undefined" fails their patterns.
  const isWhole = body.bankName && /^\d{1,30}$/.test(bankNo!) && /^\d{4}$/.test(code!);
  return isWhole ? { bankName: bankName!, bankNo: bankNo!, code: code! } : undefined;
}

const unknownCard = () => refuse(1, "ไม่พบบัญชีธนาคารนี้");
const badFields = () => refuse(1, "ข้อมูลบัญชีธนาคารไม่ถูกต้อง");

/** The accounts that members are paid to; each sees and changes only their own. */
export const bankCards = ({ accounts }: World): Handlers => ({
  "GET /api/withdrawal/withdrawBankCardList_versionUpdate": forMembers(({ member, headers }) =>
    ok({
      withdrawBankCardList: accounts.of(member).bankCards.all.map(bankCardRecord),
      marqueeContent: isChinese(headers)
        ? "请使用本人名下的银行账户，到账更快"
        : "กรุณาใช้บัญชีธนาคารชื่อของคุณเอง เงินจะเข้าเร็วขึ้น",
    }),
  ),

  "GET /api/withdrawal/getMemberPersonName": forMembers(({ member }) => ok(member.nickName)),

  "GET /api/withdrawal/updateWithdrawBankCardPage": forMembers(({ member, query }) => {
    const card = accounts.of(member).bankCards.find(query.id);
    return card ? ok({ withdrawBankCard: bankCardRecord(card) }) : unknownCard();
  }),

  "POST /api/withdrawal/createWithdrawBankCard": forMembers(({ member, body }) => {
    const fields = fieldsOf(body);
    if (!fields) return badFields();
    const { bankCards: own } = accounts.of(member);
    // The same number at another bank counts as a different account.
    const known = own.all.some(
      ({ bankNo, bankName }) => bankNo === fields.bankNo && bankName === fields.bankName,
    );
    if (known) return refuse(1, "คุณเพิ่มบัญชีธนาคารนี้ไว้แล้ว");
    own.add(fields);
    return ok();
  }),

  "POST /api/withdrawal/updateWithdrawBankCard": forMembers(({ member, body }) => {
    const { bankCards: own } = accounts.of(member);
    const card = own.find(body.id);
    const fields = fieldsOf(body);
    // An unknown card is reported before bad fields, whichever else is wrong with the request.
    if (!card) return unknownCard();
    if (!fields) return badFields();
    own.change(card, fields);
    return ok();
  }),

  "POST /api/withdrawal/deleteWithdrawBankCard": forMembers(({ member, body }) => {
    const { bankCards: own } = accounts.of(member);
    const card = own.find(body.id);
    if (!card) return unknownCard();
    own.remove(card);
    return ok();
  }),
});
