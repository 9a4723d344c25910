/*
 * Serves portraits, sample codes and contacts, roster records and QR keys. The keys live in one
 * map in memory, which starts with the samples and grows with every generated code; reading a code
 * looks it up there. People and relations belong to the chat server and are only asked or told.
 */
import { randomBytes } from "node:crypto";

import { portrait } from "../../chat/portraits";
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { sampleCodes, sampleContacts } from "./samples";

const WEEK = 7 * 86_400_000;

/** People, their pictures and their QR codes, as the application servers know them. */
export const people: Area = ({ chat, clock, shopUrl, sms }) => {
  const codes = sampleCodes(chat);
  // Samples without a type or refId stay out, so that reading them gives the refusal for an
  // unknown code. The expired one ends a millisecond before now; the rest last a week.
  const qrKeys = new Map<string, { type: string; refId: string; until: number }>(
    codes.flatMap(({ key, type, refId, isExpired }) =>
      type && refId ? [[key, { type, refId, until: clock.now() + (isExpired ? -1 : WEEK) }]] : [],
    ),
  );

  return {
    "GET /pictures/people/*": ({ rest }) => ({
      headers: { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=86400" },
      body: portrait(rest.replace(/\.svg$/, "")),
    }),

    "GET /sample/contacts.vcf": () => ({
      headers: {
        "Content-Type": "text/vcard; charset=utf-8",
        "Content-Disposition": 'attachment; filename="contacts.vcf"',
      },
      body: sampleContacts(chat),
    }),

    "GET /sample/codes": async () => {
      // Loaded on request, so the page and its picture maker cost nothing until somebody opens it.
      const { codePage } = await import("./codePage");
      return {
        headers: { "Content-Type": "text/html; charset=utf-8" },
        body: codePage(codes, shopUrl),
      };
    },

    "GET /api/v3/roster/query_roster": forMembers(({ member, query }) => {
      const person = chat.people.byMobile(String(query.mobile));
      // An unknown number still gets an ok, only without a record.
      return ok(person && chat.relations.record(member.nabriId, person.chatId));
    }),

    "POST /api/public/recommendRoster": ({ member, body }) => {
      // One number or a list of them will do, and none sends nothing.
      for (const mobile of [body.mobiles ?? []].flat()) {
        sms.tell(String(mobile), `${member?.nickName ?? ""} ชวนคุณมาคุยกันใน Lumora`);
      }
      return ok();
    },

    "GET /api/v2/member/recommend/getRecommends": forMembers(() => ok([])),

    // The chat server has taken the same news already.
    "POST /api/v2/admin/member/update": forMembers(({ member, body }) => {
      // Members can rename only themselves.
      if (String(body.id) !== member.nabriId) return refuse(1, "ไม่พบสมาชิก");
      chat.people.rename(member.nabriId, String(body.nick ?? ""), String(body.avatar ?? ""));
      return ok();
    }),

    "GET /api/v3/member/friends-circle/moment_images": forMembers(() => ok([])),

    "POST /api/v3/member/qr/generate": forMembers(({ body }) => {
      // Nine bytes make exactly 12 characters that fit into a URL, without padding.
      const qrKey = randomBytes(9).toString("base64url");
      const [type, refId] = [String(body.type), String(body.refId)];
      qrKeys.set(qrKey, { type, refId, until: clock.now() + WEEK });
      return ok({ qrKey });
    }),

    "GET /api/v3/public/qr/*": ({ rest }) => {
      const found = qrKeys.get(rest);
      if (!found) return refuse(1, "ไม่พบคิวอาร์โค้ด");
      const { type, refId, until } = found;
      // The Thai locale counts years in the Buddhist era, so 2025 is written as 2568.
      const expireDate = new Date(until).toLocaleDateString("th-TH", { dateStyle: "long" });
      // An expired code is still an ok answer, marked by the flag; only an unknown key is refused.
      return ok({ type, refId, expired: until < clock.now(), expireDate });
    },
  };
};
