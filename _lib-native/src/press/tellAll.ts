import { cells } from "../cells/cells";
import { addUrgentToast, toastAtom } from "../toast/toast";
import { stillMember } from "../user/owner";

/**
 * For writes that one press has sent together: the later toast would hide what has become of the other, so
 * in the end it says both.
 */
export async function tellAll(...writes: Promise<void>[]): Promise<void> {
  const isThere = stillMember();
  const told = new Set<string>();
  const listen = async (write: Promise<void>) => {
    await write;
    const [text] = cells.get(toastAtom);
    if (text) told.add(text);
  };
  await Promise.all(writes.map(listen));
  if (told.size > 1 && isThere()) addUrgentToast([...told].join("\n"));
}
