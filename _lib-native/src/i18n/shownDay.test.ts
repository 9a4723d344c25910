/*
 * Checks that a date long past is written by the device's language: in Thai the year 2020 becomes
 * 2020 + 543 = 2563, in Chinese it stays.
 */
import { preferredLanguageTag } from "../platform/deviceLocale";

test.each([
  ["th-TH", "05/01/2563", "05/01/2563 09:30"],
  ["zh-CN", "05/01/2020", "05/01/2020 09:30"],
])("in %s a comment of long ago is from %s, a message from %s", (language, comment, message) => {
  jest.mocked(preferredLanguageTag).mockReturnValue(language);
  // The language is fixed when its module loads, so each case needs fresh modules, loaded after
  // the mock has its value.
  jest.isolateModules(() => {
    jest.doMock("../platform/deviceLocale", () => ({ preferredLanguageTag }));
    const { dateToDisplayFromNow } = jest.requireActual<
      typeof import("../web-series/comments/dateToDisplayFromNow")
    >("../web-series/comments/dateToDisplayFromNow");
    const { dateToDisplay } = jest.requireActual<
      typeof import("../messenger/messages/dateToDisplay")
    >("../messenger/messages/dateToDisplay");
    expect(dateToDisplayFromNow("2020-01-05T09:30")).toBe(comment);
    expect(dateToDisplay("2020-01-05T09:30")).toBe(message);
  });
});
