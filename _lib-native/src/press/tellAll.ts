import { addUrgentToast } from "../toast/toast";
import { stillMember } from "../user/owner";

/**
 * For writes that one press has sent together: the later toast would hide what has become of the other, so
 * in the end it says both.
 */
export async function tellAll(...writes: Promise<string | undefined>[]): Promise<void> {
  const isThere = stillMember();
  const told = new Set((await Promise.all(writes)).filter((text) => !!text));
  if (told.size > 1 && (await isThere())) addUrgentToast([...told].join("\n"));
}
