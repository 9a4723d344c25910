/*
 * Pins down the rules of the verification form: birthdays in two eras, photo lists, papers by
 * profession, and the faults of the identity and contacts pages. The clock is frozen for the whole
 * run, since the birthday rules depend on the current year. The fault tests compare keys and not
 * texts, and as the keys are compared as arrays, the order of the faults counts too.
 */
import type { AuthInfoForm } from "./authInfo";
import { daysOfBirth, fitDay, readBirthday, writeBirthday, yearsOfBirth } from "./birthday";
import { contactFaults } from "./contactFaults";
import { identityFaults } from "./identityFaults";
import { addPhoto, asPhotoList, isFull, removePhoto } from "./photoList";
import { clearedBy, jobFaults } from "./professions";

// In 2025 the years offered run from 2025 - 61 + 543 = 2507 to 2025 - 19 + 543 = 2549. A day in
// the middle of the year keeps the year the same in every time zone.
beforeAll(() => jest.useFakeTimers({ now: new Date("2025-06-01T12:00:00+07:00") }));
afterAll(() => jest.useRealTimers());

describe("the birthday", () => {
  test.each([
    ["1990-05-07", { day: "7", month: "5", year: "2533" }],
    ["2533-05-07", { day: "7", month: "5", year: "2533" }],
    ["1990-5-7", {}],
    [undefined, {}],
  ])("%s is shown with a Buddhist year", (stored, shown) => {
    // 2533 lies above 2025 + 200 and is kept, while 1990 gets 543 added, so both records show the
    // same year.
    expect(readBirthday(stored)).toEqual(shown);
    // Writing goes back to the Gregorian year whichever era the record had; an empty birthday
    // writes nothing.
    expect(writeBirthday(shown)).toBe("day" in shown ? "1990-05-07" : undefined);
  });

  // Without a year even February has 31 days. 2539 is 1996, a leap year; 2443 is 1900, which is
  // none, as it divides by 100 but not by 400.
  test.each([
    [{}, 31],
    [{ month: "2" }, 31],
    [{ month: "4", year: "2533" }, 30],
    [{ month: "2", year: "2539" }, 29],
    [{ month: "2", year: "2533" }, 28],
    [{ month: "2", year: "2443" }, 28],
  ])("%p has %i days, and a later one becomes the first", (date, days) => {
    expect(daysOfBirth(date)).toHaveLength(days);
    expect(fitDay({ ...date, day: String(days) }).day).toBe(String(days));
    expect(fitDay({ ...date, day: String(days + 1) }).day).toBe("1");
  });

  test("may lie 19 to 61 years back", () => {
    const years = yearsOfBirth().map(({ value }) => value);
    expect([years.length, years[0], years.at(-1)]).toEqual([43, "2507", "2549"]);
  });
});

test("a list holds five photos, and keeps the comma behind each", () => {
  const four = "a,b,c,d,";
  // An empty text becomes undefined, and a list that already ends with a comma is not given
  // another.
  expect([undefined, "", "a", "a,"].map(asPhotoList)).toEqual([undefined, undefined, "a,", "a,"]);
  // "a,b,c,d," splits into five parts, the last one empty; the fifth photo makes it six, which
  // counts as full.
  expect([isFull(undefined), isFull(four), isFull(addPhoto(four, "e"))]).toEqual([
    false,
    false,
    true,
  ]);
  expect([addPhoto(undefined, "a"), removePhoto("a,", 0), removePhoto("a,b,c,", 1)]).toEqual([
    "a,",
    "",
    "a,c,",
  ]);
});

test("each profession wants its papers, and voids those of the others", () => {
  expect(Object.keys(jobFaults({}))).toEqual(["profession"]);
  expect(Object.keys(jobFaults({ profession: "STUDENT" }))).toEqual([
    "studentCardImg",
    "authBankFlow",
  ]);
  // One paper for each required slot, so that what disappears was voided by the profession.
  const papers: AuthInfoForm = { studentCardImg: "s,", salarySheetImg: "p,", authBankFlow: "b," };
  const left = (profession: keyof typeof clearedBy) => {
    // The entry must come after the papers, or its undefined values would not overwrite them.
    const form = { ...papers, ...clearedBy[profession], profession };
    const kept = Object.keys(papers).filter((slot) => form[slot as keyof typeof papers]);
    return [kept.join(), Object.keys(jobFaults(form)).join()];
  };
  // Both sides of each pair matter: the papers that survive the change, then the required ones now
  // missing.
  expect(left("FUNCTIONARY")).toEqual(["salarySheetImg", ""]);
  // The bank statement stays, out of sight.
  expect(left("WHITE_COLLAR")).toEqual(["salarySheetImg,authBankFlow", ""]);
  expect(left("STUDENT")).toEqual(["studentCardImg,authBankFlow", ""]);
  // OTHER voids the salary sheet and needs one as well, so it has to be handed in anew.
  expect(left("OTHER")).toEqual(["studentCardImg", "salarySheetImg"]);
});

