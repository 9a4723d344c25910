/*
 * Drives useWrite through presses whose answers the tests give by hand, and checks what is sent,
 * said and read anew. A press adds an entry to `answers`, so its length counts the requests, and
 * the tests settle an entry by its place. The member changes through `comes`, the login through
 * `startTokenGeneration`, and the order of these two against the answer is what many tests turn
 * on. The mutation cache and the toasts are shared by all tests, hence the setup before each and
 * the answers given after it.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHookAsync, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";

import { recordComes } from "../../../test/recordComes";
import { cells } from "../cells/cells";
import { defaultQueryClient } from "../query/queryClient";
import { RequestFailure, type ApiEnvelope } from "../request/createHttpClient";
import { startTokenGeneration } from "../request/loginToken";
import { toastAtom } from "../toast/toast";
import { afterWrites, useWrite } from "./useWrite";

const comes = (id: number) => act(async () => recordComes(id));

/**
 * The hook puts its mutations into this very client, while useIsMutating looks in the one from the
 * context: with another client here, `sending` would stay false.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);

/** Answers of the server, in the order of the requests. */
let answers: { give: (reply: ApiEnvelope) => void; lose: (failure: unknown) => void }[];
let write: Record<"changes" | "spent" | "done" | "next", jest.Mock> & {
  refused?: jest.Mock;
  records: { title: () => string; forget: jest.Mock };
};

/**
 * The same `about` on two pages stands for the same write, another one for a write of its own. The
 * inner function runs at the press, so a test may still change `write` after the page has opened.
 */
const openPage = async (about = "transfer 0811111111 2000") => {
  const { result, unmountAsync } = await renderHookAsync(
    () =>
      useWrite(about, () => ({
        ...write,
        send: () => new Promise<ApiEnvelope>((give, lose) => answers.push({ give, lose })),
      })),
    { wrapper },
  );
  // The promise of the press is dropped on purpose: it settles only with the write, and waiting
  // for it here would block the test before it could give the answer.
  const press = () => act(async () => void result.current[0]());
  return { press, isSending: () => result.current[1], leave: unmountAsync };
};

const answer = (place: number, how: (one: (typeof answers)[number]) => void) =>
  act(async () => how(answers[place]!));

beforeEach(async () => {
  answers = [];
  write = {
    changes: jest.fn().mockResolvedValue(undefined),
    spent: jest.fn(),
    done: jest.fn(() => "โอนแล้ว"),
    next: jest.fn(),
    records: { title: () => "บันทึกเหรียญ", forget: jest.fn() },
  };
  cells.set(toastAtom, []);
  await comes(1);
});

// A write that waits for its answer keeps the test run open for a minute.
afterEach(() => act(async () => answers.forEach(({ give }) => give({ code: 0, payload: null }))));

test("a write outlives its page, and is sent once; the next page hears of it", async () => {
  const first = await openPage();
  await first.press();
  await first.press();
  await first.leave();
  const second = await openPage();
  expect(second.isSending()).toBe(true);
  await second.press();
  expect(answers).toHaveLength(1);

  // Only the amount differs, yet that makes another key, so this press is not held back by the
  // first.
  const other = await openPage("transfer 0811111111 500");
  expect(other.isSending()).toBe(false);
  await other.press();
  expect(answers).toHaveLength(2);

  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  await waitFor(() => expect(second.isSending()).toBe(false));
  expect(write.spent).toHaveBeenCalledTimes(1);
  // The page that pressed is gone, so the toast from `done` takes the place of `next`, although a
  // second page with the same write is open.
  expect(write.next).not.toHaveBeenCalled();
  expect(cells.get(toastAtom)).toEqual(["โอนแล้ว"]);

  await answer(1, ({ give }) => give({ code: 0, payload: null }));
  // This page is still open, and without a navigator around it counts as being in front, so `next`
  // runs.
  expect(write.next).toHaveBeenCalledTimes(1);
});

const post = { method: "POST", path: "/api/pay" };

// A reply with a code other than 0 is a refusal. Of the failures only a status from 400 to 499 is
// one: 413 / 100 gives 4, whereas 502 gives 5 and a missing status 0, so both of these count as
// lost.
test.each<[string, unknown, string, { became: string; forgets: number }]>([
  [
    "the server's words",
    { code: 7, message: "เหรียญไม่พอ" },
    "เหรียญไม่พอ",
    { became: "refused", forgets: 0 },
  ],
  [
    "where to look first",
    new RequestFailure("", post),
    "“บันทึกเหรียญ” ก่อน",
    { became: "lost", forgets: 1 },
  ],
  [
    "where to look first",
    new RequestFailure("", { ...post, status: 502 }),
    "“บันทึกเหรียญ” ก่อน",
    { became: "lost", forgets: 1 },
  ],
  [
    "nothing more than the request layer",
    new RequestFailure("", { ...post, status: 413 }),
    "",
    { became: "refused", forgets: 0 },
  ],
])("told is %s, and the choice stays", async (_, outcome, text, { became, forgets }) => {
  const page = await openPage();
  await page.press();
  await answer(0, ({ give, lose }) =>
    outcome instanceof Error ? lose(outcome) : give(outcome as ApiEnvelope),
  );
  expect(cells.get(toastAtom)).toEqual(text ? [expect.stringContaining(text)] : []);
  expect(write.records.forget).toHaveBeenCalledTimes(forgets);
  // The first argument is true only for a refusal; a loss passes false, since the write may have
  // arrived.
  expect(write.changes.mock.calls).toEqual([[became === "refused", became]]);
  expect(write.spent).not.toHaveBeenCalled();
  // The second half of a double tap may come after a loss that was quicker.
  if (forgets) await page.press();
  expect(answers).toHaveLength(1);
  // A lost write holds back the same press for 500 ms from its start; a second later the age is
  // past that, and the press sends.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 1000);
  await page.press();
  clock.mockRestore();
  expect(answers).toHaveLength(2);
  // What the first try has brought is none of the second one's.
  expect(cells.get(toastAtom)).toEqual([]);
});

