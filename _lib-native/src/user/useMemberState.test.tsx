/*
 * Follows typed text through logins, logouts and closed forms, and checks who gets to see it
 * again. Each test moves two things separately: turns starts a new login, and comes delivers the
 * record that names who is there. Between the two the owner is unknown, so the form shows its
 * blank.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, renderHookAsync } from "@testing-library/react-native";
import type { ComponentProps, PropsWithChildren } from "react";

import { recordComes } from "../../../test/recordComes";
import { defaultQueryClient } from "../query/queryClient";
import { startTokenGeneration } from "../request/loginToken";
import { KeptOnPage, useMemberState } from "./useMemberState";

const comes = (id?: number) => act(async () => recordComes(id));

/** Somebody logs in or out; who is there is asked anew. */
const turns = () =>
  act(async () => {
    startTokenGeneration();
    await defaultQueryClient.invalidateQueries();
  });

/**
 * Shared by all tests; what keeps their forms apart is the page object each one is opened on.
 */
const text = new KeptOnPage("");

/**
 * The default is a new object per call, so two forms opened without a page never share a cell.
 */
async function openForm(page = {}) {
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={page as ComponentProps<typeof NavigationContext>["value"]}>
      {children}
    </NavigationContext>
  );
  const { result, unmountAsync } = await renderHookAsync(() => useMemberState(text), {
    wrapper,
  });
  return {
    shown: () => result.current[0],
    isUnknown: () => result.current[2],
    /** What it returns types later, as an upload does that has begun now. */
    begin: () => {
      // Takes change from the render of this moment, and with it the owner it is bound to; later
      // renders don't alter that.
      const [, change] = result.current;
      return (text: string) => act(async () => change(text));
    },
    type: (text: string) => act(async () => result.current[1](text)),
    close: unmountAsync,
  };
}

beforeEach(async () => {
  // A new login is needed per test because the first member noted under a login is never replaced.
  await turns();
  await comes(1);
});

test("a logout takes what was typed off the page at once, and nobody finds it again", async () => {
  const form = await openForm();
  await form.type("slip");
  await turns();
  expect([form.shown(), form.isUnknown()]).toEqual(["", true]);
  // The answer that nobody is logged in settles that member 1 is gone, and the cell is blanked for
  // a new owner. Their return under the next login therefore finds nothing.
  await comes();
  await turns();
  await comes(1);
  expect([form.shown(), form.isUnknown()]).toEqual(["", false]);
});

test("what one member has begun changes nothing that the next one types, and waits for who is back", async () => {
  const form = await openForm();
  await form.type("slip");
  const upload = form.begin();
  await turns();
  // The cell still belongs to member 1, so the upload is stored but not shown until the record
  // names them again.
  await upload("uploaded slip");
  expect(form.shown()).toBe("");
  await act(async () => recordComes(undefined, 500));
  await comes(1);
  expect(form.shown()).toBe("uploaded slip");

  await turns();
  await comes(2);
  // By now the cell has another owner than the one this upload is bound to, so the change is
  // dropped.
  await upload("late slip");
  expect(form.shown()).toBe("");
  await form.type("own");
  await upload("later slip");
  expect(form.shown()).toBe("own");
});

test("who types first and logs in then goes on, and only they", async () => {
  await turns();
  await comes();
  const form = await openForm();
  await form.type("question");
  await turns();
  expect([form.shown(), form.isUnknown()]).toEqual(["", true]);
  // Text typed by a guest goes to the first member to log in afterwards. With the guest's login as
  // 7 and member 2 under 8, member 1 under 9 changes nothing: 8 is still the lowest login above 7.
  await comes(2);
  expect(form.shown()).toBe("question");
  await turns();
  await comes(1);
  expect(form.shown()).toBe("");
});

test("a form that goes for a while finds it again on its own page alone", async () => {
  const page = {};
  const form = await openForm(page);
  await form.type("review");
  await form.close();
  expect((await openForm()).shown()).toBe("");
  const again = await openForm(page);
  expect(again.shown()).toBe("review");
  // It is saved while the form is away.
  await again.close();
  // The closed form's change still writes to the cell, which the page keeps.
  await again.type("");
  expect((await openForm(page)).shown()).toBe("");
  await again.type("review");
  // No form is open to notice the new member; the next one to open finds a foreign owner and
  // blanks the cell.
  await comes(2);
  expect((await openForm(page)).shown()).toBe("");
});
