import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import { PaperProvider } from "react-native-paper";

import { cells } from "../cells/cells";
import { addToast } from "./toast";
import { Toasts } from "./Toasts";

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
  expect(screen.getByText("รหัสผ่านไม่ถูกต้อง")).toBeOnTheScreen();
  await pass(3000);
  expect(screen.queryByText("รหัสผ่านไม่ถูกต้อง")).toBeNull();
});
