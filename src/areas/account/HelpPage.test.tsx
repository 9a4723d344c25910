/*
 * Opens help articles through navigation and checks the requests, the header title and the way
 * back. The second test lets the article fail and waits for the offer to try again.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { goBack, navigate, navigationRef } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { quickenTime, until } from "../../../test/quickTime";
import { answerNext, sentRequests } from "../../../test/world";

/**
 * Other requests of the app are left out, so the lists below hold article requests alone, in the
 * order they were sent.
 */
const asked = async () =>
  (await sentRequests())
    .map(({ path }) => path)
    .filter((path) => path.startsWith("/api/public/helpCenter"));

const title = () => (navigationRef.getCurrentOptions() as { title?: string })?.title;

test("articles are pages of their own; a link without an id asks for nothing", async () => {
  await drawApp();
  await act(async () => navigate("Help", {}));
  await waitFor(() => expect(openRoute()?.name).toBe("Help"));
  expect(await asked()).toEqual([]);

  // An id from a link must stay one segment of the path: `../14?x` is sent as `..%2F14%3Fx`, so it
  // neither climbs to another path nor starts a query.
  await act(async () => navigate("Help", { id: "../14?x" }));
  await screen.findByText("ไม่พบบทความ");
  await act(async () => navigate("Help", { id: 14 }));
  await waitFor(() => expect(title()).toBe("ข้อตกลงการลงทะเบียนสมาชิก"));
  await act(async () => navigate("Help", { id: "51" }));
  await waitFor(() => expect(title()).toBe("นโยบายความเป็นส่วนตัว"));
  expect(await asked()).toEqual([
    "/api/public/helpCenter/..%2F14%3Fx",
    "/api/public/helpCenter/14",
    "/api/public/helpCenter/51",
  ]);
  // Article 14 lies under article 51 as a page of its own, still with the number it was opened
  // with.
  await act(async () => goBack());
  expect(openRoute()?.params).toEqual({ id: 14 });
});

test("an article that does not arrive can be asked for again", async () => {
  await answerNext({ request: "GET /api/public/helpCenter/14", status: 500, always: true });
  await drawApp();
  quickenTime();
  await act(async () => navigate("Help", { id: 14 }));
  await act(() => until(() => screen.queryByText("ลองอีกครั้ง")));
  jest.useRealTimers();
});
