/*
 * Answers the messenger's requests for portraits, roster entries and QR codes. The two QR routes
 * share a map in memory: one stores a type and reference under a fresh random key, the other reads
 * them back, so keys last no longer than the process.
 */
import { randomBytes } from "node:crypto";

import { portrait } from "../../chat/portraits";
import { forMembers, ok, refuse, type Area } from "../../handlers";

const WEEK = 7 * 86_400_000;

/** What the messenger asks the application servers rather than the chat server. */
export const people: Area = ({ chat, clock }) => {
  const qrKeys = new Map<string, { type: string; refId: string; until: number }>();

  return {
    "GET /pictures/people/*": ({ rest }) => ({
      headers: { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=86400" },
      body: portrait(rest.replace(/\.svg$/, "")),
    }),

    "GET /api/v3/roster/query_roster": forMembers(({ member, query }) => {
      const person = chat.people.byMobile(String(query.mobile));
      // A number that belongs to nobody is no error; the reply is ok with nothing in it.
      return ok(person && chat.relations.record(member.nabriId, person.chatId));
    }),

    "POST /api/public/recommendRoster": () => ok(),

    "GET /api/v2/member/recommend/getRecommends": forMembers(() => ok([])),

    "POST /api/v3/member/qr/generate": forMembers(({ body }) => {
      // Nine bytes make exactly twelve characters, all fit for a URL path.
      const qrKey = randomBytes(9).toString("base64url");
      const [type, refId] = [String(body.type), String(body.refId)];
      qrKeys.set(qrKey, { type, refId, until: clock.now() + WEEK });
      return ok({ qrKey });
    }),

    "GET /api/v3/public/qr/*": ({ rest }) => {
      const found = qrKeys.get(rest);
      if (!found) return refuse(1, "ไม่พบคิวอาร์โค้ด");
      const { type, refId, until } = found;
      const expireDate = new Date(until).toLocaleDateString("th-TH", { dateStyle: "long" });
      // After a week the entry still answers, marked as expired; only an unknown key is refused.
      return ok({ type, refId, expired: until < clock.now(), expireDate });
    },
  };
};
