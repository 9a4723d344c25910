/*
 * Checks how a query key becomes an address and a page its next number, and then how the shared
 * query client treats writes begun offline and reads that stay open. The later tests push each
 * read's resolver into `answers`, so the test itself decides which read is answered, and in what
 * order. As they all work on one client, each takes a query key of its own.
 */
import { MutationObserver, onlineManager, QueryObserver } from "@tanstack/react-query";

import { getNextPageNumber } from "./paging";
import { defaultQueryClient, formatUrl } from "./queryClient";

// `../logout` stays one encoded segment, while a bare `..` becomes empty just as null does. With a
// single value behind the template, `{1}` has nothing to take and stays as written.
test.each<[string, unknown[]]>([
  ["/api/a", ["/api/a"]],
  ["/api/a/7", ["/api/a/{0}", "7"]],
  ["/api/a/7/{1}", ["/api/a/{0}/{1}", 7]],
  ["/api/a/", ["/api/a/{0}", null]],
  ["/api/a/..%2Flogout", ["/api/a/{0}", "../logout"]],
  ["/api/a/", ["/api/a/{0}", ".."]],
  ["/api/a?code=x%20y&id=1&id=2", ["/api/a", { code: "x y", id: [1, 2], none: null }]],
  ["/api/a?b=1&c=2", ["/api/a?b=1", { c: 2 }]],
  ["/api/a", ["/api/a", {}]],
])("%s is what a key names", (url, queryKey) => {
  expect(formatUrl({ queryKey })).toBe(url);
});

// Page numbers count from zero: behind page 0 of 3 comes 1, while page 2 of 3 is already the last.
test.each([
  [{ number: "0", totalPages: "3" }, 1],
  [{ number: 2, totalPages: 3 }, undefined],
  [{ number: 0, totalPages: 0 }, undefined],
  [{ number: "x", totalPages: 3 }, undefined],
  [undefined, undefined],
])("behind the page %p comes %p", (page, next) => {
  expect(getNextPageNumber({ code: 0, payload: { page } })).toBe(next);
});

test("a payment begun offline fails at once, and is not sent once the line is back", async () => {
  const pay = jest.fn().mockRejectedValue(new Error("offline"));
  onlineManager.setOnline(false);
  const payment = new MutationObserver(defaultQueryClient, { mutationFn: pay });
  await expect(payment.mutate(undefined)).rejects.toThrow("offline");
  // The online state is shared by the whole module; left offline, the reads of the tests below
  // would be paused.
  onlineManager.setOnline(true);
  await defaultQueryClient.resumePausedMutations();
  expect(pay).toHaveBeenCalledTimes(1);
});

test("what changes while a page loads for the first time is on it", async () => {
  const answers: ((state: string) => void)[] = [];
  const queryKey = ["packet"];
  const page = new QueryObserver(defaultQueryClient, {
    queryKey,
    queryFn: () => new Promise<string>((resolve) => answers.push(resolve)),
  });
  const leave = page.subscribe(() => {});
  const refreshed = defaultQueryClient.invalidateQueries({ queryKey });
  // Subscribing began the first read; the invalidation gave it up, as it had no data yet, and
  // began the second.
  expect(answers).toHaveLength(2);
  answers[1]!("returned");
  await refreshed;
  // The older answer comes last on purpose, when it could overwrite the newer one.
  answers[0]!("sent");
  await Promise.resolve();
  expect(page.getCurrentResult().data).toBe("returned");
  leave();
});

test("whoever asks for what has had no answer for long begins anew, and all get the new one", async () => {
  const answers: ((state: string) => void)[] = [];
  const question = {
    queryKey: ["bill"],
    queryFn: () => new Promise<string>((resolve) => answers.push(resolve)),
  };
  const open = () => new QueryObserver(defaultQueryClient, question).subscribe(() => {});
  const clock = jest.spyOn(Date, "now").mockReturnValue(0);
  const first = defaultQueryClient.fetchQuery(question);
  clock.mockReturnValue(20_000);
  const leave = [open()];
  expect(answers).toHaveLength(1);
  // The limit itself counts: 30,000 ms since the first read began is enough for a new one, whereas
  // at 20,000 the observer joined the old one.
  clock.mockReturnValue(30_000);
  leave.push(open());
  expect(answers).toHaveLength(2);
  answers[1]!("due");
  await expect(first).resolves.toBe("due");
  leave.forEach((close) => close());
});
