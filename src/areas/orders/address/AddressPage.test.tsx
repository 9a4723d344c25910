/*
 * Drives the address book, both forms for a new address and the checkout through the drawn app,
 * and checks the screen as well as the requests that were sent. Replies can be scripted before the
 * press that causes them: refused, failed, delayed or held until `release`. For held replies a
 * test waits until the request has arrived, releases it and waits for the answer to be handled,
 * because only then does an unchanged screen prove anything.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { addReceiverAddress, httpPost, navigate } from "lib-native";
import { DeviceEventEmitter } from "react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, fill, press } from "../../../../test/form";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

/**
 * `queryAllByText` copes with several matches, where `queryByText` would throw instead of waiting
 * on.
 */
const gone = (text: string) => waitFor(() => expect(screen.queryAllByText(text).length).toBe(0));
const bodies = async (kind: string) => (await sentRequests(kind)).map(({ body }) => body);
const saved = () => bodies("POST /api/receiver/save");
/**
 * The count has to match exactly, so one request too many fails as well as one too few.
 */
const arrived = (kind: string, times: number) =>
  waitFor(async () => expect(await sentRequests(kind)).toHaveLength(times));

/** Chooses from the sheets of province, district and subdistrict, in their order. */
const chooseArea = async (...names: string[]) => {
  // The place of a name picks the sheet, so a single name chooses a province and leaves district
  // and subdistrict open. Each sheet is awaited, as its names come from the server.
  for (const [place, name] of names.entries()) {
    await press([/^จังหวัด/, /^อำเภอ/, /^ตำบล/][place]!);
    await screen.findByRole("button", { name });
    await press(name);
  }
};

/**
 * Every address has a radio with the same name; `place` tells which of them is pressed, counted
 * from 0 down the screen.
 */
const mark = (name: string, place = 0) =>
  act(async () => fireEvent.press(screen.getAllByRole("radio", { name })[place]!));

/**
 * Keyed by the labels of the fields, as `fill` expects. The phone is written the international way
 * on purpose.
 */
const home = {
  ผู้รับสินค้า: "พลอย แสงทอง",
  ที่อยู่โดยละเอียด: "9/1 ถนนอุตรกิจ",
  รหัสไปรษณีย์: "81000",
  เบอร์โทรศัพท์: "+66 83 333 3333",
};
/**
 * What the server should get for `home`: "+66 83 333 3333" loses its spaces, and +66 becomes 0,
 * which gives "0833333333".
 */
const homeFields = {
  consignee: "พลอย แสงทอง",
  address: "9/1 ถนนอุตรกิจ",
  zipCode: "81000",
  phone: "0833333333",
};
/** กระบี่, เมืองกระบี่, ปากน้ำ. */
const paknam = "810101";

/**
 * Requests made while the app starts are forgotten, so that later checks see only what the test
 * itself causes.
 */
const openAs = async (mobile: string, password: string) => {
  await logIn(mobile, password);
  await drawApp();
  await forgetRequests();
};

const newAddress = /เพิ่มที่อยู่ใหม่/;
const openBook = async () => {
  await act(async () => navigate("AddressPage"));
  await screen.findByRole("button", { name: newAddress });
};

