import type { RecommendUser } from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";

const strangers = ["วิภา", "ชัยวัฒน์", "อรทัย", "สุรชัย", "นงลักษณ์", "ประเสริฐ", "จันทร์เพ็ญ"];

/** People of the town whom a member does not know yet, and some who have no account. */
export function recommendedPeople({ people, relations }: ChatServer, chatId: string) {
  const townspeople = people.town
    .filter((person) => relations.get(chatId, person.chatId)?.status !== "A")
    .map((person): RecommendUser => {
      const { mobile: phone, nick: name } = person;
      const relationship = "เพื่อนของเพื่อน";
      return { memberId: person.chatId, phone, name, relationship, isRoster: false };
    });
  const others = strangers.map((name, index): RecommendUser => {
    const phone = `08620000${String(index + 10)}`;
    return { memberId: "0", phone, name, relationship: "จากสมุดโทรศัพท์", isRoster: false };
  });
  return [...townspeople, ...others];
}
