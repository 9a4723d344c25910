/*
 * Checks the page-style elements by what a person sees and presses, and by the events that their
 * handlers receive. `draw` puts an element on a stack screen inside the theme and has to be
 * awaited before `screen` is asked for anything. Taps go through `userEvent`, while scrolling and
 * layout are fired with made-up measurements, which the expected pages and ends are worked out
 * from. Sheets take time to leave, so tests that close one wait with `gone`.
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
import { PaperProvider } from "react-native-paper";

import { Checkbox, Label, Picker, ScrollView, Swiper, SwiperItem, Text, View } from ".";

const Stack = createNativeStackNavigator();

/**
 * The stack gets its content from a function that closes over `children`, so a new render hands
 * the changed elements to the same screen.
 */
const Screen = ({ children }: { children: React.ReactNode }) => (
  <PaperProvider>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Form">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </PaperProvider>
);

/**
 * The wrapper also holds for `rerenderAsync`, which therefore needs just the elements.
 */
const draw = (element: React.ReactElement) => renderAsync(element, { wrapper: Screen });

/** A sheet fades before it goes. */
const gone = (text: string) =>
  waitFor(() => expect(screen.queryByText(text)).toBeNull(), { timeout: 10_000 });

describe("a picker", () => {
  test("opens the sheet of its own id and tells the position of the first equal value", async () => {
    const [province, area] = [jest.fn(), jest.fn()];
    await draw(
      <>
        <Picker
          id="province"
          range={[
            { value: 10, name: "กรุงเทพมหานคร" },
            { value: 50, name: "เชียงใหม่" },
            { value: 50, name: "Chiang Mai" },
          ]}
          onChange={province}
        >
          จังหวัด
        </Picker>
        <Picker id="area" range={[{ value: 1, name: "เมือง" }]} onChange={area}>
          ตำบล
        </Picker>
      </>,
    );
    await userEvent.press(screen.getByText("จังหวัด"));
    expect(screen.queryByText("เมือง")).toBeNull();
    await userEvent.press(screen.getByText("Chiang Mai"));
    // The pressed name stands at position 2, but its value 50 is first found at position 1, and
    // that is the position expected.
    expect(province.mock.calls).toEqual([[{ detail: { value: 1 } }]]);
    expect(area).not.toHaveBeenCalled();
    await gone("Chiang Mai");
  });

  test("says nothing when its sheet is closed without a choice", async () => {
    const onChange = jest.fn();
    await draw(
      <Picker id="city" range={[{ value: 1, name: "บางรัก" }]} onChange={onChange}>
        อำเภอ
      </Picker>,
    );
    await userEvent.press(screen.getByText("อำเภอ"));
    await userEvent.press(screen.getByTestId("modal-backdrop"));
    await gone("บางรัก");
    // Looked at after the sheet has gone, so a call made while it was closing would be caught too.
    expect(onChange).not.toHaveBeenCalled();
  });

  test("on a screen that another one covered opens again after the other has gone", async () => {
    // Both pickers get the id "province", as two screens of the same kind would have.
    const screenOf = (name: string) => (
      <Picker id="province" range={[{ value: 1, name }]}>
        {`เลือก ${name}`}
      </Picker>
    );
    const { rerenderAsync } = await draw(
      <>
        {screenOf("ก")}
        {screenOf("ข")}
      </>,
    );
    await rerenderAsync(<>{screenOf("ก")}</>);
    await userEvent.press(screen.getByText("เลือก ก"));
    // A text is matched whole, so the button "เลือก ก" does not count and only the row in the
    // opened sheet can satisfy this.
    expect(screen.getByText("ก")).toBeTruthy();
  });
});

test("of nested elements the innermost takes the tap, and texts stand in one line", async () => {
  const [outer, inner] = [jest.fn(), jest.fn()];
  await draw(
    <View onClick={outer}>
      {1290}฿<Text onClick={inner}>คัดลอก</Text>
    </View>,
  );
  await userEvent.press(screen.getByText("คัดลอก"));
  expect(outer).not.toHaveBeenCalled();
  // Found only if the number and the sign were joined into a single text. The tap adds one call to
  // `outer` and none to `inner`, which has its one call from before.
  await userEvent.press(screen.getByText("1290฿"));
  expect([outer, inner].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test("a tap on a label ticks the box in it", async () => {
  const onChange = jest.fn();
  await draw(
    <Label>
      <Checkbox value="all" onChange={onChange} />
      <Text>ทั้งหมด</Text>
    </Label>,
  );
  await userEvent.press(screen.getByText("ทั้งหมด"));
  expect(onChange).toHaveBeenCalledWith({ detail: { value: "all", checked: true } });
});

test("a scrolled page tells its end once, and again after it has grown", async () => {
  const onEnd = jest.fn();
  await draw(<ScrollView testID="page" scrollY onScrollToLower={onEnd} />);
  const scrollTo = (y: number, height: number) =>
    fireEvent.scroll(screen.getByTestId("page"), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 375, height },
        layoutMeasurement: { width: 375, height: 800 },
      },
    });
  // The window is 800 high, so offset 100 shows the page down to 900 of 2000, far from its end. At
  // 1190 there are 10 left and at 1200 none, yet both together may tell the end just once. When
  // the page has grown to 3000, offset 2200 reaches the new end and is told again.
  scrollTo(100, 2000);
  expect(onEnd).toHaveBeenCalledTimes(0);
  scrollTo(1190, 2000);
  scrollTo(1200, 2000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  scrollTo(2200, 3000);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test("a carousel tells each page that comes to rest, and goes from the last to the first", async () => {
  const onChange = jest.fn();
  await draw(
    <Swiper autoplay onChange={onChange}>
      {["หนึ่ง", "สอง", "สาม"].map((page) => (
        <SwiperItem key={page}>
          <Text>{page}</Text>
        </SwiperItem>
      ))}
    </Swiper>,
  );
  const inside = screen.getByText("หนึ่ง");
  // Gives the carousel a page width of 375, which the offsets below are multiples of. The event is
  // fired on the text and handled by an element around it.
  await act(() =>
    fireEvent(inside, "layout", { nativeEvent: { layout: { width: 375, height: 150 } } }),
  );
  const scrollTo = (x: number) =>
    act(() => fireEvent.scroll(inside, { nativeEvent: { contentOffset: { x, y: 0 } } }));
  fireEvent(inside, "touchStart");
  // 120 and 600 lie between pages and must stay silent; 375 and 750 are pages 1 and 2. Three pages
  // count from 0 to 2, so 1125 is one width past the last, and together with the closing 0 it may
  // tell page 0 only once.
  for (const x of [120, 375, 600, 750, 1125, 0]) await scrollTo(x);
  expect(onChange.mock.calls.map(([event]) => event.detail.current)).toEqual([1, 2, 0]);
});
