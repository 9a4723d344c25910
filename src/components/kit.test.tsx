/*
 * Draws the kit's components inside the providers they need and checks what they show and what
 * they report to their handlers. The tests go through `draw`, which puts the element on the one
 * screen of a small navigator, and then press, type or let time pass. Handlers are mocks that
 * change no props, so a component that is controlled by its caller must stay as it was drawn. The
 * product tests use the gallery's sample goods, so their expected amounts depend on the values
 * there.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, renderAsync, screen, userEvent } from "@testing-library/react-native";
import { useVisitData } from "lib-native";
import { useState } from "react";
import { DeviceEventEmitter, Text } from "react-native";
import { PaperProvider } from "react-native-paper";

import type { ProductSummary } from "../store/productRecords";
import { ButtonItem, CheckboxItem, InputItem, InputNumber, ItemList, Loading, Popup } from ".";
import { sampleGoods } from "./gallery/sampleGoods";

/**
 * Created once, outside the component: a navigator made during a render would be a new type each
 * time and lose the state of the screen below it.
 */
const Stack = createNativeStackNavigator();

/**
 * The screen takes a callback and not a fixed component, so a rerender hands it the new children
 * while the state inside them lives on. The sheet test depends on that.
 */
const Screen = ({ children }: { children: React.ReactNode }) => (
  <PaperProvider>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Kit">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </PaperProvider>
);

/**
 * The wrapper also applies to rerenderAsync, so the tests pass it the bare element.
 */
const draw = (element: React.ReactElement) => renderAsync(element, { wrapper: Screen });

test("a disabled button takes neither a press nor a long one", async () => {
  const onClick = jest.fn();
  const { rerenderAsync } = await draw(<ButtonItem text="OK" disabled onClick={onClick} />);
  await userEvent.press(screen.getByText("OK"));
  await userEvent.longPress(screen.getByText("OK"));
  expect(onClick).not.toHaveBeenCalled();

  await rerenderAsync(<ButtonItem text="OK" onClick={onClick} />);
  await userEvent.press(screen.getByText("OK"));
  await userEvent.longPress(screen.getByText("OK"));
  // The long press counts as a click too, hence 2. This also shows that both gestures do reach an
  // enabled button, which gives the zero above its meaning.
  expect(onClick).toHaveBeenCalledTimes(2);
});

test("the caller's style wins over the button's own", async () => {
  // The style is given as `background` but read back as `backgroundColor`, so this covers the
  // translation as well as the order of the styles.
  await draw(<ButtonItem text="OK" type="primary" compStyle={{ background: "#FFC107" }} />);
  expect(screen.getByRole("button")).toHaveStyle({ backgroundColor: "#FFC107" });
});

test("a check box without a handler leaves the tap to the row around it", async () => {
  const onPress = jest.fn();
  await draw(
    <CheckboxItem onClick={onPress}>
      <CheckboxItem checked>
        <Text>เลือก</Text>
      </CheckboxItem>
    </CheckboxItem>,
  );
  await userEvent.press(screen.getByText("เลือก"));
  // Exactly one call: the inner box must neither swallow the tap nor let it count twice.
  expect(onPress).toHaveBeenCalledTimes(1);
});

describe("a text field", () => {
  test("hands on the text, and the empty text when it is cleared", async () => {
    const onInput = jest.fn();
    await draw(<InputItem value="สมชาย" onInput={onInput} />);
    const field = screen.getByDisplayValue("สมชาย");
    fireEvent.changeText(field, "สมหญิง");
    await userEvent.press(screen.getByRole("button", { name: "ล้างข้อความ" }));
    expect(onInput.mock.calls).toEqual([["สมหญิง"], [""]]);
    // The `value` prop has not changed, so the field still shows it after both the typing and the
    // clearing.
    expect(field).toHaveDisplayValue("สมชาย");
    expect(field).toHaveProp("maxLength", 140);
  });

  test.each([
    { value: "", iconCloses: true },
    { value: "สมชาย", iconCloses: false },
  ])("offers no clearing with %j", async (props) => {
    await draw(<InputItem {...props} />);
    expect(screen.queryByRole("button")).toBeNull();
  });
});

// A missing number counts as 0, so plus asks for 1. An undefined `less` means that the minus
// button must report nothing.
test.each([
  { num: undefined, less: undefined, more: 1 },
  { num: 1, less: undefined, more: 2 },
  { num: 250, less: 249, more: 251 },
])("the stepper at $num asks for $less or $more", async ({ num, less, more }) => {
  const onChange = jest.fn();
  await draw(<InputNumber num={num} onChange={onChange} />);
  await userEvent.press(screen.getByRole("button", { name: "ลดจำนวน" }));
  await userEvent.press(screen.getByRole("button", { name: "เพิ่มจำนวน" }));
  // The filter drops the undefined entries, so at 1 the expected calls are just [2]. It would drop
  // a 0 as well, so 0 cannot serve as an expected value in the table.
  expect(onChange.mock.calls.flat()).toEqual([less, more].filter(Boolean));
});

