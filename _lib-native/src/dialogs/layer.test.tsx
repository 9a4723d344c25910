/*
 * Lays dialogs, layers and toasts over pages and checks what can be read, what takes taps and what
 * the back button reaches while they come and go. `heard` leaves out what is hidden from readers,
 * and `takesTaps` asks the shield itself. `pass` moves Jest's fake clock, so a test has to call
 * `jest.useFakeTimers` before it.
 */
import { NavigationContainer, StackActions } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, renderAsync, screen, waitFor } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { Button, Dialog, PaperProvider, Text } from "react-native-paper";

import { navigationRef } from "../navigation/navigationRef";
import { addToast } from "../toast/toast";
import { Toasts } from "../toast/Toasts";
import { Layer } from "./Layer";
import { PagesBeneath } from "./PagesBeneath";
import { ScreenDialog } from "./ScreenDialog";

const Stack = createNativeStackNavigator();

interface Asked {
  onClose?: () => void;
  first?: string;
  second?: string;
}

/**
 * Both dialogs stay mounted, and a missing question only turns `visible` off. That way a dialog
 * can be watched while it goes.
 */
const app = ({ first, second, onClose }: Asked) => (
  <PaperProvider>
    <PagesBeneath>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page">
            {() => (
              <>
                <Button>page</Button>
                {[first, second].map((question, place) => (
                  <ScreenDialog
                    key={place}
                    visible={!!question}
                    question={question}
                    onDismiss={onClose}
                  >
                    <Dialog.Content>
                      <Text>{question}</Text>
                    </Dialog.Content>
                  </ScreenDialog>
                ))}
              </>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </PagesBeneath>
  </PaperProvider>
);

/** What a phone's reader can come to. */
const heard = () => ["page", "leave?", "sure?"].filter((text) => screen.queryByText(text));

test("readers hear only what is in front, and the page again afterwards", async () => {
  const { rerenderAsync } = await renderAsync(app({}));
  expect(heard()).toEqual(["page"]);
  await rerenderAsync(app({ first: "leave?" }));
  expect(heard()).toEqual(["leave?"]);
  await rerenderAsync(app({ first: "leave?", second: "sure?" }));
  expect(heard()).toEqual(["sure?"]);
  await rerenderAsync(app({ first: "leave?" }));
  // What opens is in front at once, but the return to what lay beneath is waited for.
  await waitFor(() => expect(heard()).toEqual(["leave?"]));
  await rerenderAsync(app({}));
  await waitFor(() => expect(heard()).toEqual(["page"]));
});

test("a question stays readable while it goes, though its page has forgotten it", async () => {
  const { rerenderAsync } = await renderAsync(app({ first: "leave?" }));
  await rerenderAsync(app({}));
  // A layer that goes is hidden from readers already, so the query has to include hidden elements.
  expect(screen.getByText("leave?", { includeHiddenElements: true })).toBeTruthy();
});

/**
 * `fireEvent` returns what the handler returned, so this is true only if a shield is there and
 * claims the touch.
 */
const takesTaps = () => {
  const shield = screen.queryByTestId("takes-taps");
  return !!shield && fireEvent(shield, "startShouldSetResponder") === true;
};
/**
 * Runs inside `act`, so that what the timers set is drawn before the next check.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

test("each question takes no tap in its first half second, and the back button at once", async () => {
  jest.useFakeTimers();
  const onClose = jest.fn();
  const { rerenderAsync } = await renderAsync(app({ first: "leave?", onClose }));
  for (const question of ["leave?", "sure?"]) {
    // The first round repeats the same question, which does not restart its time. The second puts
    // another question into the open dialog, and the shield has to come back for it.
    await rerenderAsync(app({ first: question, onClose }));
    await pass(450);
    expect(takesTaps()).toBe(true);
    // Still shielded after 450 ms and free after 550, so the limit lies between the two.
    await pass(100);
    expect(takesTaps()).toBe(false);
  }
  await rerenderAsync(app({ first: "leave?", onClose }));
  // No time has passed since the question changed: the shield is up again, yet the back button has
  // to work.
  act(() => DeviceEventEmitter.emit("hardwareBackPress"));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("the second half of the tap that closes something is not for what lies beneath", async () => {
  jest.useFakeTimers();
  const over = (first: boolean, second: boolean) => (
    <PagesBeneath>
      {first && <Layer open>list</Layer>}
      {second && <Layer open>field</Layer>}
    </PagesBeneath>
  );
  const { rerenderAsync } = await renderAsync(over(true, false), { wrapper: PaperProvider });
  await rerenderAsync(over(true, true));
  // The first round closes the upper layer and uncovers the list; the second closes the list and
  // uncovers the page. Each time, what comes to light has to be shielded.
  for (const isListThere of [true, false]) {
    // Long enough for the shield of the step before to be gone, so that the one found below is
    // new.
    await pass(600);
    expect(takesTaps()).toBe(false);
    await rerenderAsync(over(isListThere, false));
    expect(takesTaps()).toBe(true);
  }
  await pass(300);
  expect(takesTaps()).toBe(false);
});

test("the second half of the tap that opens a page is not for that page", async () => {
  jest.useFakeTimers();
  const page = () => <Text>page</Text>;
  // `navigationRef` is attached here because `PagesBeneath` learns of new pages from its state
  // events.
  const pages = (
    <PagesBeneath>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Page">{page}</Stack.Screen>
          <Stack.Screen name="Next">{page}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </PagesBeneath>
  );
  await renderAsync(pages, { wrapper: PaperProvider });
  await pass(300);
  expect(takesTaps()).toBe(false);
  // A push adds a route with a key of its own, and it is the last route's key that `PagesBeneath`
  // compares.
  await act(async () => navigationRef.dispatch(StackActions.push("Next")));
  expect(takesTaps()).toBe(true);
  await pass(300);
  expect(takesTaps()).toBe(false);
});

test("a toast can be read above a question that has opened after it", async () => {
  const question = (
    <Layer open>
      <Text>leave?</Text>
    </Layer>
  );
  const { rerenderAsync } = await renderAsync(<Toasts />, { wrapper: PaperProvider });
  await act(async () => addToast("copied"));
  await rerenderAsync(<Toasts>{question}</Toasts>);
  // Matches come in the order of the tree, where later elements are drawn over earlier ones. The
  // toast has to come last, though it was added first.
  const upwards = screen.getAllByText(/leave|copied/, { includeHiddenElements: true });
  expect(upwards.map((text) => text.props.children)).toEqual(["leave?", "copied"]);
});
