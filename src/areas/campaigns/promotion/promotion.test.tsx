/*
 * Runs the whole app against a test server and checks which of two pop-ups a member meets: the
 * request for a review or the word about bonuses. Both hang on dates in keyValueStore, so the
 * tests read and remove these keys directly to set up a case or to prove that a pop-up did or did
 * not count. Time is quickened after the app is drawn, because a pop-up waits for seconds of
 * unbroken stay.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { keyValueStore, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, logIn } from "../../../../test/world";
import { today } from "../onceADay";

const incentive = /ชวนเพื่อนลงทะเบียน รับโบนัส/;
const shown = (name: string | RegExp) => screen.queryAllByRole("button", { name }).length > 0;
const openTab = (tab: "Mine" | "Category" | "Home") =>
  act(async () => navigate("Root", { screen: tab }));
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole("button", { name })));

afterEach(() => jest.useRealTimers());

test("on the member's own tab the request for a review comes first, then what could be earned", async () => {
  await logIn("0851500008", "lumora");
  await drawApp();
  // The message is there long before anybody knows whether a review may be asked for.
  await answerNext({ request: "GET /api/member/appstory/review_popup", delay: 500 });
  quickenTime();
  await openTab("Mine");
  await until(() => shown("รีวิว"));
  expect(screen.queryByText(incentive)).toBeNull();
  expect(await keyValueStore.getItem("app_story_evaluate_7day")).toBe(today());
  // Still empty, because decide returns before stay.start while a review is due and asked for; a
  // date here would put the incentive off for days.
  expect(await keyValueStore.getItem("app_promotion_incentive_7day")).toBeNull();
  await press("ปิด");

  // Coming back, the review has been asked for lately.
  await openTab("Home");
  await openTab("Mine");
  await until(() => screen.queryByText(incentive));
  expect(await keyValueStore.getItem("app_promotion_incentive_7day")).toBe(today());
  await press("ไปสร้างรายได้เลย");
  expect(openRoute()?.name).toBe("CashcollectionPage");
});

test("whoever went to the chat is not asked again, and hears of bonuses on the other tabs only", async () => {
  // With today under either key isDue is false and that pop-up would stay away, so both are
  // cleared first.
  for (const key of ["app_story_evaluate_7day", "app_promotion_incentive_7day"]) {
    await keyValueStore.removeItem(key);
  }
  await logIn("0851500008", "lumora");
  await drawApp();
  quickenTime();
  await openTab("Mine");
  await until(() => shown("แชท"));
  await press("แชท");
  expect(openRoute()?.name).toBe("ChatList");
  await until(async () => !!(await keyValueStore.getItem("app_story_evaluate")));

  // Makes a review due again by date, so that only the lasting mark, which reviewState reads
  // first, can hold the request back.
  await keyValueStore.removeItem("app_story_evaluate_7day");
  await openTab("Mine");
  let looks = 0;
  // Some twenty seconds.
  await until(() => ++looks > 700);
  expect(shown("แชท") || screen.queryByText(incentive)).toBeFalsy();
  await openTab("Category");
  await until(() => screen.queryByText(incentive));
});
