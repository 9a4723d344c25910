import { newObjectId } from "../../_lib-native/src/messenger/database/objectId";
import { ADMIN_ROLE, OWNER_ROLE } from "../../_lib-native/src/messenger/database/groupRoles";

export { ADMIN_ROLE, newObjectId, OWNER_ROLE };

/** The sender of announcements, and the one who answers everybody. */
export const SYSTEM = "-1";
export const SERVICE = "-2";

export const now = () => String(Date.now());

/** One page of a list behind the record that the last page ended with. */
export function pageOf<Item>(
  items: Item[],
  idOf: (item: Item) => string,
  lastId: string | undefined,
  count = 10,
): { page: Item[]; hasNext: boolean; lastId?: string } {
  const start = lastId ? items.findIndex((item) => idOf(item) === lastId) + 1 : 0;
  const page = items.slice(start, start + count);
  const last = page.at(-1);
  return { page, hasNext: start + count < items.length, lastId: last && idOf(last) };
}
