/*
 * Plays a change of member while a request is still under way, and checks that neither the cached
 * data nor the late reply survives it.
 */
import { recordComes } from "../../../test/recordComes";
import { defaultQueryClient } from "../query/queryClient";
import { forgetFormerMember, onMemberLeft } from "./currentUser";

test.each([2, undefined])(
  "when member 1 gives way to %p, nothing of theirs stays or comes",
  async (next) => {
    recordComes(1);
    const stop = onMemberLeft(forgetFormerMember);
    defaultQueryClient.setQueryData(["currentUser"], { id: 1 });
    let reply: (cards: string[]) => void = () => undefined;
    const late = defaultQueryClient.fetchQuery({
      queryKey: ["cards"],
      queryFn: () => new Promise<string[]>((resolve) => (reply = resolve)),
    });

    // The same member's record coming again must not count as leaving, so the cache stays.
    recordComes(1);
    expect(defaultQueryClient.getQueryData(["currentUser"])).toEqual({ id: 1 });
    recordComes(next);
    // Member 1's reply arrives only after the reset; the fetch may reject by then, which is no
    // failure here.
    reply(["card of 1"]);
    await late.catch(() => undefined);
    expect(defaultQueryClient.getQueryData(["currentUser"])).toBeUndefined();
    expect(defaultQueryClient.getQueryData(["cards"])).toBeUndefined();
    stop();
  },
);
