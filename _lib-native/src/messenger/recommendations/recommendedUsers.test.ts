/*
 * Feeds pages to the handler one by one and checks both what is kept and what is asked for next.
 * The kept page is compared by identity, so `receive` tells whether this very page was taken.
 */
import { openMessenger, publish, self, takePublished } from "../../../../test/messengerMember";
import { getDeviceInfo } from "../../config/edition";
import { RecommendUserResponse } from "../protocol/packets.generated";
import { getRecommendUserQueryData, receivedRecommendUserResponse } from "./recommendedUsers";

const { deviceId } = getDeviceInfo();

test("every page is kept and leads to the next, but for those of another phone", async () => {
  await openMessenger();
  const receive = (fields: object) => {
    const page = RecommendUserResponse.fromPartial({ deviceId, requestId: "r", ...fields });
    receivedRecommendUserResponse(publish, page);
    return getRecommendUserQueryData() === page;
  };
  expect(receive({ deviceId: "other", hasNext: true })).toBe(false);
  expect(receive({ hasNext: true, count: 20, lastId: "x" })).toBe(true);
  // This page has neither `count` nor `lastId`, so the request it leads to goes without them;
  // `toEqual` ignores undefined fields.
  expect(receive({ hasNext: true })).toBe(true);
  expect(receive({ hasNext: false })).toBe(true);
  const request = { requestId: expect.any(String), memberId: self, deviceId };
  expect(takePublished("recommendUserRequest")).toEqual([
    { ...request, count: 20, lastId: "x" },
    request,
  ]);
});
