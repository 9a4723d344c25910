/*
 * Gives members three links that name them as inviter, and receives the friends who follow one.
 * The code made for the link comes back as the rest of the path, and inviterOf turns it into the
 * member again. Newcomers then reports each step to the host, which credits that inviter.
 */
import { ok, type Handlers } from "../../handlers";
import type { Host } from "../../newcomers";
import type { World } from "../../world";
import type { Inviters } from "./inviters";
import { say } from "./say";

const words = {
  th: "ฉันใช้ Lumora อยู่ ผ่อนสินค้าได้ ถอนเงินสดได้ สมัครผ่านลิงก์นี้แล้วรับสิทธิพิเศษด้วยกัน",
  zh: "我正在用 Lumora，购物可以分期，还能提取现金。通过这个链接注册，我们一起领奖励。",
};

const invitation = `<p>${words.th}</p><p>${words.zh}</p>`;

/** The links by which a member's friends register, and what they bring. */
export function shortLinks({ members, newcomers, shopUrl }: World, inviters: Inviters): Handlers {
  // One letter for the way, then the member's id in base 36: id 1000 gives "ars", and "rs" reads
  // back as 1000.
  const inviterOf = (code: string) =>
    /^[abc][0-9a-z]+$/.test(code) ? members.byId(parseInt(code.slice(1), 36)) : undefined;
  const missing = { status: 404, body: "" };

  return {
    "GET /d/shortShareActive": (request) => {
      const { member } = request;
      if (!member) return ok([]);
      const spreadText = say(request, words.th, words.zh);
      const code = member.id.toString(36);
      return ok(
        ["a", "b", "c"].map((way) => ({ shareUrl: `${shopUrl}/d/${way}${code}`, spreadText })),
      );
    },

    "GET /d/*": ({ rest }) => (inviterOf(rest) ? newcomers.invite(invitation) : missing),

    "POST /d/*": ({ rest, body }) => {
      const inviter = inviterOf(rest);
      if (!inviter) return missing;
      const host: Host = (step) => {
        if (step === "REGISTERED") inviters.friendRegisters(inviter);
        if (step === "APPLIED") inviters.friendApplies(inviter);
      };
      return newcomers.welcome(invitation, body.mobile, host);
    },
  };
}
