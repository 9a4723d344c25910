/*
 * Runs the reply handlers against an opened messenger and looks at what they leave behind: toasts,
 * cells and the requests recorded by `publish`. `takePublished` picks out the requests of one
 * kind.
 */
import { openMessenger, publish, self, takePublished } from "../../../../test/messengerMember";
import { cells } from "../../cells/cells";
import { toastAtom } from "../../toast/toast";
import {
  MomentActionResponse,
  MomentInfoResponse,
  MomentVelkoResponse,
} from "../protocol/packets.generated";
import { getQueryMoment, getQueryMomentImage, noMoments, setQueryMoment } from "./momentCells";
import {
  receivedMementActionResponses,
  receivedMementInfoResponses,
  receivedMementVelkoResponses,
} from "./momentReplies";
import { getMomentVelko } from "./momentVelko";

beforeEach(async () => {
  await openMessenger();
  // Toasts are cleared so that index 0 below can only come from the case at hand.
  cells.set(toastAtom, []);
});

// Types are matched exactly: "a" shows no toast as "A" does, yet still asks for the moment. An
// empty type stops everything.
test.each([
  ["A", "done", "m1", "done", 0],
  ["B", "", "m1", undefined, 1],
  ["C", "done", "", "done", 0],
  ["E", "done", "m1", undefined, 1],
  ["a", "done", "m1", undefined, 1],
  ["", "done", "m1", undefined, 0],
])("answer %s with %j about %j", (type, message, momentPublishId, toast, queries) => {
  const reply = MomentActionResponse.fromPartial({ type, message, momentPublishId });
  receivedMementActionResponses(reply, publish);
  expect(cells.get(toastAtom)[0]).toBe(toast);
  expect(getQueryMomentImage() === reply).toBe(type === "E");
  // The reply names no `toMemberId`, so `fromPartial` leaves it at "0". That is a non-empty string
  // and passes the handler's check.
  const detail = { type: "DETAIL", count: 1, momentPublishId, momentMemberId: "0" };
  expect(takePublished("queryMomentInfoRequest")).toMatchObject(Array(queries).fill(detail));
});

test("a new moment starts the friends' list anew; coins are kept as they come", () => {
  // The list gets a member id first, as otherwise the reset would not show.
  setQueryMoment({ ...noMoments, memberId: "1" });
  receivedMementInfoResponses(MomentInfoResponse.create(), publish);
  expect(getQueryMoment()).toEqual(noMoments);
  expect(takePublished("queryMomentInfoRequest")).toMatchObject([
    { type: "FRIEND", count: 10, momentMemberId: self },
  ]);

  const coins = MomentVelkoResponse.fromPartial({ momentVelko: [{ likeNum: 2 }] });
  receivedMementVelkoResponses(coins, publish);
  expect(getMomentVelko()).toBe(coins);
});
