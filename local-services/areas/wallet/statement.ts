import { forMembers, ok, type Area, type MemberRequest } from "../../handlers";
import type { Entry } from "../../ledger";
import { chineseFor } from "../../refusals";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";

const PAGE = 20;
const LATEST = 50;

/** Why coins came or went, for people who read Chinese. */
const inChinese: Record<string, string> = {
  BILL: "抵扣账单",
  BILL_BACK: "账单Velko退还",
  ANNUAL: "年度报告奖励",
  GIFT: "新会员礼物",
  DIVIDEND: "每月分红",
  EXPIRED: "Velko已过期",
  ORDER: "抵扣订单",
  ORDER_BACK: "订单Velko退还",
  RECHARGE: "充值",
  RED_PACKET_SENT: "发出红包",
  RED_PACKET_RECEIVED: "收到红包",
  RED_PACKET_BACK: "红包退还",
  REWARD: "佣金兑换",
  SIGN_IN: "每日签到",
  TRANSFER_SENT: "转让给他人",
  TRANSFER_RECEIVED: "他人转让",
};

/** Every coin that came or went, in the words of the coin pages. */
export const statement: Area = ({ accounts, films }) => {
  const chineseOf = ({ kind, reason, about, amount }: Entry) => {
    if (kind === "SERIES") return `解锁短剧 ${films.findSeries(about)?.zh ?? ""}`;
    if (kind === "SERIES_CARD") return `短剧会员卡 ${about}天`;
    if (kind === "LOTTERY") return amount > 0 ? "抽奖奖品" : "抽奖";
    return inChinese[kind] ?? chineseFor(reason);
  };
  const describe = (request: MemberRequest, entry: Entry) => {
    const { id, reason, about, amount, at } = entry;
    return {
      id,
      pointSourceString: say(request, reason, chineseOf(entry)),
      // Orders and draws have numbers, too; only people have these.
      sourceOrTarget: /^0\d{9}$/.test(about ?? "") ? about : null,
      offsetPoint: amount > 0 ? `+${amount}` : String(amount),
      createdTimeTh: thaiTime(at),
    };
  };
  const latest = (request: MemberRequest) =>
    [...accounts.of(request.member).coins.entries]
      .reverse()
      .map((entry) => describe(request, entry));

  return {
    "GET /api/member/point/logPage": forMembers((request) => {
      const all = latest(request);
      const number = Math.max(Number(request.query.pageNumber) || 0, 0);
      return ok({
        page: {
          content: all.slice(number * PAGE, (number + 1) * PAGE),
          // Pages are asked for from 0 on and counted from 1 on: the last one bears the number of all.
          pageNumber: number + 1,
          totalPages: Math.ceil(all.length / PAGE),
        },
      });
    }),

    "GET /api/member/point/logs": forMembers((request) =>
      ok({ logList: latest(request).slice(0, LATEST) }),
    ),

    "GET /api/member/point/unreadDividendLog": forMembers(() => ok([])),
    "POST /api/member/point/readDividendLog": forMembers(() => ok()),
  };
};
