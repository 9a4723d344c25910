/*
 * Follows links to the credit and to films for people who may lack the tab in question. A link
 * either starts the app, through startBy, or is followed in the running app. Where a login comes
 * in between, the root stack is checked along with the open route, since a login page left behind
 * would still be there to go back to.
 */
import { act, renderAsync, screen, waitFor } from "@testing-library/react-native";
import { launchLink, navigate, navigatePath, navigationRef, useJumpTo } from "lib-native";
import { Linking } from "react-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { fill, press } from "../../test/form";
import { answerNext, logIn, say } from "../../test/world";
import { AppCommon } from "./AppCommon";

const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

/**
 * The link that started the app can be asked for in two ways, and both must give the same answer.
 * With null the app was started without one.
 */
function launchBy(url: string | null): void {
  jest.mocked(Linking.getInitialURL).mockResolvedValue(url);
  jest.mocked(launchLink).mockResolvedValue(url);
}

async function startBy(link: string): Promise<void> {
  launchBy(`lumora://${link}`);
  await renderAsync(<AppCommon />);
  // Routes can be read and followed only once the container is ready.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
}

afterEach(() => launchBy(null));

// The last column is where the login ends: the second member reaches the credit, the first stays
// on the home tab.
test.each([
  ["0811111111", "lumora1", "Home"],
  ["0822222222", "lumora2", "Lumora"],
])("a guest whom a link leads to the credit logs in once: %s", async (mobile, password, page) => {
  await startBy("pages/lumora/lumora?needLogin=true");
  // The login lies on top of the tabs, and must be gone from the stack once it has succeeded.
  await waitFor(() => expect(routes()).toEqual(["Root", "Login"]));
  await fill({ กรุณาใส่เบอร์โทรศัพท์: mobile, กรุณาใส่รหัสผ่าน: password });
  await press("เข้าสู่ระบบ");
  await waitFor(() => expect(openRoute()?.name).toBe(page));
  if (page === "Lumora") await screen.findByText("21,450");
  expect(routes()).toEqual(["Root"]);
});

// The second column is the page that is open when the login runs out. In the second case the link
// then leads to the page already shown.
test.each([
  ["from elsewhere", "pages/home/home"],
  ["while looking at it", "pages/lumora/lumora?needLogin=true"],
])("whose login has run out comes back to the credit, too: %s", async (_, place) => {
  await logIn("0851400010", "lumora");
  await drawApp();
  await act(async () => navigatePath(place));
  // Makes sure that the credit was really there before the login ends, as the same text is looked
  // for again afterwards.
  if (place.includes("lumora")) await screen.findByText("วงเงินทั้งหมด(฿)");
  // Nothing is pressed in the app to end the login; the next link meets one that no longer holds.
  await say("sign-out 0851400010");
  await act(async () => navigatePath("pages/lumora/lumora?needLogin=true"));
  await waitFor(() => expect(routes()).toEqual(["Root", "Login"]));
  await fill({ กรุณาใส่เบอร์โทรศัพท์: "0851400010", กรุณาใส่รหัสผ่าน: "lumora" });
  await press("เข้าสู่ระบบ");
  await screen.findByText("วงเงินทั้งหมด(฿)");
  expect(openRoute()?.name).toBe("Lumora");
  expect(routes()).toEqual(["Root"]);
});

test("a film's link opens its own page for who has no tab for films", async () => {
  await logIn("0822222222", "lumora2");
  await startBy("shorts/index?id=1&episode=2");
  // The values come out of the link's query, so they are strings and not numbers.
  const film = { name: "WebSeriesPlayer", params: { id: "1", episode: "2" } };
  await waitFor(() => expect(openRoute()).toMatchObject(film));
  expect(routes()).toEqual(["Root", "WebSeriesPlayer"]);

  // Called outside a component, which works only while it uses none of React's own hooks.
  const jumpTo = useJumpTo();
  // The visit to the theater comes first, so that the film found afterwards was opened by this
  // link and is not the one from before.
  for (const follow of [navigatePath, jumpTo]) {
    await act(async () => follow("shorts/index"));
    await waitFor(() => expect(openRoute()?.name).toBe("WebSeriesTheater"));
    await act(async () => follow("shorts/index?id=1&episode=2"));
    await waitFor(() => expect(openRoute()).toMatchObject(film));
  }
});

test("a coupon for a series leads to all series", async () => {
  // One coupon on the only page, so there is one button to press and no further page to load.
  const content = [{ id: 1 }];
  const reply = { code: 0, payload: { content, page: { number: 0, totalPages: 1 } } };
  await answerNext({ request: "GET /api/v2/member/web_series_coupon/page", reply });
  await logIn("0822222222", "lumora2");
  await drawApp();
  await act(async () => navigate("WebSeriesCoupon"));
  await press("แลก");
  await waitFor(() => expect(openRoute()?.name).toBe("WebSeriesTheater"));
});
