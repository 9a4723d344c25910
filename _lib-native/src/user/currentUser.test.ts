import { defaultQueryClient } from "../query/queryClient";
import { forgetFormerMember, onMemberLeft } from "./currentUser";

const arrive = (id?: number) =>
  defaultQueryClient.setQueryData(["/api/public/getCurrentUser"], { code: 0, payload: { id } });

test.each([2, undefined])(
  "when member 1 gives way to %p, nothing of theirs stays or comes",
  async (next) => {
    arrive(1);
    const stop = onMemberLeft(forgetFormerMember);
    defaultQueryClient.setQueryData(["currentUser"], { id: 1 });
    let reply: (cards: string[]) => void = () => undefined;
    const late = defaultQueryClient.fetchQuery({
      queryKey: ["cards"],
      queryFn: () => new Promise<string[]>((resolve) => (reply = resolve)),
    });

    arrive(1);
    expect(defaultQueryClient.getQueryData(["currentUser"])).toEqual({ id: 1 });
    arrive(next);
    reply(["card of 1"]);
    await late.catch(() => undefined);
    expect(defaultQueryClient.getQueryData(["currentUser"])).toBeUndefined();
    expect(defaultQueryClient.getQueryData(["cards"])).toBeUndefined();
    stop();
  },
);
