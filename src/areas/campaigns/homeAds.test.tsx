/*
 * Tests the home banner's choice of picture by time and amount, then the ad that greets a member
 * after the app starts. The second test draws the app twice with the same login, since the limit
 * of once a day shows only at the second start.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { keyValueStore } from "lib-native";

import { campaignsPictures as pictures } from "../../../assets/campaigns";
import { drawApp, openRoute } from "../../../test/drawApp";
import { press } from "../../../test/form";
import { logIn, sentRequests } from "../../../test/world";
import { bannerPicture } from "./HomeBanner";

// The first two rows lie one minute apart, on either side of a change of picture. An amount of 6
// and a missing one share the same picture.
test.each([
  ["2024-01-16T01:00", 3, pictures.index_header_activity],
  ["2024-01-16T01:01", 3, pictures.index_header3_20250415],
  ["2024-04-10T00:00", 4, pictures.index_header4_20250415],
  ["2024-04-12T12:00", 4, pictures.index_header_activity3],
  ["2026-05-01T00:00", 15, pictures.index_header15_20260306],
  ["2026-05-01T00:00", 6, pictures.index_header_20250311],
  ["2026-05-01T00:00", undefined, pictures.index_header_20250311],
])("the banner on %s, at %s baht for a friend", (time, amount, picture) => {
  // A date and time without a zone is read as local time.
  expect(bannerPicture(amount, new Date(time).getTime())).toBe(picture);
});

test("an ad greets its member once a day and leads to the coupon", async () => {
  await keyValueStore.setItem("home_modal_openfirst", "home_modal_openfirst");
  await logIn("0851900001", "lumora");
  await drawApp();
  await screen.findByRole("button", { name: "ปิด" });
  await press("ข้อเสนอพิเศษ");
  await waitFor(() => expect(openRoute()?.name).toBe("ReceiveFreeCoupon"));
  await screen.unmountAsync();

  await drawApp();
  await waitFor(async () => expect(await sentRequests("GET /api/public/ad")).toHaveLength(1));
  // Lets pending promises go on, so that a late request would be counted below.
  await act(async () => undefined);
  expect(await sentRequests("GET /api/public/customize")).toHaveLength(1);
});
