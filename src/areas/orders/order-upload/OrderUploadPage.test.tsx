/*
 * Takes the slip page through the whole app against a test server: picking a picture, uploading
 * it, and sending it as proof of payment. Pictures come from phoneMedia, and the helpers read back
 * what reached the server, so the tests compare the screen with the requests. Prepared replies are
 * used up by the next matching request, which makes the order of the steps matter.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpPost, navigate, startTokenGeneration } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, press } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

/** Places an order that waits for its payment, and opens the page for its slip. */
async function openUpload(): Promise<string> {
  const { payload } = await httpPost<{ orderSns: [string] }>("/api/order/create", {
    skuId: 100301,
    quantity: 1,
    receiverId: 1000020,
    instalmentMethodId: 10030130,
  });
  const [sn] = payload.orderSns;
  // Drops the requests made so far, so that later counts begin with this page.
  await forgetRequests();
  await act(async () => navigate("OrderUploadPage", { sn }));
  await screen.findByText("ยืนยัน");
  return sn;
}

/**
 * Sets what the album will return before opening it; the name's extension is what tells the
 * uploads apart later.
 */
const pick = async (name: string) => {
  phoneMedia.picked = [{ uri: `file:///photos/${name}`, width: 800, height: 1200 }];
  await press("อัลบั้ม");
};
const shown = () => screen.queryByLabelText("สลิปการโอน")?.props.source?.[0]?.uri;
const proofs = async () =>
  (await sentRequests("POST /api/order/paymentAuth")).map(({ body }) => body);
const uploaded = async () =>
  (await sentRequests("POST /api/file/upload")).flatMap(({ files }) => files);

beforeEach(async () => {
  phoneMedia.permission = "granted";
  await logIn("0822222222", "lumora2");
  await drawApp();
});

test("the slip that is shown is sent once, for the sum that is shown, with the coins that were ticked", async () => {
  // An outdated answer: the page opens with a sum of 99 while the order really comes to 12642.
  const former = { code: 0, payload: { points: 120, nonAmountTotal: 99 } };
  await answerNext({ request: "GET /api/order/point_amount", reply: former });
  const sn = await openUpload();
  // Without a picture, confirming only asks for one.
  await press("ยืนยัน");
  await screen.findByText("กรุณาอัปโหลดสลิปการโอน");
  await pick("slip.jpeg");
  await waitFor(async () => expect(await uploaded()).toHaveLength(1));
  expect(await uploaded()).toMatchObject([
    { field: "file", name: "photo.jpeg", type: "image/jpeg" },
  ]);
  await waitFor(() => expect(screen.getByRole("button", { name: "ยืนยัน" })).toBeEnabled());
  await press("ยืนยัน");
  // Before sending, the sums are read again; 12642 is not the 99 on the screen, so the person is
  // told and no proof leaves.
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  expect(await proofs()).toEqual([]);
  fireEvent.press(screen.getByRole("checkbox", { name: "ยอดหักด้วย Velko: -120฿" }));
  await screen.findByText("12,522฿");
  await answerNext({ request: "POST /api/order/paymentAuth", delay: 100 });
  await answer("ยืนยัน", 2);
  await waitFor(() => expect(openRoute()?.name).toBe("OrderResultPage"));
  // The screen shows 12,522 after 120 coins, and 12522 + 120 = 12642 is the figure that goes out.
  expect(await proofs()).toEqual([
    {
      photoPath: expect.stringMatching(/photo\.jpeg$/),
      orderSn: sn,
      consumptionPoints: "12642",
    },
  ]);
  // The upload page has given its place to the result page, so one step back passes it by.
  await act(async () => goBack());
  expect(openRoute()?.name).toBe("Home");
});

test("only the newest picture counts, and one that fails gives way to the one before", async () => {
  await openUpload();
  const answered = watchAnswers();
  await answerNext({ request: "POST /api/file/upload", held: true });
  await answerNext({ request: "POST /api/file/upload", delay: 1500 });
  await pick("slow.png");
  // Waits until the first upload has reached the server, so that slow.png and not quick.jpg gets
  // the held reply.
  await waitFor(async () => expect(await uploaded()).toHaveLength(1));
  await pick("quick.jpg");
  // Nothing is confirmed with a picture that is still on its way.
  await press("ยืนยัน");
  await waitFor(() => expect(screen.getByRole("button", { name: "ยืนยัน" })).toBeEnabled());
  // The older picture's answer arrives last and must not push out the newer one.
  await release();
  await answered();
  expect(shown()).toMatch(/quick\.jpg$/);
  expect(await proofs()).toEqual([]);

  await answerNext({
    request: "POST /api/file/upload",
    reply: { code: 1, message: "ไฟล์ใหญ่เกินไป" },
  });
  await pick("huge.png");
  await screen.findByText("ไฟล์ใหญ่เกินไป");
  await waitFor(() => expect(shown()).toMatch(/quick\.jpg$/));
  // A reply with code 0 but no payload counts as a failed upload too.
  await answerNext({ request: "POST /api/file/upload", reply: { code: 0, payload: null } });
  await pick("lost.png");
  await screen.findByText("อัปโหลดไฟล์ล้มเหลว");
  await waitFor(() => expect(shown()).toMatch(/quick\.jpg$/));
  await press("ยืนยัน");
  // Uploads are named photo plus their extension. The other three pictures were .png, so photo.jpg
  // can only be quick.jpg.
  await waitFor(async () =>
    expect(await proofs()).toMatchObject([{ photoPath: expect.stringMatching(/photo\.jpg$/) }]),
  );
});

test("whoever keeps the album closed reads why nothing opens", async () => {
  await openUpload();
  phoneMedia.permission = "refused";
  await pick("slip.jpg");
  await screen.findByText(/^อัลบั้มไม่พร้อมใช้งาน/);
  expect(await uploaded()).toEqual([]);
});

test("whoever had to log in first finds the order there on coming back", async () => {
  // No order with this number is placed here; the page lives on the two prepared replies, first
  // the refusal that leads to the login, then the sums.
  const sn = "20270101";
  const refused = { code: -2, message: "กรุณาเข้าสู่ระบบ" };
  await answerNext({ request: "GET /api/order/point_amount", reply: refused });
  await act(async () => navigate("OrderUploadPage", { sn }));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  startTokenGeneration();
  const reply = { code: 0, payload: { points: 0, nonAmountTotal: 100 } };
  await answerNext({ request: "GET /api/order/point_amount", reply });
  // The page was left without sums, so coming back has to ask again for the confirm button to
  // appear.
  await act(async () => goBack());
  await screen.findByText("ยืนยัน");
});
