import { forMembers, ok, refuse, type Area } from "../../handlers";

/** The member cards that are won after a draw; nobody has won one yet. */
export const cardLottery: Area = () => ({
  "GET /api/member/withdrawal/checkCardLotteryStatus": forMembers(() =>
    ok({ lotteryActive: false, lotteryDialog: false }),
  ),

  "POST /api/member/withdrawal/receiveActiveCard": forMembers(() =>
    refuse(1, "คุณไม่มีบัตรสมาชิกที่รอรับ"),
  ),
});
