/*
 * Drives the image and video viewers through button presses, a scroll and a change of screen, then
 * checks what they save, show and keep mounted. They are drawn inside a navigation stack because
 * one test leaves the screen and comes back. Buttons are found by their Thai labels, so a changed
 * label breaks these tests. Downloads are read from `phoneMedia.saved`, which is waited for after
 * each press.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import {
  act,
  fireEvent,
  renderAsync,
  screen,
  userEvent,
  waitFor,
} from "@testing-library/react-native";
import { FlatList, Text } from "react-native";
import { PaperProvider } from "react-native-paper";

import { phoneMedia } from "../../../test/phoneMedia";
import { until } from "../../../test/quickTime";
import { logIn } from "../../../test/world";
import { navigationRef } from "../navigation/navigationRef";
import type { Attachment } from "./attachment";
import { uploadVideoByBusiness } from "./attachmentUploads";
import { ImageFullScreen } from "./ImageFullScreen";
import { ImageShow } from "./ImageShow";
import { VideoRender } from "./VideoRender";

const Stack = createNativeStackNavigator();

/** On the first screen of a stack that has another one. */
const draw = (element: React.ReactElement) =>
  renderAsync(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Viewer">{() => element}</Stack.Screen>
        <Stack.Screen name="Login">{() => <Text>login</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: PaperProvider },
  );
/**
 * `getByRole` throws when no button, or more than one, has this name, so a press also checks that
 * exactly one is there.
 */
const press = (name: string) => userEvent.press(screen.getByRole("button", { name }));

test("the viewer saves the page that is open, and opens there again", async () => {
  await logIn();
  const names = ["a.jpg", "b.mp4", "c.jpg"];
  const stored = await Promise.all(names.map((name) => uploadVideoByBusiness(name, "x", "y")));
  const attachments = stored as Attachment[];
  await draw(<ImageFullScreen attachments={attachments} attachment={attachments[0]!} />);

  await press("ดูรูปภาพ");
  const list = screen.UNSAFE_getByType(FlatList);
  // The list's own layout gives the start of the third page, index 2. Half of that serves as the
  // width of a page, so the scroll reads as offset / (offset / 2) = 2, which is c.jpg.
  const { offset } = list.props.getItemLayout(null, 2);
  const nativeEvent = {
    contentOffset: { x: offset },
    contentSize: { width: 3 * offset },
    layoutMeasurement: { width: offset / 2 },
  };
  await act(async () => fireEvent.scroll(list, { nativeEvent }));
  await press("ดาวน์โหลด");
  await until(() => phoneMedia.saved.length === 1);
  await press("ปิด");
  await press("ดูรูปภาพ");
  // Nothing is scrolled after reopening: a second c.jpg shows that the page was kept, where a.jpg
  // would mean a fresh start from `attachment`.
  await press("ดาวน์โหลด");
  await until(() => phoneMedia.saved.length === 2);
  expect(phoneMedia.saved).toEqual(["c.jpg", "c.jpg"]);
});

test("a viewer steps aside for the next screen, and is there again afterwards", async () => {
  await draw(<VideoRender url="a.mp4" />);
  await press("เล่นวิดีโอ");
  const close = () => screen.queryByRole("button", { name: "ปิด" });
  expect(close()).toBeTruthy();
  await act(async () => navigationRef.navigate("Login"));
  await waitFor(() => expect(close()).toBeNull());
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(close()).toBeTruthy());
});

test("only the open page and its neighbours are in memory", async () => {
  const attachments = Array.from({ length: 9 }, (_, index) => ({
    id: `${index}`,
    url: `${index}.jpg`,
  }));
  await draw(<ImageFullScreen attachments={attachments} attachment={attachments[4]!} />);
  await press("ดูรูปภาพ");
  const shown = screen.UNSAFE_getAllByType(ImageShow).map(({ props }) => props.imageUrl);
  // The whole list is compared, so one more mounted `ImageShow`, say for 6.jpg, fails the test.
  expect(shown).toEqual(["4.jpg", "4.jpg", "5.jpg"]);
});

// Leaving `videoIsMuted` out differs from passing false: without it the first button turns the
// sound off, with false it turns the sound on.
test.each([
  [undefined, "ปิดเสียง", "เปิดเสียง"],
  [false, "เปิดเสียง", "ปิดเสียง"],
])("a film whose start is %s offers first to %s", async (videoIsMuted, first, then) => {
  await draw(<VideoRender url="a.mp4" videoIsMuted={videoIsMuted} />);
  await press("เล่นวิดีโอ");
  await press(first);
  expect(screen.getByRole("button", { name: then })).toBeTruthy();
});
