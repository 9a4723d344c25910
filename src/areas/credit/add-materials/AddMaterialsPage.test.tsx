import { act, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, logIn, say, sentRequests } from "../../../../test/world";

const upload = "POST /api/file/upload";
const other = "หลักฐานเครดิตจากช่องทางอื่น เช่น บัตรเครดิต หรือเครดิตจาก Grab";

const open = async (mobile: string) => {
  phoneMedia.permission = "granted";
  await logIn(mobile, "lumora");
  await drawApp();
  await act(async () => navigate("AddMaterialsPage"));
};
/**
 * Chooses one photo and presses the album button of the kind with this label; it does not wait for
 * the upload to end.
 */
const add = async (label: string, photo = "paper.jpg") => {
  phoneMedia.picked = [{ uri: `file:///photos/${photo}`, width: 800, height: 1200 }];
  await press(`อัลบั้ม: ${label}`);
};
const shown = (label: string) => screen.queryAllByLabelText(label);
const sent = async () =>
  (await sentRequests("POST /api/member/upCreditApply")).map(({ body }) => body);
/**
 * The button is disabled while photos upload, so this waits until the last of them has ended.
 */
const canSend = () =>
  waitFor(() => expect(screen.getByRole("button", { name: "ส่ง" })).not.toBeDisabled());

test("a student's papers wait for each other, leave out what got lost, and go once", async () => {
  await open("0851400005");
  await screen.findByText(/^เหตุผลที่ปฏิเสธ:เอกสารไม่ชัดเจน$/);
  await press("ส่ง");
  await screen.findByText("กรุณาใส่ E-mail ของคุณ");
  await fill({ "E-mail": "kong@example.co.th" });
  await press("ส่ง");
  await screen.findByText("กรุณาอัปโหลดเอกสารอย่างน้อย 1 รายการ");

  // The first upload is still under way when the second is refused and the third begins, so the
  // end of one must not pass for the end of all.
  await answerNext({ request: upload, delay: 2500 });
  await add("เกียรติบัตร");
  await answerNext({ request: upload, reply: { code: 1, message: "ไฟล์ใหญ่เกินไป" } });
  await add("เกียรติบัตร", "huge.jpg");
  await add("เกียรติบัตร");
  // Pressed while the first photo is on its way: nothing may be sent, or that photo would be
  // missing from the application.
  await press("ส่ง");
  expect(await sent()).toEqual([]);
  await canSend();
  // Three were added and the refused one is gone.
  expect(shown("เกียรติบัตร")).toHaveLength(2);

  await pressTwice("ส่ง");
  await waitFor(() => expect(openRoute()?.name).toBe("Lumora"));
  // One application in spite of two taps. Each address is followed by a comma, so two photos give
  // "a,b,", and kinds without photos go as empty text.
  expect(await sent()).toEqual([
    {
      studentDutiesImg: "",
      certificateHonorImg: expect.stringMatching(/^[^,]+photo\.jpg,[^,]+photo\.jpg,$/),
      otherInfo: "",
      creditCardImg: "",
      creditInfoImg: "",
      otherCreditInfo: "",
      email: "kong@example.co.th",
    },
  ]);

  // With the application under review, the same page shows its progress in place of the form.
  await act(async () => navigate("AddMaterialsPage"));
  await screen.findByText("คำขอเพิ่มวงเงินอยู่ระหว่างการตรวจสอบ กรุณารอผลการพิจารณา");
  await say("accept 0851400005");
  await act(async () => navigate("AccountLimitRecord"));
  await screen.findByText("+5,000฿");
});

test("a kind holds so many photos; a closed album says so", async () => {
  await open("0851500005");
  await screen.findByText(other);
  // The refused try must leave no photo behind, or the two that follow would not both fit.
  phoneMedia.permission = "refused";
  await add(other);
  await screen.findByText(/^ไม่สามารถใช้กล้องได้/);
  phoneMedia.permission = "granted";
  for (let time = 0; time < 2; time++) await add(other);
  await canSend();
  await add(other);
  await screen.findByText("อัปโหลดรูปได้ไม่เกิน 2 รูป");
  expect(shown(other)).toHaveLength(2);
  expect(screen.getAllByRole("button", { name: /^อัลบั้ม: / })).toHaveLength(12);
});

// The login is lost twice: first found out by sending, then by the app asking who is logged in.
// Both times the photo must still be there.
test("papers that a login had run out for are there to be sent after the next one", async () => {
  const mobile = "0851500005";
  await open(mobile);
  await screen.findByText(other);
  await add(other);
  await fill({ "E-mail": "kong@example.co.th" });
  await canSend();
  await say(`sign-out ${mobile}`);
  await press("ส่ง");
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));

  await act(() => logIn(mobile, "lumora"));
  await act(async () => goBack());
  // The form was taken down for the login, but its photos are kept in AddMaterialsPage, above
  // RequireLogin.
  expect(shown(other)).toHaveLength(1);

  // The app has been in the back for long, and asks who is there.
  await say(`sign-out ${mobile}`);
  await act(() => flushCurrentUserLogin());
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await act(() => logIn(mobile, "lumora"));
  await act(async () => goBack());
  await waitFor(() => expect(shown(other)).toHaveLength(1));
  // Arriving at the tab shows that the typed address was kept too: without one, submit would only
  // have asked for it.
  await press("ส่ง");
  await waitFor(() => expect(openRoute()?.name).toBe("Lumora"));
});
