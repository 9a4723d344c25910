import type { RecommendUser } from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";

/** So many people without an account are in the phone books of the member's friends. */
const OTHERS = 24;

/** People of the town whom a member does not know yet, and some who have no account. */
export function recommendedPeople({ people, relations }: ChatServer, chatId: string) {
  const members = [...people.town, ...people.strangers]
    .filter(({ chatId: other }) => !["A", "B"].includes(relations.get(chatId, other)?.status ?? ""))
    .map((person): RecommendUser => {
      const { mobile: phone, nick: name } = person;
      const relationship = "เพื่อนของเพื่อน";
      return { memberId: person.chatId, phone, name, relationship, isRoster: false };
    });
  const others = Array.from({ length: OTHERS }, (_, index): RecommendUser => {
    const phone = `08620000${String(index + 10)}`;
    return { memberId: "0", phone, name: "", relationship: "จากสมุดโทรศัพท์", isRoster: false };
  });
  return [...members, ...others];
}
