import { order, sentRequests, world } from "../../../test/world";
import { navigationRef } from "../navigation/navigationRef";
import { keyValueStore } from "../platform/keyValueStore";
import { toastAtom } from "../toast/toast";
import { cells } from "../cells/cells";
import { httpGet, httpPost } from "./httpClient";

const shownToast = () => cells.get(toastAtom)[0];

beforeEach(() => cells.set(toastAtom, []));

test("a login stores the token that the server sends, and the next request carries it", async () => {
  const reply = await httpPost("/api/member/login", {
    username: "0811111111",
    password: "lumora1",
  });
  expect(reply.code).toBe(0);
  const token = await keyValueStore.getItem("Authorization");
  expect(token).toMatch(/^Bearer /);

  await httpGet("/api/public/getCurrentUser");
  const [request] = await sentRequests("GET /api/public/getCurrentUser");
  expect(request?.headers).toMatchObject({ authorization: token, "x-language": "th_TH" });
  expect(world.shopUrl).toBeTruthy();
  expect(navigationRef.isReady()).toBe(false);
});

test("a refusal shows the server's words and still resolves", async () => {
  const reply = await httpPost("/api/member/login", { username: "0811111111", password: "no" });
  expect(reply.code).toBe(1);
  expect(shownToast()).toBe("เบอร์โทรศัพท์หรือรหัสผ่านไม่ถูกต้อง");
});

test("an error page becomes the generic text, and tells nothing of the request's content", async () => {
  await order({ request: "POST /api/member/login", status: 500 });
  const failure = await httpPost("/api/member/login", { password: "secret" }).catch((e) => e);
  expect(shownToast()).toBe("คำร้องผิดปกติ");
  expect(failure).toMatchObject({
    message: "คำร้องผิดปกติ",
    details: { status: 500, method: "POST", path: "/api/member/login" },
  });
  expect(JSON.stringify(failure)).not.toContain("secret");
});
