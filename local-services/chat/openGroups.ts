import type { ChatServer } from "./chatServer";
import type { Group } from "./groups";

export interface OpenGroups {
  /** Lets everybody in. */
  open: Group;
  /** Its owner looks at who wants to come in, and says yes. */
  reviewed: Group;
  /** Has no place left. */
  full: Group;
}

/** Groups that members find by a code. */
export function foundOpenGroups({
  groups,
  people,
}: Pick<ChatServer, "groups" | "people">): OpenGroups {
  const found = (owner: number, subject: string, ...others: number[]) => {
    const { chatId } = people.town[owner]!;
    const group = groups.found(chatId, subject);
    for (const other of others) group.admit(people.town[other]!.chatId, chatId);
    return group;
  };
  const open = found(8, "คนรักแมว 🐱", 0, 10, 13);
  const reviewed = found(9, "วิ่งสวนลุม 🏃", 1, 6);
  reviewed.settings.needApprove = true;
  const full = found(4, "โต๊ะกาแฟเช้า ☕", 5, 7);
  full.settings.maxMember = full.present.length;
  return { open, reviewed, full };
}
