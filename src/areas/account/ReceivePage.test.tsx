/*
 * Visits the coupon page at different times of one campaign: while it runs, after its end, before
 * its start, and with a reply that has no start date. Each visit leaves the page and opens it
 * again, so that the campaign is asked for anew.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { answerNext, logIn, say } from "../../../test/world";

const over = "กิจกรรมสิ้นสุดแล้ว";
const open = () => act(async () => navigate("ReceivePage"));
const leave = () => act(async () => goBack());
/**
 * Gives an empty list when no coupon can be taken, so it also serves to check that none is left.
 */
const free = () => screen.queryAllByRole("button", { name: "รับทันที" });

test("coupons are taken one by one while the campaign runs, not before and not after", async () => {
  await logIn();
  await drawApp();
  await open();
  await waitFor(() => expect(free()).toHaveLength(3));
  screen.getByText("ถูกรับหมดแล้ว");
  await act(async () => void fireEvent.press(free()[0]!));
  await screen.findByText("รับสำเร็จ");
  await screen.findByText("ได้รับแล้ว");
  expect(free()).toHaveLength(2);

  await leave();
  await say("day 9");
  await open();
  // Each of the four coupons says so, and the page as a whole.
  await waitFor(() => expect(screen.getAllByText(over)).toHaveLength(5));
  expect(free()).toEqual([]);

  await leave();
  await say("day 5");
  await open();
  // The absences below would also hold while the page still loads, so the loading text has to go
  // first.
  await waitFor(() => expect(screen.queryByText("Loading...")).toBeNull());
  expect(screen.queryByText(over)).toBeNull();
  expect(screen.queryByText("สัปดาห์คูปองลดทั้งร้าน")).toBeNull();

  await leave();
  // The missing start date decides here, although the two flags describe a running campaign.
  const reply = { code: 0, payload: { beginDate: null, validBegin: true, validEnd: false } };
  await answerNext({ request: "GET /api/public/campainCoupon/campain", reply });
  await open();
  await screen.findByText(over);
});
