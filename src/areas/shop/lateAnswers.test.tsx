import { act, screen } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { press } from "../../../test/form";
import { quickenTime, until } from "../../../test/quickTime";
import { order, release } from "../../../test/world";

afterEach(async () => {
  jest.useRealTimers();
  await release();
});

test.each<[string, () => void, string]>([
  ["GET /api/public/categorys", () => navigate("Root", { screen: "Category" }), "มือถือ"],
  ["GET /api/public/product/detail/1002", () => navigate("ItemPage", { itemId: 1002 }), "฿"],
  ["GET /api/public/product/search", () => navigate("CateSubPage", {}), "฿"],
])("without an answer to %s, its page offers to ask again", async (request, open, brings) => {
  await drawApp();
  await order({ request, held: true });
  quickenTime();
  await act(async () => open());
  await until(async () => {
    await act(async () => undefined);
    return screen.queryByText("ลองอีกครั้ง");
  });
  jest.useRealTimers();
  await press("ลองอีกครั้ง");
  await screen.findAllByText(new RegExp(brings));
});
