/*
 * Checks in what order a question dialog calls back, and what dismissing it does. Each test mounts
 * the dialog through one helper and gets back an array that the callbacks fill, so order and
 * number can both be compared. The dialog is drawn with `visible` fixed, so it stays up after
 * "closes" and a second answer can still be pressed.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, renderAsync, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { PaperProvider } from "react-native-paper";

import { QuestionDialog } from "./QuestionDialog";

const Stack = createNativeStackNavigator();

async function ask(dismissable?: boolean) {
  const events: string[] = [];
  await renderAsync(
    <PaperProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page">
            {() => (
              <QuestionDialog
                visible
                text="Pay 3 coins?"
                answers={[
                  { text: "Pay", act: () => events.push("pays") },
                  { text: "Check", act: () => events.push("checks"), stays: true },
                ]}
                dismissable={dismissable}
                onClose={() => events.push("closes")}
              />
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </PaperProvider>,
  );
  return events;
}

const dismiss = () => {
  // Both ways out are tried in one go, hence two "closes" or none at all.
  fireEvent.press(screen.getByTestId("modal-backdrop"));
  act(() => DeviceEventEmitter.emit("hardwareBackPress"));
};

test("an answer closes the question before it acts, unless it needs it open", async () => {
  const events = await ask();
  fireEvent.press(screen.getByText("Pay"));
  // `splice(0)` empties the array as it returns it, so the next expectation sees only what "Check"
  // adds.
  expect(events.splice(0)).toEqual(["closes", "pays"]);
  fireEvent.press(screen.getByText("Check"));
  expect(events).toEqual(["checks"]);
});

test.each([
  [undefined, ["closes", "closes"]],
  [false, []],
])(
  "a tap beside it and the back button, with dismissable %s: %j",
  async (dismissable, expected) => {
    const events = await ask(dismissable);
    dismiss();
    expect(events).toEqual(expected);
  },
);