describe("a sheet", () => {
  // Holds its text in its own state, so unmounting it would lose what was typed.
  function Note() {
    const [note, setNote] = useState("");
    return <InputItem value={note} onInput={setNote} placeholder="หมายเหตุ" iconCloses={false} />;
  }

  test("keeps what was typed in it while it is hidden", async () => {
    const { rerenderAsync } = await draw(<Popup visible children={<Note />} />);
    fireEvent.changeText(screen.getByPlaceholderText("หมายเหตุ"), "ชั้น 3");
    await rerenderAsync(<Popup visible={false} children={<Note />} />);
    // The query passes over hidden elements, so null does not mean that the field is unmounted;
    // the text found again below proves that it was kept.
    expect(screen.queryByPlaceholderText("หมายเหตุ")).toBeNull();
    await rerenderAsync(<Popup visible children={<Note />} />);
    expect(screen.getByDisplayValue("ชั้น 3")).toBeVisible();
  });

  test("asks to close on its mask, its cross and the back button, not on its content", async () => {
    // The mock leaves `visible` true, so the sheet stays open and the three ways of closing can be
    // tried one after another.
    const onClose = jest.fn();
    await draw(
      <Popup visible onClose={onClose}>
        <Text>ชำระเงิน</Text>
      </Popup>,
    );
    await userEvent.press(screen.getByText("ชำระเงิน"));
    expect(onClose).not.toHaveBeenCalled();
    await userEvent.press(screen.getByTestId("popup-mask"));
    await userEvent.press(screen.getByRole("button", { name: "ปิด" }));
    act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    expect(onClose).toHaveBeenCalledTimes(3);
    expect(screen.getByText("ชำระเงิน")).toBeVisible();
  });
});

test("a page calls its data lost only once no answer can come any more", async () => {
  // Must come before the page is drawn, or its waiting time would be set on the real clock.
  jest.useFakeTimers();
  // Each request puts its own resolver here, so calling it ends the latest one without data.
  let lose = () => {};
  function Page() {
    const { failed, retry } = useVisitData(
      () => new Promise<undefined>((resolve) => (lose = () => resolve(undefined))),
    );
    return <Loading onRetry={failed ? retry : undefined} />;
  }
  const texts = ["Loading...", "โหลดข้อมูลไม่สำเร็จ", "ลองอีกครั้ง"] as const;
  // Filters `texts`, so the result keeps their order wherever they stand on the screen.
  const shown = () => texts.filter((text) => screen.queryByText(text));
  const [loading, lost, tryAgain] = texts;

  await draw(<Page />);
  expect(shown()).toEqual([loading]);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  // After ten seconds a retry is offered, but the page still says loading, because the request is
  // open and may yet be answered.
  expect(shown()).toEqual([loading, tryAgain]);
  await act(async () => lose());
  expect(shown()).toEqual([lost, tryAgain]);
  await act(async () => void fireEvent.press(screen.getByText(tryAgain)));
  expect(shown()).toEqual([loading]);
  jest.useRealTimers();
});

describe("a list of products", () => {
  const navigate = jest.fn();
  // Position 0 carries the Father's Day tag, 0 % 4 being 0; it is switched off here so that the
  // test can expect no tag.
  const product = { ...sampleGoods[0]!, fatherDayFlag: false };
  const drawList = async (list: ProductSummary[], credit: boolean) => {
    await draw(
      <ItemList list={list} currentUser={{ showWithdraw: credit }} navigation={{ navigate }} />,
    );
    // Waits for all matches, since in the long list the same name returns every three rows.
    await screen.findAllByText(product.name);
  };

  test("shows the instalments to members with credit, the price to others", async () => {
    await drawList([product], true);
    expect(screen.getByText("เงินดาวน์:")).toBeVisible();
    expect(screen.getByText("1,290฿ × 10เดือน")).toBeVisible();
    expect(screen.queryByText("ราคา:")).toBeNull();
    expect(screen.queryByText("วันพ่อ")).toBeNull();
    // Without this the second drawing would stand beside the first, and the queries could find the
    // old texts.
    await screen.unmountAsync();

    await drawList([product], false);
    expect(screen.getByText("ราคา:")).toBeVisible();
    expect(screen.getByText("12,900฿")).toBeVisible();
    expect(screen.queryByText(/เดือน/)).toBeNull();
    await userEvent.press(screen.getByText(product.name));
    expect(navigate).toHaveBeenCalledWith("ItemPage", { itemId: 1 }, { pop: true });
  });

  test("draws only what can be seen of thousands", async () => {
    await drawList(sampleGoods, false);
    // Without credit the products show this label, so its count stands for the rows drawn: fewer
    // than 100 of 3000.
    expect(screen.getAllByText("ราคา:").length).toBeLessThan(100);
  });
});
