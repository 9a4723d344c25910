/*
 * Opens the list of purchases while the reply gets lost, and checks that this is told apart from
 * an empty list.
 */
import { act, screen } from "@testing-library/react-native";

import { drawApp } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { answerNext, logIn } from "../../../../test/world";
import { navigate } from "../../navigation/navigationRef";
import { defaultQueryClient } from "../../query/queryClient";
import { PURCHASES } from "../unlocking/membership";

test("a list of payments that did not come is not shown as an empty one", async () => {
  // With retries the second attempt would succeed unseen, and the failure would never be shown.
  defaultQueryClient.setQueryDefaults([PURCHASES], { retry: false });
  await logIn("0833333333", "lumora3");
  await drawApp();
  await answerNext({ request: `GET ${PURCHASES}`, loseReply: true });
  await act(async () => navigate("EpisodePurchaseHistory"));
  await screen.findByText("โหลดข้อมูลไม่สำเร็จ");
  expect(screen.queryByText("ไม่มีข้อมูลอีกแล้ว")).toBeNull();
  // Only one reply was to be lost, so this attempt gets through, and the list turns out to be
  // really empty.
  await press("ลองอีกครั้ง");
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");
});
