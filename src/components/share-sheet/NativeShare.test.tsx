/*
 * Runs the share sheet in a themed stack screen and checks what leaves it: opened links, copied
 * texts, the share callback and the close. All of these land in the one list `events`, so their
 * order can be checked as well as their number. `draw` empties that list and sets up the mocks, so
 * it has to come first in a test.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { PaperProvider } from "react-native-paper";

import { copyText } from "../../../_lib-native/src/platform/clipboard";
import { canOpenLink, openLink } from "../../../_lib-native/src/platform/openLink";
import { NativeShare } from "./NativeShare";

jest.mock("../../../_lib-native/src/platform/clipboard", () => ({ copyText: jest.fn() }));

const shareUrl = "https://shop.example/p?id=1";
const copyShareUrl = `${shareUrl}  มาช้อปกัน`;
const events: string[] = [];
const Stack = createNativeStackNavigator();

const Host = ({ children }: { children: React.ReactNode }) => (
  <PaperProvider>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Host">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </PaperProvider>
);

function draw(props: Partial<Parameters<typeof NativeShare>[0]> = {}) {
  events.length = 0;
  jest.mocked(canOpenLink).mockResolvedValue(true);
  // `push` returns the new length, so the mock both records the link and answers true, as for a
  // link that opened.
  jest.mocked(openLink).mockImplementation(async (link) => events.push(link) > 0);
  jest.mocked(copyText).mockImplementation(async (text) => void events.push(text));
  render(
    <NativeShare
      visible
      title="แชร์"
      shareUrl={shareUrl}
      copyShareUrl={copyShareUrl}
      onShareCallback={() => events.push("callback")}
      onClose={() => events.push("closed")}
      {...props}
    />,
    { wrapper: Host },
  );
}

const targets = () =>
  screen.getAllByRole("button").map((target) => target.props.accessibilityLabel);

// Links carry their text encoded, the clipboard gets it as it is.
test.each([
  ["Facebook", `u=${encodeURIComponent(shareUrl)}`],
  ["LINE", `text=${encodeURIComponent(copyShareUrl)}`],
  ["Messenger", `link=${encodeURIComponent(shareUrl)}`],
  ["SMS", encodeURIComponent(`ไม่มีค่าสมัคร ${shareUrl}`)],
  ["Copy", copyShareUrl],
])("%s gets its text; the close is told once", async (target, text) => {
  draw();
  fireEvent.press(screen.getByRole("button", { name: target }));
  // The host here never changes `visible`, so the sheet is still drawn and the target acts again;
  // only the close is held back.
  fireEvent.press(screen.getByRole("button", { name: target }));
  // `smsShare` waits for `canOpenLink` before it opens anything, so its link is recorded a turn
  // later than the others.
  await Promise.resolve();
  expect(events[0]).toBe("callback");
  expect(events.filter((event) => event === "closed")).toHaveLength(1);
  expect(events.some((event) => event.includes(text))).toBe(true);
});

test("a host hides single targets; without any text only a message is started", async () => {
  draw({ showLine: false });
  expect(targets()).toEqual(["Facebook", "Messenger", "SMS", "Copy"]);
  screen.unmount();

  draw({ shareUrl: "", copyShareUrl: undefined, onShareCallback: undefined });
  for (const name of targets()) fireEvent.press(screen.getByRole("button", { name }));
  await Promise.resolve();
  await Promise.resolve();
  // The other four targets stop at an empty text, while a message still has the advertisement.
  // "closed" comes first because the sheet closes without waiting for the share.
  expect(events).toEqual(["closed", expect.stringMatching(/^sms:\?body=Lumora/)]);
});

test("a swipe down closes the sheet, a short one does not", () => {
  draw();
  const sheet = screen.getByTestId("share-sheet");
  const touch = (pageY: number) => ({ nativeEvent: { pageY } });
  // The capture handler notes where the finger starts, and the release measures from there: 700 to
  // 720 is 20, short of the closing distance of 40, and 700 to 760 is 60, beyond it.
  const swipe = (to: number) => {
    sheet.props.onStartShouldSetResponderCapture(touch(700));
    fireEvent(sheet, "responderRelease", touch(to));
  };
  swipe(720);
  expect(events).toEqual([]);
  swipe(760);
  expect(events).toEqual(["closed"]);
});

test("the phone's back button closes the sheet before it leaves the screen", () => {
  draw();
  act(() => DeviceEventEmitter.emit("hardwareBackPress"));
  expect(events).toEqual(["closed"]);
});
