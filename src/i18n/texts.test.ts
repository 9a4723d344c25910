/*
 * Compares the Thai and Chinese tables with each other, then looks texts up through the library as
 * screens do. The look-ups read whichever table setTexts put in place last; the second test counts
 * on Thai being there already.
 */
import { message, setTexts, strings, stringsOf } from "lib-native";

import { texts as thai } from "./th";
import { texts as chinese } from "./zh";

/**
 * Takes the name after a brace, up to a comma or the closing brace: "%{num}" gives num. Sorting
 * lets each language put its placeholders in an order of its own.
 */
const placeholders = (text: string) =>
  [...text.matchAll(/\{(\w+)[,}]/g)].map((found) => found[1]).sort();

test("every text stands in both languages, with the same placeholders", () => {
  // These tables keep what they have; a new text goes into the library's `ownTextTable.ts`.
  expect(Object.keys(thai.strings)).toHaveLength(812);
  expect(Object.keys(thai.messages)).toHaveLength(1276);
  expect(Object.keys(chinese.messages)).toHaveLength(1151);

  const differing = (["strings", "messages"] as const).flatMap((kind) => {
    const thaiTexts: Record<string, string> = thai[kind];
    return Object.entries(chinese[kind])
      .filter(([key, text]) => {
        const other = thaiTexts[key];
        // Turned into strings because two arrays are never equal by content under !==.
        return !text || (other && `${placeholders(text)}` !== `${placeholders(other)}`);
      })
      .map(([key]) => key);
  });
  // One message that no screen shows counts only in Chinese.
  expect(differing).toEqual(["wqVjT6"]);
});

test("a look-up fills in what it is given, and leaves no trace of what is missing", () => {
  expect(strings("cart_btn_settle", { num: 2 })).toBe("ชำระเงิน(2)");
  expect(strings("cart_btn_settle")).toBe("ชำระเงิน()");
  expect(strings("withdraw_withdrawPageLumora")).toBe("เปิดสมาชิก Lumora");
  // A value that looks like a placeholder itself is put in as it is and not filled in again.
  expect(message("ZrssUB", { needRepaymentAmount: "1,200", validDate: "{status}" })).toContain(
    "1,200  บาท ก่อนวันที่  {status} ก็ปิดยอดได้",
  );
  expect(message("Ed10fP", { status: "SHIPPED" })).toBe("รอรับสินค้า");
  // A name that every object inherits must not be found as if it were a status.
  expect(message("Ed10fP", { status: "constructor" })).toBe("ไม่ถูกต้อง");
  expect(stringsOf("withdraw_applystatus_", "REJECTED")).toBe("ปฏิเสธ");
  expect(stringsOf("withdraw_applystatus_", "SOMETHING_NEW")).toBe("");
});

test("a Chinese reader gets the Thai text where there is no other", () => {
  setTexts(chinese);
  expect(strings("tab_home")).toBe("首页");
  expect(strings("member_order_pendingGroupSuccessTips")).toBe(
    thai.strings.member_order_pendingGroupSuccessTips,
  );
  // The table is shared by the whole module, so Thai is put back for whatever runs next.
  setTexts(thai);
});
