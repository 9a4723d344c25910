/*
 * Tests the invitation page and the two functions behind it. The screen tests check that the share
 * sheet opens only once links have arrived, also after a login on the way. The table tests check
 * which link and words are shared and which poster is chosen, the latter under a fixed clock.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, navigate } from "lib-native";

import { invitationsPictures } from "../../../../assets/invitations";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { answerNext, logIn, release } from "../../../../test/world";
import { afterLoginSuccessClearCache } from "../../account/memberCaches";
import { invitationLink } from "./invitationLink";
import { invitationPoster } from "./invitationPoster";

test("a tap on the poster offers a link, once there are some", async () => {
  await logIn("0822222222", "lumora2");
  // Held back so that the first tap surely comes before there is a link.
  await answerNext({ request: "GET /d/shortShareActive", held: true });
  await drawApp();
  await act(async () => navigate("ActivePage", { spreadShareFlag: "shareHome" }));
  await screen.findByRole("button", { name: "เชิญเพื่อน" });
  await press("เชิญเพื่อน");
  expect(screen.queryByTestId("share-sheet")).toBeNull();
  await release();
  // The tap is repeated inside waitFor because the links reach the screen some time after the
  // release, and a tap before that opens nothing. getByTestId throws until the sheet is there,
  // which starts the next try.
  await waitFor(() => {
    fireEvent.press(screen.getByRole("button", { name: "เชิญเพื่อน" }));
    screen.getByTestId("share-sheet");
  });
  screen.getByText("แชร์เพื่อรับรางวัล");
});

test("who has to log in first has links to share afterwards", async () => {
  await drawApp();
  await act(async () => navigate("ActivePage"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await logIn("0822222222", "lumora2");
  // The login was made outside the screens, so the clearing of caches that goes with it is called
  // by hand.
  await act(() => afterLoginSuccessClearCache());
  await act(async () => goBack());
  await waitFor(() => {
    fireEvent.press(screen.getByRole("button", { name: "เชิญเพื่อน" }));
    screen.getByTestId("share-sheet");
  });
});

// Only "shareHome" is carried on in the link. The words follow the link after two spaces, and
// without words the copied text is the bare link.
test.each([
  ["shareHome", "มาช้อปกัน", "https://l.co/a?spreadShareFlag=shareHome", "  มาช้อปกัน"],
  ["shareMine", "มาช้อปกัน", "https://l.co/a", "  มาช้อปกัน"],
  [undefined, undefined, "https://l.co/a", ""],
])("from %s with the words %s", (flag, spreadText, shareUrl, words) => {
  const link = { shareUrl: "https://l.co/a", spreadText };
  expect(invitationLink(link, flag)).toEqual({ shareUrl, copyText: shareUrl + words });
});

// The promotion changes the poster for 2 but not for 15. An amount of 7, or no period at all,
// falls back to the general poster.
test.each([
  [{ awardAmount: 2, showPromotional: true }, "poster_2_promotion"],
  [{ awardAmount: 2 }, "poster_2"],
  [{ awardAmount: 15, showPromotional: true }, "poster_15"],
  [{ awardAmount: 7 }, "poster_new"],
  [undefined, "poster_new"],
] as const)("for %j the poster is %s", (period, name) => {
  // The offset is written out, so the result does not depend on the time zone of the machine.
  jest.useFakeTimers({ now: new Date("2025-12-01T00:00:00+07:00") });
  expect(invitationPoster(period)).toBe(invitationsPictures[name]);
  jest.setSystemTime(new Date("2025-11-30T23:59:00+07:00"));
  // One minute before December the fallback is still the November poster; the other rows are not
  // checked at that moment.
  if (name === "poster_new") {
    expect(invitationPoster(period)).toBe(invitationsPictures.poster_double11);
  }
  jest.useRealTimers();
});
