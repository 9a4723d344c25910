import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { keyValueStore, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { today } from "../../campaigns/onceADay";
import { APP_LUMORA_PROMOTION_INCENTIVE_7DAY_KEY as key } from "../LumoraPromotionIncentivePopup";

const promotion = "GET /api/member/promotion_incentive_popup";
const incentive = /ชวนเพื่อนลงทะเบียน รับโบนัส/;
const onRoute = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));

async function open(mobile: string, password = "lumora") {
  await logIn(mobile, password);
  await drawApp();
  await act(async () => navigate("WithSuccessPage"));
}

beforeEach(() => keyValueStore.removeItem(key));

test("leaving shows once what could be earned, and then leads out", async () => {
  await open("0851500008");
  await screen.findByText("ได้รับคำขอของคุณแล้ว");
  await press("ย้อนกลับ");
  await screen.findByText(incentive);
  expect(await keyValueStore.getItem(key)).toBe(today());
  await press("ไม่รับโอกาสนี้");
  expect(openRoute()?.name).toBe("WithSuccessPage");
  await press("ย้อนกลับ");
  await onRoute("Lumora");
});

test("a second try leads out whatever the server does, also while the page loads", async () => {
  await answerNext({ request: "GET /api/member/userNextLevelInfo", delay: 3_000 });
  await answerNext({ request: promotion, delay: 3_000 });
  await open("0822222222", "lumora2");
  await press("ย้อนกลับ");
  expect(openRoute()?.name).toBe("WithSuccessPage");
  await press("ย้อนกลับ");
  await onRoute("Lumora");
});

test.each([
  ["there is no message", {}],
  ["the server refuses", { reply: { code: 1, message: "" } }],
  ["the server is out of order", { status: 500, reply: "", always: true }],
])("a due pop-up keeps nobody when %s", async (_, answer) => {
  await answerNext({ request: promotion, ...answer });
  await open("0851500007");
  await screen.findByText("ได้รับคำขอของคุณแล้ว");
  await press("ย้อนกลับ");
  await onRoute("Lumora");
});

test("a contact is added once, and a benefit is received once", async () => {
  await open("0851500007");
  await screen.findByText("กรอกเลย");
  await press("กรอกเลย");
  await press("ยืนยัน");
  await screen.findByText("ยังไม่ได้เลือกความสัมพันธ์");
  await press(/^ความสัมพันธ์/);
  await press("เพื่อน");
  await fill({ ชื่อ: "สมหญิง", เบอร์โทรศัพท์: "08123456" });
  await press("ยืนยัน");
  await screen.findByText("เบอร์โทรศัพท์ต้องมีอย่างน้อย 9 หลัก");
  await fill({ เบอร์โทรศัพท์: "0812345678" });
  await pressTwice("ยืนยัน");
  await waitFor(() => expect(screen.queryByText("กรอกเลย")).toBeNull());
  // The word about it would take the place of the next one.
  await waitFor(() => expect(screen.queryByLabelText("เบอร์โทรศัพท์")).toBeNull());
  const path = "/api/v2/member/underwriting/contact/add_emergency_contact";
  expect((await sentRequests(`POST ${path}`)).map(({ body }) => body)).toEqual([
    { phone: "0812345678", name: "สมหญิง", relationType: "FRIEND" },
  ]);

  await press("รับเลย");
  fireEvent.press(await screen.findByRole("radio", { name: /ฟรีคูปอง/ }));
  await pressTwice("รับเลย");
  await screen.findByText("คุณได้รับสิทธิพิเศษแล้ว");
  const benefits = await sentRequests("POST /api/v2/member/withdrawal-benefit/receive");
  expect(benefits.map(({ body }) => body)).toEqual([{ benefitType: "FREE_COUPON" }]);
});
