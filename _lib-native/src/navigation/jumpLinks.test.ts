/*
 * Checks where links lead by recording the addresses given to a mocked `openLink`; a link that
 * stays inside the app leaves no record.
 */
import { deviceInfoProxy } from "../config/edition";
import { openLink } from "../platform/openLink";
import { jumpTo, normalLink, toLink } from "./jumpLinks";
import { normalPath } from "./linkPaths";

const opened = () => jest.mocked(openLink).mock.calls.map(([url]) => url);

// The reset also removes answers queued by an earlier test; afterwards opening succeeds unless a
// test says otherwise.
beforeEach(() => jest.mocked(openLink).mockReset().mockResolvedValue(true));

test.each([
  ["", "/"],
  [undefined, "/"],
  ["pages/home/home", "/"],
  ["pages/item/item?itemId=7", "/pages/item/item?itemId=7"],
])("the path %p is read as %p", (path, normal) => expect(normalPath(path)).toBe(normal));

test("links of the own scheme stay inside, all others go to the system", () => {
  // The empty link is ignored and the last one has the running edition's own scheme, so only two
  // reach the system.
  ["https://a.b/m/zl/1", "nabri://screens/Chat", "", "lumora://pages/user/user"].forEach(jumpTo);
  expect(opened()).toEqual(["https://a.b/m/zl/1", "nabri://screens/Chat"]);
  expect(normalLink("lumora://pages/a?url=https://b.c")).toBe("/pages/a?url=https");
  expect(normalLink("ftp://a")).toBe("ftp://a");
});

test("download links open the store page of the app that they name", async () => {
  toLink("virtual/download/nabri");
  toLink("/virtual/download/lumora");
  deviceInfoProxy.platform = "googleplay";
  // The store app cannot be opened this once, so the store's web page has to follow.
  jest.mocked(openLink).mockResolvedValueOnce(false);
  toLink("/virtual/download/lumora");
  // That second attempt waits for the first one's promise.
  await Promise.resolve();
  expect(opened()).toEqual([
    "market://details?id=app.nabri",
    "https://lumora.example/downloads/lumora",
    "market://details?id=app.vandra",
    "https://play.google.com/store/apps/details?id=app.vandra",
  ]);
});
