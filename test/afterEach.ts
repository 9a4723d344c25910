import { putNetworkBack, untilAnswered } from "./network";

// Replies come from real servers whenever they come, which React takes for a mistake of the test.
const unasked = /not wrapped in act|finished loading inside a test|inside an `act` scope/;
const showError = console.error;
console.error = (...words: unknown[]) => {
  if (!unasked.test(String(words[0]))) showError(...words);
};

// A machine that runs all tests at once is slow.
beforeAll(() =>
  jest
    .requireActual<typeof import("@testing-library/react-native/pure")>(
      "@testing-library/react-native/pure",
    )
    .configure({ asyncUtilTimeout: 40_000 }),
);

// The app's modules load after those of the test file, whose mocks would come too late otherwise.
beforeAll(async () => {
  await jest
    .requireActual<typeof import("../src/i18n/loadTexts")>("../src/i18n/loadTexts")
    .loadTexts();
  // Loading the app has put the platform's own network in place again.
  putNetworkBack();
});

afterEach(async () => {
  // An app that is still drawn would ask anew, as a guest, and the next test would find the answers.
  await jest
    .requireActual<typeof import("@testing-library/react-native/pure")>(
      "@testing-library/react-native/pure",
    )
    .cleanupAsync();
  await untilAnswered();
  const { cells, defaultQueryClient, removeToken, toastVisibleAtom } =
    jest.requireActual<typeof import("lib-native")>("lib-native");
  defaultQueryClient.clear();
  // The next app would show the last toast anew, and a test that waits for the same words would find it.
  cells.set(toastVisibleAtom, false);
  await removeToken();
});

// An app that was logged in keeps its chat connection, and with it the process of the tests. What it does to
// end it needs modules, too, and those load during the tests only.
afterAll(async () => {
  if (!("__hasDialled" in globalThis)) return;
  const { leaveSystem, shutSystem } = jest.requireActual<
    typeof import("../_lib-native/src/messenger/lifecycle/system")
  >("../_lib-native/src/messenger/lifecycle/system");
  const { closeMqtt } = jest.requireActual<
    typeof import("../_lib-native/src/messenger/connection/openMqtt")
  >("../_lib-native/src/messenger/connection/openMqtt");
  const { goOnAfter } = jest.requireActual<typeof import("../_lib-native/src/query/goOnAfter")>(
    "../_lib-native/src/query/goOnAfter",
  );
  // Some tests stop the clock, and some hold the messenger up for good.
  jest.useRealTimers();
  leaveSystem();
  await goOnAfter(3000, shutSystem("", false));
  await closeMqtt();
});