test("a first address says what is missing, and becomes the default unasked", async () => {
  await openAs("0833333333", "lumora3");
  await openBook();
  await press(newAddress);
  await mark("ตั้งเป็นที่อยู่เริ่มต้น");

  // Each mend cures its own fault and lets the next one show. The third fills in the street but a
  // postcode of four digits, the fourth corrects that but gives the phone 66 without a plus, and
  // the last fills in everything properly.
  const steps: [fault: string, mend: () => Promise<void>][] = [
    ["กรุณากรอกชื่อผู้รับสินค้า", () => fill({ ผู้รับสินค้า: home.ผู้รับสินค้า })],
    ["กรุณาเลือกจังหวัด อำเภอ และตำบล", () => chooseArea("กระบี่", "เมืองกระบี่", "ปากน้ำ")],
    ["กรุณากรอกที่อยู่โดยละเอียด", () => fill({ ...home, รหัสไปรษณีย์: "8100" })],
    ["กรุณากรอกรหัสไปรษณีย์ให้ถูกต้อง", () => fill({ ...home, เบอร์โทรศัพท์: "66833333333" })],
    ["กรุณากรอกเบอร์โทรศัพท์ให้ถูกต้อง", () => fill(home)],
  ];
  for (const [fault, mend] of steps) {
    await press("บันทึกและใช้งาน");
    await screen.findByText(fault);
    await press("ยืนยัน");
    await mend();
  }
  // None of the five refused presses may have reached the server.
  expect(await saved()).toEqual([]);

  await press("บันทึกและใช้งาน");
  await screen.findByText("9/1 ถนนอุตรกิจกระบี่ เมืองกระบี่ ปากน้ำ");
  expect(await saved()).toEqual([{ ...homeFields, isDefault: "true", areaId: paknam }]);
  expect(screen.queryByText("บันทึกและใช้งาน")).toBeNull();
  // The only address is the default one, and that cannot be deleted.
  expect(screen.queryByText("ลบ")).toBeNull();
});

test("another province takes the district back, and what comes late for the former one is dropped", async () => {
  await openAs("0833333333", "lumora3");
  await openBook();
  await press(newAddress);
  await fill(home);
  await chooseArea("กระบี่", "เมืองกระบี่", "ปากน้ำ");

  const answered = watchAnswers();
  // Holds back the districts of the second province until the third has been chosen and asked for.
  await answerNext({ request: "GET /api/public/getArea", held: true });
  await chooseArea("กรุงเทพมหานคร");
  // Provinces, districts and subdistricts of the first choice make three requests; the second
  // province makes the fourth, and the third province the fifth.
  await arrived("GET /api/public/getArea", 4);
  await chooseArea("ขอนแก่น");
  await arrived("GET /api/public/getArea", 5);
  await release();
  await answered();
  await press("บันทึกและใช้งาน");
  // The earlier district and subdistrict no longer count, although the form was complete before.
  await screen.findByText("กรุณาเลือกจังหวัด อำเภอ และตำบล");
  await press("ยืนยัน");

  await press(/^อำเภอ/);
  await screen.findByRole("button", { name: "ชุมแพ" });
  // This district belongs to the second province and would be listed if its late reply had won.
  expect(screen.queryByRole("button", { name: "บางรัก" })).toBeNull();
  // The list of provinces is asked for without a parent, hence the empty query in first place.
  expect((await sentRequests("GET /api/public/getArea")).map(({ query }) => query)).toEqual(
    [undefined, "81", "8101", "10", "40"].map((parentId) => (parentId ? { parentId } : {})),
  );
});

test("an address goes only after a yes, and the default stays", async () => {
  await openAs("0811111111", "lumora1");
  // A second address is needed, since the default one offers no deletion.
  await addReceiverAddress({ ...homeFields, isDefault: false, areaId: paknam });
  await openBook();
  await answerNext({
    request: "POST /api/receiver/updateDefault",
    reply: { code: 1, message: "ตั้งค่าไม่ได้" },
  });
  await mark("ตั้งเป็นค่าเริ่มต้น", 1);
  await screen.findByRole("button", { name: "การยืนยัน" });
  await press("การยืนยัน");

  // The one address that is not the default.
  await press("ลบ");
  // The failure meets the first yes; the address is expected to be gone only after another.
  await answerNext({ request: "POST /api/receiver/delete", status: 500 });
  await answer("ยืนยัน");
  await screen.findByText("คำร้องผิดปกติ");
  await answer("ยืนยัน");
  await screen.findByText("มะลิ ใจดี");
  await gone("พลอย แสงทอง");
  expect(screen.queryByText("ลบ")).toBeNull();
});

