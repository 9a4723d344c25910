/*
 * Walks through the redemption history in the fully drawn app, with the test world answering its
 * requests. A single test loads the pages in turn, then pulls to refresh twice, once refused and
 * once answered, and counts the rows after each step. The page numbers asked for are compared at
 * the end.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";
import { RefreshControl } from "react-native";

import { drawApp } from "../../../test/drawApp";
import { press } from "../../../test/form";
import { answerNext, logIn, sentRequests } from "../../../test/world";

const request = "GET /api/v2/member/spread/exchange/consumeLogs";
/**
 * getAllByText throws when nothing matches, so this never returns 0.
 */
const rows = () => screen.getAllByText("20฿").length;
const pull = () =>
  act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh?.() as unknown);

test("pages join one by one; a refresh begins anew, and one that fails takes no row away", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await act(async () => navigate("BonusRedemptionHistory"));
  await screen.findByRole("button", { name: /^โหลดเพิ่มเติม/ });
  await press(/^โหลดเพิ่มเติม/);
  await waitFor(() => expect(rows()).toBe(20));
  await press(/^โหลดเพิ่มเติม/);
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");
  expect(rows()).toBe(23);

  await answerNext({ request, status: 502 });
  await pull();
  await screen.findByText("คำร้องผิดปกติ");
  // The rows from before the refused refresh stand: 10 + 10 + 3.
  expect(rows()).toBe(23);

  await pull();
  await waitFor(() => expect(rows()).toBe(10));
  await press(/^โหลดเพิ่มเติม/);
  await waitFor(() => expect(rows()).toBe(20));
  const asked = (await sentRequests(request)).map(({ query }) => query.pageNumber);
  // Pages count from 0: three loads, the refused refresh, the good one, then the page after it.
  expect(asked).toEqual(["0", "1", "2", "0", "0", "1"]);
});
