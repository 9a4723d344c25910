import type { ChatServer } from "../../chat/chatServer";

export interface SampleCode {
  shows: string;
  /** Behind "qr/" it is a link, too. */
  key: string;
  type?: "roster-code" | "group-code";
  refId?: string;
  isExpired?: boolean;
  /** A code that is none of the app's says this. */
  text?: string;
}

/** One code of each kind, for the camera. */
export const sampleCodes = ({ people, openGroups }: ChatServer): SampleCode[] => [
  { shows: "a friend", key: "friend", type: "roster-code", refId: people.town[0]!.chatId },
  { shows: "a stranger", key: "stranger", type: "roster-code", refId: people.strangers[0]!.chatId },
  {
    shows: "a group that lets everybody in",
    key: "open-group",
    type: "group-code",
    refId: openGroups.open.groupId,
  },
  {
    shows: "a group whose owner says yes first",
    key: "reviewed-group",
    type: "group-code",
    refId: openGroups.reviewed.groupId,
  },
  {
    shows: "a group that is full",
    key: "full-group",
    type: "group-code",
    refId: openGroups.full.groupId,
  },
  {
    shows: "expired",
    key: "expired",
    type: "roster-code",
    refId: people.town[1]!.chatId,
    isExpired: true,
  },
  { shows: "unknown to the servers", key: "unknown" },
  { shows: "none of the app's", key: "", text: "https://shop.example/offers/42" },
];

const card = (name: string, ...numbers: string[]) =>
  [
    "BEGIN:VCARD",
    "VERSION:3.0",
    `FN:${name}`,
    ...numbers.map((number) => `TEL;TYPE=CELL:${number}`),
    "END:VCARD",
  ].join("\r\n");

/** A phone book with a friend, a member who is none, strangers, and numbers written in every way. */
export function sampleContacts({ people }: ChatServer): string {
  const [friend] = people.town;
  const [stranger] = people.strangers;
  return [
    card("แอน (เพื่อน)", friend!.mobile),
    card("เอก ที่ทำงาน", `+66 ${stranger!.mobile.slice(1)}`),
    card("ป้าแดง ตลาด", "086-300-0001", "02 345 6789"),
    card("น้องเมย์", "(086) 300 0002"),
    card("ช่างประปา", "0863000003"),
    card("ไม่มีเบอร์"),
  ].join("\r\n");
}