test("whoever logs in from the address book finds it filled", async () => {
  // Nobody is logged in here, so the address book leads to the login form first.
  await drawApp();
  await act(async () => navigate("AddressPage"));
  await screen.findByLabelText("กรุณาใส่รหัสผ่าน");
  await fill({ กรุณาใส่เบอร์โทรศัพท์: "0822222222", กรุณาใส่รหัสผ่าน: "lumora2" });
  await press("เข้าสู่ระบบ");
  await screen.findByText("สมชาย (ที่ทำงาน)");
  expect(openRoute()?.name).toBe("AddressPage");
});

test("a notice that the login page covers leaves the back button to that page", async () => {
  await openAs("0811111111", "lumora1");
  await addReceiverAddress({ ...homeFields, isDefault: false, areaId: paknam });
  await openBook();
  await answerNext({
    request: "POST /api/receiver/updateDefault",
    reply: { code: 1, message: "ตั้งค่าไม่ได้" },
  });
  await mark("ตั้งเป็นค่าเริ่มต้น", 1);
  await screen.findByText("ตั้งค่าไม่ได้");
  await act(async () => navigate("Login"));

  // If the covered notice took the back press, the login page would stay open. Instead that page
  // closes and the notice is still there beneath it.
  await act(async () => DeviceEventEmitter.emit("hardwareBackPress"));
  expect(openRoute()?.name).toBe("AddressPage");
  await screen.findByText("ตั้งค่าไม่ได้");
});

test("a late answer closes neither the next form nor the next question", async () => {
  await openAs("0811111111", "lumora1");
  // Two addresses beside the default give two delete buttons, one for each question asked below.
  for (const consignee of ["พลอย แสงทอง", "บัว แสงทอง"]) {
    await addReceiverAddress({ ...homeFields, consignee, isDefault: false, areaId: paknam });
  }
  await openBook();
  // `answered` is declared further down, which works because `late` is first called after that
  // line.
  const late = async (kind: string) => {
    await arrived(kind, 1);
    await release();
    await answered();
  };
  const answered = watchAnswers();

  await press(newAddress);
  await fill(home);
  await chooseArea("กระบี่", "เมืองกระบี่", "ปากน้ำ");
  await forgetRequests();
  await answerNext({ request: "POST /api/receiver/save", held: true });
  await press("บันทึกและใช้งาน");
  await press("กลับ");
  await press(newAddress);
  // The new form holds a different name, so a late reply that closed or emptied it would show.
  await fill({ ผู้รับสินค้า: "มานี" });
  await late("POST /api/receiver/save");
  expect(screen.getByLabelText("ผู้รับสินค้า")).toHaveDisplayValue("มานี");
  await press("กลับ");

  const remove = (place: number) =>
    act(async () => fireEvent.press(screen.getAllByRole("button", { name: "ลบ" })[place]!));
  await answerNext({ request: "POST /api/receiver/delete", held: true });
  await remove(0);
  await press("ยืนยัน");
  await press("ยกเลิก");
  // The second question concerns the other address, while the deletion confirmed in the first is
  // still unanswered.
  await remove(1);
  await late("POST /api/receiver/delete");
  // `getByRole` throws when nothing matches, so this line is the check that the question is still
  // open.
  screen.getByRole("button", { name: "ยกเลิก" });
});

const openReceivers = async () => {
  await openAs("0822222222", "lumora2");
  // Fixes the starting default, so that the checkout opens with a known address.
  await httpPost("/api/receiver/updateDefault", { id: 1000020 });
  const purchase = { skuId: 100301, quantity: 1, instalmentMethodId: 10030130 };
  await act(async () => navigate("SettlePage", purchase));
  await screen.findByRole("button", { name: /สมชาย/ });
  await press(/สมชาย/);
  await screen.findAllByRole("radio", { name: "ตั้งเป็นค่าเริ่มต้น" });
};

