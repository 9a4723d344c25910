/*
 * Drives the gallery through what a chat does to it: pictures arrive while one is open, a finger
 * swipes, the chat goes away. Message records are converted to images, drawn, and opened by id
 * through the shared visibleAtom, which the tests read back. That atom lives outside the rendered
 * tree, so its value can be checked after unmounting.
 */
import { act, render, screen } from "@testing-library/react-native";
import { PaperProvider } from "react-native-paper";

import { cells } from "../../cells/cells";
import { convertDbMessageWithBody } from "../../messenger/body/messageWithBody";
import { newObjectId } from "../../messenger/database/objectId";
import { ImageGalleryViewer } from "./ImageGalleryViewer";
import { showImageGalleryViewer, visibleAtom } from "./visibleMedia";

// The tree is drawn without a navigator, which the real useIsFocused needs; the rest of the module
// stays real.
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

/**
 * JSON.stringify drops an undefined FH, so picture("b") yields a body without that key.
 */
const picture = (P: string, FH?: string) =>
  convertDbMessageWithBody([
    {
      id: newObjectId(),
      createdTime: new Date(),
      channel: "P_2",
      fromId: "2",
      body: JSON.stringify({ C: "P", P, FH }),
      contentType: "P",
    },
  ])[0]!;

const draw = (images: ReturnType<typeof picture>[]) => (
  <PaperProvider>
    <ImageGalleryViewer images={images} />
  </PaperProvider>
);
const download = () => screen.queryByRole("button", { name: "ดาวน์โหลด" });

test("the viewer stays with its picture when others come in before it, and closes with its chat", () => {
  const [locked, free] = [picture("a", "D"), picture("b")];
  render(draw([free, locked]));
  act(() => showImageGalleryViewer(locked.id));
  screen.getByRole("button", { name: "ปิด" });
  expect(download()).toBeNull();
  screen.rerender(draw([picture("c"), locked, free]));
  expect(download()).toBeNull();
  act(() => showImageGalleryViewer(free.id));
  expect(download()).not.toBeNull();
  screen.unmount();
  expect(cells.get(visibleAtom).visible).toBe(false);
});

test("a swipe turns one page to its side, also when a message comes in meanwhile", () => {
  const [first, second, third] = [picture("a"), picture("b"), picture("c")];
  render(draw([first, second, third]));
  act(() => showImageGalleryViewer(second.id));
  let time = 0;
  // Equals the first touch's position, so the grant itself counts as no movement.
  let before = 300;
  const finger = (event: string, at: number) => {
    const touch = {
      touchActive: true,
      currentPageX: at,
      previousPageX: before,
      currentPageY: 0,
      previousPageY: 0,
      currentTimeStamp: ++time,
    };
    // The next event must start where this one ended: 300 to 250, then 250 to 200.
    before = at;
    const touchHistory = {
      touchBank: [touch],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    };
    act(() => screen.getByTestId("swiped").props[event]({ touchHistory, nativeEvent: {} }));
  };
  finger("onResponderGrant", 300);
  finger("onResponderMove", 250);
  screen.rerender(draw([first, second, third, picture("d")]));
  finger("onResponderMove", 200);
  finger("onResponderRelease", 200);
  // The finger went 100 to the left in all, across a redraw with a fourth picture, and must land
  // one page on.
  expect(cells.get(visibleAtom).id).toBe(third.id);
});
