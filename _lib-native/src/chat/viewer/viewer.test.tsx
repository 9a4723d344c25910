import { act, render, screen } from "@testing-library/react-native";
import { PaperProvider } from "react-native-paper";

import { cells } from "../../cells/cells";
import { convertDbMessageWithBody } from "../../messenger/body/messageWithBody";
import { newObjectId } from "../../messenger/database/objectId";
import { ImageGalleryViewer } from "./ImageGalleryViewer";
import { showImageGalleryViewer, visibleAtom } from "./visibleMedia";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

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