test("the checkout ships to the address that was made the default last", async () => {
  await openReceivers();

  // What is answered late was asked before the second change.
  const answered = watchAnswers();
  // The held reply names the former default, as a server would that was asked before the second
  // change.
  const former = { id: 1000020, consignee: "สมชาย" };
  const reply = { code: 0, payload: former };
  await answerNext({ request: "GET /api/receiver/getDefaultReceiver", held: true, reply });
  await mark("ตั้งเป็นค่าเริ่มต้น", 0);
  await arrived("GET /api/receiver/getDefaultReceiver", 1);
  await mark("ตั้งเป็นค่าเริ่มต้น", 1);
  await arrived("GET /api/receiver/getDefaultReceiver", 2);
  await release();
  await answered();
  await press("กลับ");
  await screen.findByText(/ช้างคลาน อาคารล้านนาเพลส/);

  // Once it has been there long enough to be read.
  await answer("สั่งซื้อ");
  await screen.findByText("สั่งซื้อสำเร็จ");
  // Matching against a list of one also demands that exactly one order was sent.
  expect(await bodies("POST /api/order/create")).toMatchObject([{ receiverId: "1000021" }]);
});

test("an order placed right after another default was chosen goes there", async () => {
  await openReceivers();
  // The change takes 500 ms and reading the default 1500 ms, so the first press on the order
  // button falls while the address is still unknown.
  await answerNext({ request: "POST /api/receiver/updateDefault", delay: 500 });
  await answerNext({ request: "GET /api/receiver/getDefaultReceiver", delay: 1500 });
  await mark("ตั้งเป็นค่าเริ่มต้น", 1);
  await press("กลับ");
  // Until the server has answered, nobody knows where the parcel has to go.
  await press("สั่งซื้อ");
  await screen.findByText(/ช้างคลาน อาคารล้านนาเพลส/);
  // The button turns as long as it takes no press.
  await waitFor(() => expect(screen.queryByRole("progressbar")).toBeNull());
  // The early press is dropped, not kept for later; only a second one places the order.
  expect(await bodies("POST /api/order/create")).toEqual([]);
  await press("สั่งซื้อ");
  await waitFor(async () => expect(await bodies("POST /api/order/create")).toHaveLength(1));
  expect(await bodies("POST /api/order/create")).toMatchObject([{ receiverId: "1000021" }]);
});

test("the page for a new address goes on only once it is saved, and forgets who has left", async () => {
  await openAs("0822222222", "lumora2");
  await openBook();
  await act(async () => navigate("AddReceiverPage"));
  await forgetRequests();
  await press("ขั้นตอนต่อไป");
  await screen.findByText("ข้อมูลต้องไม่ว่างเปล่า");

  await fill({ ...home, เบอร์โทรศัพท์: "0833333333" });
  await chooseArea("กระบี่", "เมืองกระบี่", "ปากน้ำ");
  await answerNext({
    request: "POST /api/receiver/save",
    reply: { code: 1, message: "ที่อยู่เต็มแล้ว" },
  });
  await press("ขั้นตอนต่อไป");
  await screen.findByText("ที่อยู่เต็มแล้ว");
  expect(openRoute()?.name).toBe("AddReceiverPage");

  await press("ขั้นตอนต่อไป");
  await screen.findByText("พลอย แสงทอง");
  expect(openRoute()?.name).toBe("AddressPage");
  // The refused attempt was sent too, so only the last body counts. This member already has
  // addresses, so the new one is not made the default.
  expect((await saved()).at(-1)).toEqual({ ...homeFields, isDefault: "false", areaId: paknam });

  await act(async () => navigate("AddReceiverPage"));
  await fill(home);
  // A new login while the form is open must empty it, so that nobody sees what the former member
  // typed.
  await act(() => logIn());
  await waitFor(() => expect(screen.queryByDisplayValue(home.ผู้รับสินค้า)).toBeNull());
});
