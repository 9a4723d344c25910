/*
 * Checks that a generated key resolves to its group and that a key stays one path segment.
 */
import { logIn, sentRequests } from "../../../../test/world";
import { getQr, qrGenerate } from "./qrKeys";

test("a key leads back to the group, and no key leads to another address", async () => {
  await logIn();
  const { payload } = await qrGenerate("8001", "group-code");
  expect(await getQr(payload!.qrKey!)).toMatchObject({
    code: 0,
    payload: { type: "group-code", refId: "8001", expired: false },
  });
  const [made] = await sentRequests("POST /api/v3/member/qr/generate");
  expect(made?.body).toEqual({ refId: "8001", source: "lumora", type: "group-code" });

  // Encoded slashes and question mark keep this key below the qr path instead of reaching the
  // logout address.
  await getQr("../../member/logout?x=1");
  expect((await sentRequests()).at(-1)?.path).toBe(
    "/api/v3/public/qr/..%2F..%2Fmember%2Flogout%3Fx%3D1",
  );
});
