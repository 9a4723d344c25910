/*
 * Runs the pop-up chain of the home screen inside the whole app, against a test server that
 * records requests. The tests read from those requests which steps were reached, and press buttons
 * by their Thai labels. Stored marks and the ad's once-in-a-run flag outlive a single test, so the
 * order of the tests matters and each removes the marks that it needs gone.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, keyValueStore, removeToken } from "lib-native";

import { drawApp, openRoute } from "../../../../../test/drawApp";
import { watchAnswers } from "../../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../../test/world";

const reminder = "/api/public/remandAndOverdueRelief";
const emailOffer = "/api/public/showAd";
const ad = "/api/public/ad";

/**
 * Keeps only the three watched paths, in the order they were sent, so other traffic of the app
 * does not disturb the comparisons.
 */
const asked = async () =>
  (await sentRequests())
    .map(({ path }) => path)
    .filter((p) => [reminder, emailOffer, ad].includes(p));
const press = async (name: string) => {
  const button = await screen.findByRole("button", { name });
  await act(async () => void fireEvent.press(button));
};
/**
 * This member has the id 100002, which ends the storage keys removed below.
 */
const firstMember = () => logIn("0822222222", "lumora2");
const otherMember = () => logIn("0833333333", "lumora3");

// Logs out and drops the cached user and the recorded requests. The stored greeting mark makes
// FirstBoot pass, so that the later steps can be reached; the first test takes it away again.
beforeEach(async () => {
  await removeToken();
  await flushCurrentUserLogin();
  await forgetRequests();
  await keyValueStore.setItem("home_modal_openfirst", "home_modal_openfirst");
});

test("each start offers one pop-up, the next of them the next time", async () => {
  await keyValueStore.removeItem("home_modal_openfirst");
  await firstMember();
  await drawApp();
  // The greeting of the first start has no login to offer to a member.
  await press("ช้อปเลย");
  expect(openRoute()?.name).toBe("Home");
  expect(await asked()).toEqual([]);
  await screen.unmountAsync();

  await drawApp();
  await press("ปิด");
  // The greeting ended the first chain before any request. Drawn anew, the chain starts at step 0
  // and passes the reminder and the e-mail offer, which have nothing to show, until it reaches the
  // ad.
  expect(await asked()).toEqual([reminder, emailOffer, ad]);

  // Another member is asked anew; the ad was shown in this run and holds nothing up.
  await forgetRequests();
  // A change of user id sends the chain back to step 0 without a new drawing.
  await act(otherMember);
  await waitFor(async () => expect(await asked()).toEqual([reminder, emailOffer]));
  expect(screen.queryByRole("button", { name: "ปิด" })).toBeNull();

  // Whoever comes back was asked today already.
  await forgetRequests();
  const answered = watchAnswers();
  await act(firstMember);
  await answered();
  expect(await asked()).toEqual([]);
});

test("a member with a bill due is reminded, and may put it off until tomorrow", async () => {
  // The first test has used up this member's reminder for today.
  await keyValueStore.removeItem("home_Remand100002");
  await answerNext({
    request: `GET ${reminder}`,
    reply: { code: 0, payload: { remind: true, type: "ORDER", content: "ยอดครบกำหนด 1,200 บาท" } },
  });
  await firstMember();
  await drawApp();
  await screen.findByText("ยอดครบกำหนด 1,200 บาท");
  await press("ยกเลิก");
  expect(screen.queryByText("ยอดครบกำหนด 1,200 บาท")).toBeNull();
  expect(await asked()).toEqual([reminder]);
});

test("a reminder that makes no sense leaves another try, which comes without it", async () => {
  await keyValueStore.removeItem("home_Remand100002");
  // An object in place of the text makes React throw while it draws the dialog.
  await answerNext({
    request: `GET ${reminder}`,
    reply: { code: 0, payload: { remind: true, content: { th: "no text" } } },
  });
  // React reports the error to the console as well, which would clutter the output.
  const errors = jest.spyOn(console, "error").mockImplementation();
  await firstMember();
  await drawApp();
  // The day's mark was set before the request, so the second try skips the reminder and the home
  // tab appears.
  await press("ลองอีกครั้ง");
  errors.mockRestore();
  await screen.findByRole("tab", { name: "หน้าหลัก" });
});

test("the lucky customer's address is saved once it is one", async () => {
  const save = async () => (await sentRequests("POST /api/member/email/update")).map((r) => r.body);
  await keyValueStore.removeItem("home_email_update_modal100002");
  await answerNext({ request: `GET ${emailOffer}`, reply: { code: 0, payload: { amount: 20 } } });
  await firstMember();
  await drawApp();
  const field = await screen.findByPlaceholderText("กรุณาใส่ E-mail ของคุณ");
  // Emptied first, since the field may start with an address that is already known.
  fireEvent.changeText(field, "");
  await press("บันทึก");
  screen.getByText("กรุณาใส่ E-mail ของคุณ");
  fireEvent.changeText(field, "somchai@");
  await press("บันทึก");
  screen.getByText("กรุณากรอกอีเมล์ที่ถูกต้องของคุณ");
  // Neither the empty text nor the incomplete address may reach the server.
  expect(await save()).toEqual([]);

  fireEvent.changeText(field, "somchai@example.com");
  await answerNext({ request: "POST /api/member/email/update", reply: { code: 0 } });
  await press("บันทึก");
  await waitFor(() => expect(screen.queryByText("บันทึก")).toBeNull());
  expect(await save()).toEqual([{ email: "somchai@example.com", mode: "fillInEmail" }]);
});

// The last one: from here on the servers know nobody else.
test("an old version hears so, and nothing else", async () => {
  // The user could see the other pop-ups, as showWithdraw is true; only expired holds the chain at
  // its first step.
  await answerNext({
    request: "GET /api/public/getCurrentUser",
    reply: { code: 0, payload: { id: 7, showWithdraw: true, expired: true } },
    always: true,
  });
  await drawApp();
  await press("ดาวน์โหลดทันที");
  // The text is still there after the press, because that answer is marked to stay.
  screen.getByText(/กรุณาดาวน์โหลดเวอร์ชันล่าสุด/);
  expect(await asked()).toEqual([]);
  expect(openRoute()?.name).toBe("Home");
});
