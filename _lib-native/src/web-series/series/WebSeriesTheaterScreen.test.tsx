/*
 * Visits the theater list twice in the drawn app and compares the category ids that were sent with
 * requests for page 0.
 */
import { act, screen, waitFor } from "@testing-library/react-native";

import { drawApp } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { forgetRequests, logIn, sentRequests } from "../../../../test/world";
import { goBack, navigate } from "../../navigation/navigationRef";

const LIST = "GET /api/v2/public/web_series/by_category";

test("the list is asked for once at each visit, and again for another category", async () => {
  await logIn("0833333333", "lumora3");
  await drawApp();
  // Further pages are left out, and sorting makes the order of the requests irrelevant.
  const categories = async () =>
    (await sentRequests(LIST))
      .filter(({ query }) => query.page === "0")
      .map(({ query }) => query.categoryId)
      .sort();
  const visit = async () => {
    // Emptied before navigating, so that only this visit's requests are counted.
    await forgetRequests();
    await act(async () => navigate("WebSeriesTheater"));
    await screen.findByText("รักข้างระเบียง");
  };

  await visit();
  // Which categories there are has still to come.
  await waitFor(async () => expect(await categories()).toEqual(["", "1"]));
  // A list that is still being read is not asked for again.
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");
  await act(async () => goBack());
  await visit();
  // The chosen category outlives the screen, so this visit starts with "1" and sends no request
  // with an empty id.
  await waitFor(async () => expect(await categories()).toEqual(["1"]));
  await press("ความรัก");
  await waitFor(async () => expect(await categories()).toEqual(["1", "2"]));
});
