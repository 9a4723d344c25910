/*
 * Moves coins from the member who is logged in to the owner of a mobile number. The sender pays
 * the full amount, and the receiver gets it less the fee, which is booked to nobody.
 */
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { bookAll } from "../../ledger";
import type { World } from "../../world";
import type { Purses } from "./purses";

/** What a transfer costs, in coins. */
export const FEE = 300;

/** Coins for whoever has the mobile number, less the fee. */
export const transfers = ({ chat }: World, purses: Purses): Handlers => ({
  "POST /api/member/point/transfer": forMembers(({ member, body }) => {
    const amount = Number(body.transferPoint);
    const mobile = String(body.targetMobile ?? "");
    if (mobile === member.mobile) return refuse(1, "โอน Velko ให้ตัวเองไม่ได้");
    const receiver = chat.people.byMobile(mobile);
    const purse = receiver && purses.of(receiver.chatId);
    if (!purse) return refuse(1, "ไม่พบสมาชิก");
    // Also stops text such as "2,500", which Number turns into NaN.
    if (!Number.isInteger(amount)) return refuse(1, "จำนวน Velko ต้องเป็นจำนวนเต็ม");
    // At least one coin must arrive: 301 sends 1, while 300 is refused. Negative amounts end here,
    // too.
    if (amount <= FEE) return refuse(1, "Velko ไม่พอจ่ายค่าธรรมเนียม");
    // Both entries go in one call, so that a sender with too few coins leaves the receiver's purse
    // untouched as well.
    const taken = bookAll(
      [
        purses.of(member.nabriId)!,
        { amount: -amount, kind: "TRANSFER_SENT", reason: "โอนให้ผู้อื่น", about: mobile },
      ],
      [
        purse,
        {
          amount: amount - FEE,
          kind: "TRANSFER_RECEIVED",
          reason: "ได้รับโอนจากผู้อื่น",
          about: member.mobile,
        },
      ],
    );
    return taken ? ok() : refuse(1, "Velko คงเหลือไม่เพียงพอ");
  }),
});
