/*
 * Pins down which actions each kind of message offers and what a favourite keeps of it. Messages
 * are made as database rows and converted by the app's own function, so the tests also depend on
 * how a body is parsed.
 */
import { convertDbMessageWithBody } from "../../messenger/body/messageWithBody";
import { newObjectId } from "../../messenger/database/objectId";
import { actionSheetOptionsInfo, favoriteOf } from "./bubbleActions";

/**
 * The second argument overrides columns of the row, such as fromId or status; the body goes in as
 * JSON.
 */
const item = (body: object, more: object = {}) =>
  convertDbMessageWithBody([
    {
      id: newObjectId(),
      createdTime: new Date(),
      channel: "P_2",
      fromId: "2",
      text: (body as { T?: string }).T,
      body: JSON.stringify(body),
      contentType: "",
      ...more,
    },
  ])[0]!;

// Copy, forward, keep (S), remove and report (E).
test.each([
  ["T", "CFSRE", "CFSRE"],
  ["A", "FSR", "FSR"],
  ["V", "FSRE", "FSR"],
  ["P", "FSRE", "FSR"],
  ["R", "R", "R"],
  ["B", "R", "FSR"],
  ["U", "R", "FSR"],
  ["M", "FSRE", "FSR"],
  ["L", "RE", "RE"],
  ["W", "FR", "FR"],
  ["S", "", ""],
  ["Z", "", ""],
  ["", "R", "R"],
])("what a message of kind %p offers", (C, fromPerson, fromSystem) => {
  // Joins the codes into one string, so their order in the menu is checked too.
  const offered = (more?: object) => actionSheetOptionsInfo(item({ C }, more)).join("");
  // Sender 2 counts as a person and -1 as a system account. An unknown kind such as Z offers
  // nothing, while an empty kind can still be removed.
  expect([offered(), offered({ fromId: "-1" })]).toEqual([fromPerson, fromSystem]);
});

test("what nobody else could open can only be removed", () => {
  // A picture would otherwise offer FSRE; having no server id and an upload status is what cuts it
  // down to R.
  const upload = { C: "P", P: "file:///a.jpg", T: "{}" };
  for (const status of ["UpLoading", "UpLoadFail"]) {
    expect(actionSheetOptionsInfo(item(upload, { status }))).toEqual(["R"]);
  }
  // The text alone decides here, as kind T normally offers all five.
  expect(actionSheetOptionsInfo(item({ C: "T", T: "[Unknown Message]" }))).toEqual(["R"]);
});

test.each<[string, object, object | undefined]>([
  ["video", { C: "V", V: "v", T: "x" }, { favoriteType: "VIDEO", videoPosition: "v" }],
  [
    "voice",
    { C: "A", A: "a", L: 4 },
    { favoriteType: "AUDIO", audioPosition: "a", textContent: 4 },
  ],
  ["picture", { C: "P", P: "p" }, { favoriteType: "IMAGE", imagesUrls: ["p"] }],
  ["product", { C: "M", T: "1003" }, { favoriteType: "TEXT", textContent: "1003" }],
  ["nothing", { C: "T" }, undefined],
])("a %s as a favourite", (_, body, expected) => {
  // The expected fields are spread last, so the picture's list replaces the empty imagesUrls. The
  // video's text x must not appear, since its file is kept instead.
  const message = item(body);
  expect(favoriteOf(message, "77")).toEqual(
    expected && {
      favoriteSource: "MESSAGE",
      newSystemRefId: message.id,
      fromMemberId: "2",
      fromOwnerId: "77",
      imagesUrls: [],
      ...expected,
    },
  );
});
