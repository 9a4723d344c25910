/*
 * Checks what the shop does while an answer of the server stays away. A test holds one request
 * back, quickens time until the app has reacted, and returns to real time before it waits for the
 * answer that follows.
 */
import { act, screen } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { press } from "../../../test/form";
import { quickenTime, until } from "../../../test/quickTime";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../test/world";

afterEach(async () => {
  // A test that fails halfway has not gone back to real time itself, so it is done here, before
  // the release that is waited for.
  jest.useRealTimers();
  await release();
});

const comes = (text: string) =>
  until(async () => {
    // An empty act lets React apply what timers and promises have set off since the last look.
    await act(async () => undefined);
    return screen.queryByText(text);
  });

test.each<[string, () => void, string]>([
  ["GET /api/public/categorys", () => navigate("Root", { screen: "Category" }), "มือถือ"],
  ["GET /api/public/product/detail/1002", () => navigate("ItemPage", { itemId: 1002 }), "฿"],
  ["GET /api/public/product/search", () => navigate("CateSubPage", {}), "฿"],
])("without an answer to %s, its page offers to ask again", async (request, open, brings) => {
  await drawApp();
  // The request has to be held before the page opens, since opening is what sends it.
  await answerNext({ request, held: true });
  quickenTime();
  await act(async () => open());
  await comes("ลองอีกครั้ง");
  jest.useRealTimers();
  await press("ลองอีกครั้ง");
  await screen.findAllByText(new RegExp(brings));
});

test("a press that waits for prices which do not come has them asked for anew", async () => {
  await logIn();
  await drawApp();
  await forgetRequests();
  const request = "GET /api/public/product/detail/instalment/1002";
  await answerNext({ request, held: true });
  quickenTime();
  await act(async () => navigate("ItemPage", { itemId: 1002 }));
  await press("เพิ่มใส่รถเข็น");
  await press("ตกลง");
  // One request comes from opening the page and stays held; the second is the one asked anew.
  await until(async () => {
    await act(async () => undefined);
    return (await sentRequests(request)).length === 2;
  });
  // The second answer has all the time it needs.
  jest.useRealTimers();
  await screen.findByText("เพิ่มเข้าตะกร้าสินค้าสำเร็จ");
});
