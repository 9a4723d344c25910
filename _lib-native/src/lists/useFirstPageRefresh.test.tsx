/*
 * Runs the hook against the shared query client, with loads that the tests answer by hand. That
 * lets a change of member or a second refresh fall between a request and its answer, and the cache
 * then shows whether the page was kept.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";

import { recordComes } from "../../../test/recordComes";
import { defaultQueryClient } from "../query/queryClient";
import { useFirstPageRefresh } from "./useFirstPageRefresh";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);

test.each([
  ["stays with its member", 1, { pages: ["first"], pageParams: [0] }],
  ["is not for the next member", 2, undefined],
])("a page that arrives late %s", async (_, later, expected) => {
  // The client is shared by all cases, so a page left by an earlier one would be found here.
  defaultQueryClient.clear();
  recordComes(1);
  let answer = (_page: string) => {};
  const load = () => new Promise<string>((resolve) => (answer = resolve));
  const { result } = renderHook(() => useFirstPageRefresh("kept", load), { wrapper });
  await act(async () => void result.current.refresh());
  // Record 1 again is the same member; record 2 is another, and the late page is dropped, leaving
  // the cache undefined.
  await act(async () => void recordComes(later));
  await act(async () => answer("first"));
  expect(defaultQueryClient.getQueryData(["kept"])).toEqual(expected);
  expect(result.current.refreshing).toBe(false);
});

test("of two refreshes, the later one's page stays", async () => {
  defaultQueryClient.clear();
  const answers: ((page: string) => void)[] = [];
  const load = () => new Promise<string>((resolve) => answers.push(resolve));
  const { result } = renderHook(() => useFirstPageRefresh("kept", load), { wrapper });
  await act(async () => void result.current.refresh());
  await act(async () => void result.current.refresh());
  // The second request is answered first. The first then finds its turn 1 behind the newest, 2,
  // and writes nothing.
  await act(async () => answers[1]!("without what was deleted"));
  await act(async () => answers[0]!("with it"));
  expect(defaultQueryClient.getQueryData(["kept"])).toMatchObject({
    pages: ["without what was deleted"],
  });
  expect(result.current.refreshing).toBe(false);
});
