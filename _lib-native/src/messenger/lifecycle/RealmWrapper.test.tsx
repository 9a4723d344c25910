/*
 * Renders the wrappers with a logged-in test member and checks when chats appear, vanish or offer
 * a retry. Chats need the engine's script first and an open database second, so one test loses the
 * script and another never finishes opening the file. Between them, a member logs out while an
 * unrelated screen stays mounted.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { QueryClientProvider } from "@tanstack/react-query";
import { useEffect, type ReactNode } from "react";
import { Text } from "react-native";

import { quickenTime, until } from "../../../../test/quickTime";
import { logIn } from "../../../../test/world";
import { ScreenBoundary } from "../../guards/ScreenBoundary";
import * as sqlite from "../../platform/sqlite";
import { updates } from "../../platform/updates";
import { defaultQueryClient } from "../../query/queryClient";
import { httpGet } from "../../request/httpClient";
import { flushCurrentUserLogin } from "../../user/currentUser";
import { getNabriId } from "../connection/mqttData";
import { DatabaseWrapper } from "./DatabaseWrapper";
import { RealmWrapper } from "./RealmWrapper";

/** So many times the engine's script still gets lost on its way. */
let mockLosses = 0;
// A factory that throws leaves no module behind, so the next import runs it again and counts one
// more loss down.
jest.mock("./engine", () => {
  if (mockLosses-- > 0) throw new Error("lost");
  return jest.requireActual<object>("./engine");
});

const draw = (pages: ReactNode) =>
  render(
    <QueryClientProvider client={defaultQueryClient}>
      <RealmWrapper>{pages}</RealmWrapper>
    </QueryClientProvider>,
  );
const chats = (
  <ScreenBoundary>
    <DatabaseWrapper>
      <Text>chats</Text>
    </DatabaseWrapper>
  </ScreenBoundary>
);
const leave = () =>
  act(async () => {
    await httpGet("/api/member/logout");
    await flushCurrentUserLogin();
  });

test("chats whose engine did not load can be asked for again", async () => {
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  // RealmWrapper's import and the one in DatabaseOpening both fail, 2 to 1 to 0, which brings up
  // the retry button; the import after the press gets the engine.
  mockLosses = 2;
  await logIn();
  draw(chats);
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByText("chats");
  await leave();
  await waitFor(() => expect(screen.queryByText("chats")).toBeNull());
});

test("the messenger follows the member, and the screens around it stay as they are", async () => {
  // The empty dependency list makes this count mounts, so one call at the end means that neither
  // boot nor logout remounted the screen.
  const mounted = jest.fn();
  function Screen() {
    useEffect(mounted, []);
    return <Text>screen</Text>;
  }
  await logIn();
  draw(
    <>
      <Screen />
      {chats}
    </>,
  );
  await screen.findByText("chats");
  await waitFor(() => expect(getNabriId()).toBeDefined());

  await leave();
  await waitFor(() => expect(screen.queryByText("chats")).toBeNull());
  expect(screen.getByText("screen")).toBeOnTheScreen();
  expect(mounted).toHaveBeenCalledTimes(1);
});

// Nothing that is asked of the engine afterwards comes to an end, so this comes last.
test("where no database opens, the whole app can be loaded anew", async () => {
  jest.spyOn(sqlite, "openSqliteFile").mockReturnValue(new Promise(() => undefined));
  await logIn();
  quickenTime();
  draw(chats);
  await until(() => screen.queryByText("ลองอีกครั้ง"));
  // Real time returns before the press, as installNow is called only after isWaiting has answered.
  jest.useRealTimers();
  fireEvent.press(screen.getByText("ลองอีกครั้ง"));
  await waitFor(() => expect(updates.installNow).toHaveBeenCalledTimes(1));
});
