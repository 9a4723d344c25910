import { StackActions } from "@react-navigation/native";
import { act, screen } from "@testing-library/react-native";
import { defaultQueryClient, navigatePath, navigationRef } from "lib-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { logIn } from "../../test/world";
import type { LinkScreens } from "../../_lib-native/src/navigation/linkTable";
import { mainLinkTable } from "../../_lib-native/src/navigation/mainLinkTable";
import { crashReporter } from "../../_lib-native/src/platform/crashReporter";

/** Old names without a screen, and a tab that this member lacks. */
const gone = ["ChatTemplate", "ReceiveCoupon", "NotFound", "WebSeries"];

const pathsOf = (screens: LinkScreens): string[] =>
  Object.entries(screens).flatMap(([route, entry]) => {
    if (gone.includes(route)) return [];
    return typeof entry === "string" ? [entry] : pathsOf(entry.screens);
  });

// Whatever a screen reads, a link has it wrong.
const odd = [
  ...["id", "ids", "withIds", "billId", "itemId", "skuId", "sn", "orderSn", "orderId", "walletId"],
  ...[
    "bankCardId",
    "bankNo",
    "messageGroupId",
    "productCategoryId",
    "month",
    "episode",
    "quantity",
  ],
  ...["userPoint", "transferFee", "pointsAmount", "derateAmount", "needRepaymentAmount", "statu"],
  ...["channel", "couponType", "cardType", "pageType", "option", "business", "parameterId"],
  ...["recordId", "friendUserId", "userId", "position", "expirationDate", "keyword", "startPrice"],
]
  .map((name) => `${name}=constructor`)
  .join("&");

const nonsense = /undefined|NaN|null|Invalid Date|\[object|function |\{\w+\}/;

const textsIn = (tree: ReturnType<typeof screen.toJSON> | string): string[] => {
  if (typeof tree === "string") return [tree];
  if (Array.isArray(tree)) return tree.flatMap(textsIn);
  return (tree?.children ?? []).flatMap((child) => textsIn(child as never));
};

const settle = () =>
  act(async () => {
    const until = Date.now() + 2000;
    do await new Promise((resolve) => setTimeout(resolve, 40));
    while (defaultQueryClient.isFetching() > 0 && Date.now() < until);
  });

test.each([
  ["a guest", undefined, ""],
  ["a member", "0822222222", ""],
  ["a member whose link is all wrong", "0822222222", `?${odd}`],
])("every path opens its screen for %s", async (_who, mobile, query) => {
  if (mobile) await logIn(mobile, "lumora2");
  await drawApp();
  const crash = jest.spyOn(crashReporter, "report").mockImplementation(() => undefined);
  const faults: string[] = [];

  for (const path of pathsOf(mainLinkTable.screens)) {
    await act(async () => navigatePath(path.replace(":qrId", "constructor") + query));
    await settle();
    if (openRoute()?.name === "NotFound") faults.push(`${path}: no screen`);
    for (const [error] of crash.mock.calls) faults.push(`${path}: ${String(error)}`);
    crash.mockClear();
    for (const text of textsIn(screen.toJSON())) {
      if (nonsense.test(text)) faults.push(`${path}: ${text.slice(0, 80)}`);
    }
    const { index = 0 } = navigationRef.getRootState() ?? {};
    if (index > 0) await act(async () => navigationRef.dispatch(StackActions.popToTop()));
  }
  expect(faults).toEqual([]);
});
