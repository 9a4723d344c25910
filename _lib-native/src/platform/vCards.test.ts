/*
 * Joins four cards into one file and compares the whole list, so the order of people counts too.
 */
import { readVCards } from "./vCards";

const card = (...lines: string[]) => ["BEGIN:VCARD", ...lines, "END:VCARD"].join("\r\n");

test("reads the people in a vCard file, whoever wrote it", () => {
  const file = [
    card("VERSION:3.0", "N:ใจดี;มะลิ;;;", "FN:มะลิ ใจดี", "TEL;TYPE=CELL:081-111 1111"),
    // An old phone: bytes, and a line that goes on.
    card(
      "VERSION:2.1",
      "N;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:;=E0=B8=9E=\r\n=E0=B9=88=E0=B8=AD;;;",
      "TEL;CELL:0822222222",
      "TEL;HOME:021234567",
    ),
    card("VERSION:4.0", "FN:Smith\\, Anna", "item1.TEL;VALUE=uri:tel:+66-83\r\n -333-3333"),
    card("VERSION:3.0", "FN:ไม่มีเบอร์"),
  ].join("\r\n");

  // The second card has no FN, so its name comes from N once END is reached.
  expect(readVCards(file)).toEqual([
    { name: "มะลิ ใจดี", numbers: ["081-111 1111"] },
    { name: "พ่อ", numbers: ["0822222222", "021234567"] },
    { name: "Smith, Anna", numbers: ["+66-83-333-3333"] },
    { name: "ไม่มีเบอร์", numbers: [] },
  ]);
  // Without a BEGIN line there is no person to fill, and the line is skipped.
  expect(readVCards("not a vCard")).toEqual([]);
});
