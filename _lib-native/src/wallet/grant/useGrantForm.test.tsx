/*
 * Renders the form hook for one group chat and hands it a new member list between the steps, as
 * happens when people join or leave. Typed amounts have to outlast such a change, while the chosen
 * receiver of an exclusive packet is dropped once their id is gone from the list.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHookAsync, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";

import { logIn } from "../../../../test/world";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { defaultQueryClient } from "../../query/queryClient";
import { faultOf } from "./grantForm";
import { useGrantForm } from "./useGrantForm";

/**
 * Status "A" with type "G" makes the hook begin with a "RANDOM" form.
 */
const group = { id: "a1", type: "G", status: "A", rosterId: "9" } as Roster;
const membersOf = (...ids: string[]) => ids.map((memberId) => ({ memberId })) as GroupMembership[];
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);

test("whoever leaves the group takes nothing of a half-filled packet along but their own name", async () => {
  await logIn("0822222222", "lumora2");
  const { result, rerenderAsync } = await renderHookAsync(
    (members: GroupMembership[] | undefined) => useGrantForm(group, members),
    { wrapper, initialProps: undefined },
  );
  const form = () => result.current;
  // Going from no members to some begins the form anew, so this has to come before anything is
  // typed.
  await rerenderAsync(membersOf("1", "2", "3"));
  // Until the balance is read it counts as 0, and the 300 typed below would be cut to that.
  await waitFor(() => expect(form().isBalanceSettled).toBe(true));
  await act(async () => {
    form().typeInto("walletCount")("3");
    form().typeInto("randomTotal")("300");
  });
  await rerenderAsync(membersOf("1", "2"));
  expect(form().form).toMatchObject({ walletCount: 3, walletTotal: 300 });
  // Three packets are now more than the two members left.
  expect(faultOf(form().now().form, form().now().bounds)).toBe("8MvPT0");

  await act(async () => {
    form().choose("EXCLUSIVE");
    form().typeInto("exclusiveAmount")("50");
    form().change({ receiver: { rosterId: "2" } as Roster });
  });
  await rerenderAsync(membersOf("1", "2", "4"));
  expect(form().form.receiver?.rosterId).toBe("2");
  await rerenderAsync(membersOf("1", "4"));
  // Only the receiver goes; the 50 typed for them stays.
  expect(form().form).toMatchObject({ receiver: undefined, walletTotal: 50 });
});