test("the next member neither waits for it nor hears of it", async () => {
  const page = await openPage();
  await page.press();
  // With member 2 there, the pending write no longer matches as their own, so the page is free
  // before any answer has come.
  await comes(2);
  await waitFor(() => expect(page.isSending()).toBe(false));
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  expect(cells.get(toastAtom)).toEqual([]);
  // The answer to the first member's write still arrives, but the owner is checked before anything
  // follows it.
  for (const follows of [write.changes, write.spent, write.next]) {
    expect(follows).not.toHaveBeenCalled();
  }
});

test("a write begun before the record is there is the first member's under the same login", async () => {
  // Clearing the client takes away the member's record, so the press has only the login to go by
  // until a record comes.
  defaultQueryClient.clear();
  startTokenGeneration();
  const page = await openPage();
  await page.press();
  const after = jest.fn();
  await comes(1);
  await waitFor(() => expect(page.isSending()).toBe(true));
  await page.press();
  expect(answers).toHaveLength(1);
  // It has to be asked while the write is pending: it watches just what is under way at that
  // moment, and returns nothing if there is none.
  afterWrites(after);
  // They log out and in again.
  startTokenGeneration();
  await comes(1);
  await waitFor(() => expect(page.isSending()).toBe(true));
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  expect(write.next).toHaveBeenCalledTimes(1);
  expect(after).toHaveBeenCalledTimes(1);
});

test("a write begun before the record is there is nobody's under another login", async () => {
  defaultQueryClient.clear();
  startTokenGeneration();
  const page = await openPage();
  await page.press();
  // The login changes before any record has tied the write to a member, so the record that comes
  // then cannot claim it.
  startTokenGeneration();
  await comes(1);
  await waitFor(() => expect(page.isSending()).toBe(false));
  expect(afterWrites(jest.fn())).toBeUndefined();
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  expect(cells.get(toastAtom)).toEqual([]);
  expect(write.changes).not.toHaveBeenCalled();
});

test("who has logged in meanwhile hears of a write once the record names the same member", async () => {
  const page = await openPage();
  await page.press();
  startTokenGeneration();
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  // The reply is there, but the write waits to learn who has logged in before it goes on.
  expect(write.next).not.toHaveBeenCalled();
  await comes(1);
  await waitFor(() => expect(write.next).toHaveBeenCalledTimes(1));
});

test("a write stays under way until it is known who is there, a minute at most", async () => {
  jest.useFakeTimers();
  const page = await openPage();
  await page.press();
  startTokenGeneration();
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  await act(() => jest.advanceTimersByTimeAsync(59_000));
  await page.press();
  // At 59 s the owner is still unknown: the mutation is pending although its reply has come, and
  // the second press is dropped.
  expect([answers.length, page.isSending()]).toEqual([1, true]);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(page.isSending()).toBe(false);
  // At 61 s the wait has ended without a member, and the write is told as lost, even though the
  // server had answered with code 0.
  expect(cells.get(toastAtom)).toEqual([expect.stringContaining("“บันทึกเหรียญ” ก่อน")]);
  expect(write.records.forget).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test("a refusal is followed for 10 s at most, and another write's words stay", async () => {
  jest.useFakeTimers();
  const page = await openPage();
  // This step never ends, so only the time limit can free the page: still sending after 9 s, free
  // after 11 s.
  write.refused = jest.fn(() => new Promise(() => undefined));
  await page.press();
  await answer(0, ({ give }) => give({ code: 7, payload: null }));
  await act(() => jest.advanceTimersByTimeAsync(9000));
  expect(page.isSending()).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(page.isSending()).toBe(false);
  jest.useRealTimers();

  delete write.refused;
  const other = await openPage("card");
  await other.press();
  await answer(1, ({ give }) => give({ code: 7, message: "ไม่มีบัตร", payload: null }));
  // A press takes away only toasts known by its own `about` or form, so the words about the card
  // stay until the card's page presses again.
  await page.press();
  expect(cells.get(toastAtom)).toEqual(["ไม่มีบัตร"]);
  await other.press();
  expect(cells.get(toastAtom)).toEqual([]);
});

test("after a minute the next press is free, and a late answer is still read", async () => {
  jest.useFakeTimers();
  const page = await openPage();
  await page.press();
  // Just past the patience of 60000 ms, so the write has already ended as lost when the answer
  // comes.
  await act(() => jest.advanceTimersByTimeAsync(60_100));
  expect(page.isSending()).toBe(false);
  await answer(0, ({ give }) => give({ code: 0, payload: null }));
  // The late reply only has the data read anew, this time as done; the run itself is over, so
  // `next` stays uncalled.
  expect(write.changes.mock.calls).toEqual([
    [false, "lost"],
    [false, "done"],
  ]);
  expect(write.next).not.toHaveBeenCalled();
  jest.useRealTimers();
});