describe("on the identity page", () => {
  const complete: AuthInfoForm = {
    personName: "มะลิ",
    idCardNo: "1234567890123",
    idCardFrontImg: "f",
    idCardBackImg: "b",
    email: "a@b",
    line: "mali",
    birthday: "1990-05-07",
  };

  // Each row changes a complete form. The long address has 50 + 12 = 62 characters, over the limit
  // of 60, and the last row shows that faults follow the order of the checks, not of the changes.
  test.each<[AuthInfoForm, boolean, string[]]>([
    [{}, true, []],
    [{}, false, ["registerPhone", "phoneCaptcha"]],
    [{ idCardNo: "123456789012" }, true, ["idCardNo"]],
    [{ idCardNo: "123456789012a" }, true, ["idCardNo"]],
    [{ email: `${"a".repeat(50)}@example.com` }, true, ["email"]],
    [{ email: "a@-b.com" }, true, ["email"]],
    [{ email: "a b@c.com" }, true, ["email"]],
    [{ birthday: undefined, idCardBackImg: "" }, true, ["idCardBackImg", "birthday"]],
  ])("%p (mobile known: %p) leaves to mend: %p", (changes, hasMobile, faults) => {
    expect(Object.keys(identityFaults({ ...complete, ...changes }, hasMobile))).toEqual(faults);
  });
});

describe("on the contacts page", () => {
  const own = "0899999999";
  const complete: AuthInfoForm = {
    maritalStatus: "SINGLE",
    relationShip: "PARENT",
    relationShip2: "FRIEND",
    relationName: "แม่",
    relationName2: "ก้อง",
    relationPhone: "0812345678",
    relationPhone2: "0898765432",
  };

  test("one empty field after the other is asked for", () => {
    const form: AuthInfoForm = {};
    const asked: string[] = [];
    // Each round fills in the field that was asked for. It ends when no fault is left, and a
    // second fault at any point fails the test.
    for (;;) {
      const [field, ...others] = Object.keys(contactFaults(form, own));
      expect(others).toEqual([]);
      if (!field) break;
      asked.push(field);
      Object.assign(form, { [field]: complete[field as keyof AuthInfoForm] });
    }
    expect(asked).toEqual([
      "maritalStatus",
      "relationShip",
      "relationShip2",
      "relationName",
      "relationName2",
      "relationPhone",
      "relationPhone2",
    ]);
  });

  // With two landlines only the first is named, because the search for a number that is no mobile
  // stops at its first find.
  test.each<[string, AuthInfoForm, string[]]>([
    ["a mobile without its zero", { relationPhone: "812345678" }, []],
    ["a landline", { relationPhone: "021234567" }, ["relationPhone"]],
    [
      "two landlines",
      { relationPhone: "021234567", relationPhone2: "021234568" },
      ["relationPhone"],
    ],
    ["a blank in a number", { relationPhone2: "089 8765432" }, ["relationPhone2"]],
    ["the same number twice", { relationPhone2: "0812345678" }, ["relationPhone2"]],
    ["the same number, once without its zero", { relationPhone2: "812345678" }, []],
    ["the member's own number", { relationPhone: own }, ["relationPhone"]],
  ])("%s", (_, changes, faults) => {
    expect(Object.keys(contactFaults({ ...complete, ...changes }, own))).toEqual(faults);
  });

  test("a later check has the last word about a number", () => {
    const ownTwice = { ...complete, relationPhone: own, relationPhone2: own };
    const faults = contactFaults(ownTwice, own);
    // The second phone is first marked as a repeat, then overwritten as the member's own number,
    // so both end with the same text.
    expect(faults.relationPhone2).toBe(faults.relationPhone);
    // Numbers are looked at while other fields are still empty.
    expect(Object.keys(contactFaults({ relationPhone: "12" }, own))).toEqual([
      "maritalStatus",
      "relationPhone",
    ]);
  });
});
