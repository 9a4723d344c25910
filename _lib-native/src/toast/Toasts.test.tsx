/*
 * Checks how long toasts stay, which ones may replace another, and how far a page's controls lift
 * them. Only the first test draws Toasts; the others read the toast atoms straight from the shared
 * cells store, which outlives a single test.
 */
import {
  createNavigationContainerRef,
  createStaticNavigation,
  type ParamListBase,
} from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, renderAsync, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import { useImperativeHandle } from "react";
import { Dimensions, View } from "react-native";
import { PaperProvider } from "react-native-paper";

import { answerNext } from "../../../test/world";
import { cells } from "../cells/cells";
import { httpGet } from "../request/httpClient";
import { addOutcomeToast, addToast, addUrgentToast, toastAtom, toastFeetAtom } from "./toast";
import { Toasts } from "./Toasts";
import { useToastsAbove } from "./useToastsAbove";

test("a toast that is shown again stays as long as a new one", async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
  render(
    <Provider store={cells}>
      <PaperProvider>
        <Toasts />
      </PaperProvider>
    </Provider>,
  );

  await act(async () => addToast("รหัสผ่านไม่ถูกต้อง"));
  await pass(5000);
  await act(async () => addToast("รหัสผ่านไม่ถูกต้อง"));
  await pass(5000);
  // Ten seconds after the first toast but only five after the second: a Snackbar stays seven
  // seconds by default, so the text is still here only because the raised count gave it a new key
  // and thus a new timer. Three more seconds make eight, and it is gone.
  expect(screen.getByText("รหัสผ่านไม่ถูกต้อง")).toBeOnTheScreen();
  await pass(3000);
  expect(screen.queryByText("รหัสผ่านไม่ถูกต้อง")).toBeNull();
});

test("a connection that stays lost does not cover what to decide by", async () => {
  addUrgentToast("ตรวจสอบก่อนลองอีกครั้ง");
  await answerNext({ request: "GET /api/public/getCurrentUser", loseReply: true });
  await expect(httpGet("/api/public/getCurrentUser")).rejects.toThrow();
  // addFailureToast leaves the text alone while it equals the urgent one.
  expect(cells.get(toastAtom)).toEqual(["ตรวจสอบก่อนลองอีกครั้ง"]);
});

test("what pages ask for around an outcome does not cover it; what is pressed after reading it may", async () => {
  const request = "GET /api/comment/toComment";
  const refused = { code: 1, message: "คุณรีวิวออเดอร์นี้แล้ว" };
  addOutcomeToast("ส่งรีวิวแล้ว");
  await answerNext({ request, reply: refused });
  await httpGet("/api/comment/toComment");
  expect(cells.get(toastAtom)).toEqual(["ส่งรีวิวแล้ว"]);

  // An outcome holds off refusals of GET requests asked less than 1000 ms after it. Moving the
  // clock on by 1500 ms puts the second request past that, so its refusal may show.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 1500);
  await answerNext({ request, reply: refused });
  await httpGet("/api/comment/toComment");
  clock.mockRestore();
  expect(cells.get(toastAtom)).toEqual([refused.message]);
});

test("a bar lifts the toasts of its own page, and of no page over it", async () => {
  const { height } = Dimensions.get("window");
  const Cart = () => {
    const { ref, onLayout } = useToastsAbove();
    // Stands in for the native view: with its top at height - 140, the hook works out height -
    // (height - 140) = 140 as the foot.
    useImperativeHandle(
      ref,
      () => ({ measureInWindow: (tell) => tell(0, height - 140, 0, 0) }) as View,
    );
    return <View testID="bar" onLayout={onLayout} />;
  };
  const Pages = createStaticNavigation(
    createNativeStackNavigator({ screens: { Cart, Help: () => null } }),
  );
  const pages = createNavigationContainerRef<ParamListBase>();
  await renderAsync(<Pages ref={pages} />);
  // The 60 only has to differ from 0, which onLayout ignores; the foot comes from the measured
  // place.
  fireEvent(screen.getByTestId("bar"), "layout", { nativeEvent: { layout: { height: 60 } } });
  expect(cells.get(toastFeetAtom)).toEqual([{ height: 140 }]);
  // Cart stays mounted under Help but loses focus, so its foot is withdrawn. Going back restores
  // it without a new layout, as the hook still holds the height.
  await act(async () => pages.navigate("Help"));
  expect(cells.get(toastFeetAtom)).toEqual([]);
  await act(async () => pages.goBack());
  expect(cells.get(toastFeetAtom)).toEqual([{ height: 140 }]);
});
