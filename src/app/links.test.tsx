/*
 * Opens the paths of the main link table one after the other and notes what goes wrong: no screen,
 * a reported crash, or a text that shows a raw value. The same round is made for a guest, a
 * member, a member with wrong values in the link, and a member whose lists contain null. Faults
 * are gathered and compared once at the end, so a failure names all the paths concerned and not
 * just the first.
 */
import { getStateFromPath } from "@react-navigation/native";
import { act, screen } from "@testing-library/react-native";
import { defaultQueryClient, isRecord, navigationRef } from "lib-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { answerNext, logIn } from "../../test/world";
import type { LinkScreens } from "../../_lib-native/src/navigation/linkTable";
import { mainLinkTable } from "../../_lib-native/src/navigation/mainLinkTable";
import { crashReporter } from "../../_lib-native/src/platform/crashReporter";

/** Old names that have no screen any more, and the page for those. */
const gone = ["ChatTemplate", "ReceiveCoupon", "NotFound"];

const table = mainLinkTable as unknown as Parameters<typeof getStateFromPath>[1];

/**
 * A string is a path, anything else a navigator whose screens are gone through in turn: { A: "a",
 * B: { screens: { C: "c" } } } gives ["a", "c"]. Leaving out a navigator's name leaves out
 * everything beneath it.
 */
const pathsOf = (screens: LinkScreens, without: string[]): string[] =>
  Object.entries(screens).flatMap(([route, entry]) => {
    if (without.includes(route)) return [];
    return typeof entry === "string" ? [entry] : pathsOf(entry.screens, without);
  });

/**
 * Each name gets the value constructor, so "id ids" turns into "id=constructor&ids=constructor".
 * Plain objects inherit a property of that name, so a careless lookup by it finds a function where
 * undefined would be expected.
 */
const params =
  "id ids withIds billId itemId skuId sn orderSn orderId walletId bankCardId bankNo month statu " +
  "messageGroupId productCategoryId episode quantity userPoint transferFee pointsAmount option " +
  "derateAmount needRepaymentAmount channel couponType cardType pageType business parameterId " +
  "recordId friendUserId userId position expirationDate keyword startPrice";

/** Whatever a screen reads, this link has it wrong. */
const odd = params.replace(/\w+/g, "$&=constructor").replaceAll(" ", "&");

/**
 * The last part matches a placeholder that was never filled in, such as {count}.
 */
const nonsense = /undefined|NaN|null|Invalid Date|\[object|function |\{\w+\}/;

/**
 * The drawn tree is a string, a list, an element or null; null and elements without children give
 * no texts.
 */
const textsIn = (tree: ReturnType<typeof screen.toJSON> | string): string[] => {
  if (typeof tree === "string") return [tree];
  if (Array.isArray(tree)) return tree.flatMap(textsIn);
  return (tree?.children ?? []).flatMap((child) => textsIn(child as never));
};

/**
 * Waits at least one turn of 40 ms, so that a new screen can begin its requests, and at most about
 * two seconds, so that one which keeps fetching cannot stall the round.
 */
const settle = () =>
  act(async () => {
    const until = Date.now() + 2000;
    do await new Promise((resolve) => setTimeout(resolve, 40));
    while (defaultQueryClient.isFetching() > 0 && Date.now() < until);
  });

/** Puts a record that is none before the others, wherever a reply lists some. */
function withHoles(reply: unknown): unknown {
  // [{ id: 1 }] becomes [null, { id: 1 }], while [1, 2] stays as it is. The parts are gone through
  // as well, so lists inside records get their holes too.
  if (Array.isArray(reply))
    return [...(reply.some(isRecord) ? [null] : []), ...reply.map(withHoles)];
  if (!isRecord(reply)) return reply;
  return Object.fromEntries(Object.entries(reply).map(([name, part]) => [name, withHoles(part)]));
}

async function loseRecords() {
  // Taken before the spy is set; looked up inside the mock, fetch would be the mock itself and
  // call itself without end.
  const { fetch } = globalThis;
  jest.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    const reply = await fetch(...request);
    if (!reply.headers.get("content-type")?.includes("json")) return reply;
    // The old reply as second argument carries its status and headers over to the new body.
    return new Response(JSON.stringify(withHoles(await reply.json())), reply);
  });
  // The seeds have nothing for these pages.
  const years = { 2569: [{ month: "ธันวาคม" }] };
  for (const [path, payload] of [
    ["bill/billsHistory", years],
    ["bill/repaymentsHistory", years],
    ["comment/toComment", { id: 1, orderItemsVo: [{ id: 1 }] }],
  ]) {
    await answerNext({
      request: `GET /api/${String(path)}`,
      reply: { code: 0, payload },
      always: true,
    });
  }
}

const known = "id=1&itemId=1&skuId=1&orderId=1&productCategoryId=1&couponType=IMMEDIATELY";

// The columns are the name, the mobile number if somebody logs in, the query added to each path,
// the tabs left out for that person, and whether lists get holes.
test.each([
  ["a guest", undefined, "", ["Lumora", "WebSeries"], false],
  ["a member", "0822222222", "", ["WebSeries"], false],
  ["a member whose link is all wrong", "0822222222", `?${odd}`, ["WebSeries"], false],
  ["a member whose lists have holes", "0822222222", `?${known}`, ["WebSeries"], true],
])("every path opens its screen for %s", async (_who, mobile, query, missingTabs, holes) => {
  // Comes before the login and the first draw, so that their replies have holes as well.
  if (holes) await loseRecords();
  if (mobile) await logIn(mobile, "lumora2");
  await drawApp();
  const crash = jest.spyOn(crashReporter, "report").mockImplementation(() => undefined);
  const faults: string[] = [];

  for (const path of pathsOf(mainLinkTable.screens, [...gone, ...missingTabs])) {
    const state = getStateFromPath(path.replace(":qrId", "constructor") + query, table)!;
    // Without the tabs beneath it each screen is drawn in a moment.
    await act(async () => navigationRef.resetRoot({ routes: state.routes.slice(-1) }));
    await settle();
    if (openRoute()?.name === "NotFound") faults.push(`${path}: no screen`);
    for (const [error] of crash.mock.calls) faults.push(`${path}: ${String(error)}`);
    // Cleared after each path, or a crash would be noted again for all that follow.
    crash.mockClear();
    for (const text of textsIn(screen.toJSON())) {
      if (nonsense.test(text)) faults.push(`${path}: ${text.slice(0, 80)}`);
    }
  }
  expect(faults).toEqual([]);
});
