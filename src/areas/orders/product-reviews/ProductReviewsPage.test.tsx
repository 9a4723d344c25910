/*
 * Drives the review page of a received order through the whole app: the limit of five pictures,
 * leaving while a review is being sent, and one request that carries both lines. The setup leaves
 * the page open with received filled in, and the tests rely on that. Replies are delayed, held or
 * laid out before the step that needs them, and the recorded requests are checked afterwards.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";
import { httpGet } from "../../../store/shopClient";
import type { ShopOrder } from "../../../store/orderRecords";

/**
 * Sets the photo to be picked first, then presses the button of the given line, counted from 0. It
 * doesn't wait for a delayed upload to be answered, which lets the tests overlap several.
 */
const addPicture = async (line: number, name: string) => {
  phoneMedia.picked = [{ uri: `file:///photos/${name}.png`, width: 800, height: 800 }];
  await act(async () => {
    fireEvent.press(screen.getAllByRole("button", { name: "เพิ่มรูปภาพ" })[line]!);
  });
};
const uploads = () => sentRequests("POST /api/file/upload");
const confirm = () => screen.getByRole("button", { name: "ตกลง" });

let received: ShopOrder;

beforeEach(async () => {
  await logIn("0851700001", "lumora");
  const path = "/api/order/ordersList?status=RECEIVED";
  const orders = await httpGet<{ page: { content: ShopOrder[] } }>(path);
  received = orders.payload.page.content[0]!;
  // Drops what the login and the lookup above have sent, so that the tests look only at requests
  // made from here on.
  await forgetRequests();
  await drawApp();
  await act(async () => navigate("ProductReviewsPage", { orderId: received.id }));
  await screen.findAllByText("คะแนน");
});

test("a line takes five pictures, those on their way included", async () => {
  for (const name of ["1", "2", "3", "4"]) await addPicture(1, name);
  // The fifth upload is slow, so the sixth picture is chosen while it is still on its way. With 4
  // arrived and 1 pending the limit is reached: the sixth is refused and only 5 requests go out.
  await answerNext({ request: "POST /api/file/upload", delay: 1500 });
  for (const name of ["5", "6"]) await addPicture(1, name);
  await screen.findByText("อัปโหลดรูปได้ไม่เกิน 5 รูป");
  await waitFor(() => expect(confirm()).toBeEnabled());
  expect(await uploads()).toHaveLength(5);
});

test("whoever comes back while their review is on its way finds no empty form, and reads that it has arrived", async () => {
  await act(async () => {
    fireEvent.press(screen.getAllByRole("button", { name: "คะแนน 4" })[0]!);
  });
  const accepted = { code: 0, payload: null };
  // Held until the release below, so the page is left and opened again while the review is still
  // being sent.
  await answerNext({ request: "POST /api/order/saveComment", reply: accepted, held: true });
  await press("ตกลง");
  await act(async () => goBack());
  await act(async () => navigate("ProductReviewsPage", { orderId: received.id }));
  await waitFor(async () =>
    expect(await sentRequests("POST /api/order/saveComment")).toHaveLength(1),
  );
  expect(screen.queryByText("คะแนน")).toBeNull();
  // Once the review is in, the server refuses the form for this order. That refusal must not take
  // the place of the news that the review has arrived.
  const refused = { code: 1, message: "คุณรีวิวออเดอร์นี้แล้ว" };
  await answerNext({ request: "GET /api/comment/toComment", reply: refused });
  await release();
  await screen.findByText("ทำการสำเร็จแล้ว");
  await waitFor(() => expect(openRoute()?.name).not.toBe("ProductReviewsPage"));
  screen.getByText("ทำการสำเร็จแล้ว");
});

test("both lines are sent at once, after all pictures have arrived", async () => {
  const [first, second] = received.orderItemsVo!;
  await act(async () => {
    fireEvent.press(screen.getAllByRole("button", { name: "คะแนน 4" })[0]!);
    fireEvent.changeText(screen.getAllByLabelText("เนื้อหา")[0]!, "ดีมาก");
  });
  // The second picture overtakes the first.
  await answerNext({ request: "POST /api/file/upload", delay: 1500 });
  await addPicture(0, "slow");
  expect(confirm()).toBeDisabled();
  // The slow upload must have been sent before the next picture is chosen, so that the delay falls
  // to it and not to the quick one.
  await waitFor(async () => expect(await uploads()).toHaveLength(1));
  await addPicture(0, "quick");
  await waitFor(() => expect(confirm()).toBeEnabled());

  await pressTwice("ตกลง");
  await waitFor(() => expect(openRoute()?.name).not.toBe("ProductReviewsPage"));
  const sent = await sentRequests("POST /api/order/saveComment");
  // The second line was left untouched, yet it goes along with empty fields. In imageUrl a comma
  // follows each address, the last one too, so two pictures give two commas.
  expect(sent.map(({ body }) => body)).toEqual([
    {
      "reviewEntryList[0].orderItem.id": String(first!.id),
      "reviewEntryList[0].review.score": "4",
      "reviewEntryList[0].review.content": "ดีมาก",
      "reviewEntryList[0].review.imageUrl": expect.stringMatching(/^http\S+,http[^,]+,$/),
      "reviewEntryList[1].orderItem.id": String(second!.id),
      "reviewEntryList[1].review.score": "",
      "reviewEntryList[1].review.content": "",
      "reviewEntryList[1].review.imageUrl": "",
      orderId: String(received.id),
      captchaId: expect.stringMatching(/^\d{13}$/),
      captcha: "",
    },
  ]);
  // Reads the product itself, which shows that the review was stored and not merely accepted.
  const { payload } = await httpGet<{ jsonRreviews: object[] }>(
    `/api/public/product/detail/${first!.productId}`,
  );
  expect(payload.jsonRreviews[0]).toMatchObject({ score: 4, content: "ดีมาก" });

  // A second visit is refused with a message, and the page closes instead of offering the form
  // again.
  await act(async () => navigate("ProductReviewsPage", { orderId: received.id }));
  await screen.findByText("คุณรีวิวออเดอร์นี้แล้ว");
  expect(openRoute()?.name).not.toBe("ProductReviewsPage");
});
