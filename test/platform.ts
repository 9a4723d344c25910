/**
 * Stands in for what only a phone has, at the seam of `platform/` and nowhere deeper. Everything
 * above it runs as it is, against the local services.
 */

jest.mock("../_lib-native/src/platform/buildSettings", () => {
  // The factory loads the world itself, because Jest lifts `jest.mock` above the imports and lets
  // a factory use no ordinary outer variables. `world` is read from a global as its module loads,
  // so `openWorld` must have set that before anything asks for the settings. The spread turns its
  // addresses, MQTT port and certificate into settings.
  const { world } = jest.requireActual<typeof import("./world")>("./world");
  return {
    buildSettings: {
      ...world,
      mqttHost: "localhost",
      mqttWssHost: "localhost",
      mqttMessageTopic: "member/message/",
      mqttCommandTopic: "member/command/",
      lineCode: "@lumora",
      lineUrl: "https://line.me/R/ti/p/@lumora",
      facebookUrl: "https://www.facebook.com/lumora.th",
      facebookCode: "Lumora Thailand",
      crashReportUrl: "",
      storeApplicationId: "app.vandra",
      nabriApplicationId: "app.nabri",
      appStoreId: "1",
      nabriAppStoreId: "2",
      downloadPageUrl: "https://lumora.example/downloads/lumora",
      analytics: false,
      chatEditionScreens: true,
    },
  };
});

jest.mock("../_lib-native/src/platform/keyValueStore", () => {
  // The map lives as long as the mocked module: what one test stores is still there for the next,
  // unless it is removed or the module registry is reset.
  const stored = new Map<string, string>();
  return {
    keyValueStore: {
      // A key that was never stored gives null, not the undefined of the map.
      getItem: async (key: string) => stored.get(key) ?? null,
      setItem: async (key: string, value: string) => void stored.set(key, value),
      removeItem: async (key: string) => void stored.delete(key),
    },
  };
});

jest.mock("../_lib-native/src/platform/tlsStream", () => jest.requireActual("./tlsStream"));
jest.mock("../_lib-native/src/platform/sqlite", () => jest.requireActual("./sqlite"));

jest.mock("../_lib-native/src/platform/application", () => ({
  application: { id: "app.lumora", version: "3.1.2", build: "542" },
}));

jest.mock("../_lib-native/src/platform/deviceId", () => ({ readDeviceId: () => "test-device" }));

// A mock function rather than a plain one, so that a test can put the phone into another language.
jest.mock("../_lib-native/src/platform/deviceLocale", () => ({
  preferredLanguageTag: jest.fn(() => "th-TH"),
}));

// Nothing is opened; the app hears that it worked, and a test can read the link from the recorded
// call.
jest.mock("../_lib-native/src/platform/openLink", () => ({
  openLink: jest.fn(async () => true),
  canOpenLink: jest.fn(async () => true),
}));

// Null stands for a start without a link.
jest.mock("../_lib-native/src/platform/launchLink", () => ({
  launchLink: jest.fn(async () => null),
}));

jest.mock("../_lib-native/src/platform/settingsPage", () => ({
  openSettingsPage: jest.fn(async () => undefined),
}));

jest.mock("../_lib-native/src/platform/logFile", () => {
  // Undefined means that there is no file. After appending "a" and "b" it reads "ab"; after
  // `empty` the file still exists, with no text in it.
  let text: string | undefined;
  let directory = false;
  return {
    logFile: {
      directoryExists: () => directory,
      createDirectory: () => void (directory = true),
      exists: () => text !== undefined,
      // Without the fallback the first entry would begin with the word "undefined".
      append: (more: string) => void (text = (text ?? "") + more),
      empty: () => void (text = ""),
      share: jest.fn(async () => undefined),
      read: () => text,
    },
  };
});

jest.mock("../_lib-native/src/platform/notifications", () =>
  jest.requireActual("../_lib-native/src/platform/notifications.web"),
);
jest.mock("../_lib-native/src/platform/updates", () => ({
  updates: {
    fetchForNextStart: async () => undefined,
    isWaiting: jest.fn(async () => false),
    installNow: jest.fn(async () => undefined),
  },
}));
jest.mock("../_lib-native/src/platform/crashReporter", () => ({
  crashReporter: {
    start: () => undefined,
    // Gives the component back as it came, so the app is drawn without a wrapper.
    wrap: (component: unknown) => component,
    report: jest.fn(),
    tell: jest.fn(),
  },
}));
jest.mock("../_lib-native/src/platform/systemPalette", () => ({ systemPalette: undefined }));
// No alert appears and no button is pressed by itself; a test finds the buttons in the arguments
// of the call.
jest.mock("../_lib-native/src/platform/alert", () => ({ showAlert: jest.fn() }));

// A plain view loads no page, but keeps the props it was given, where a test can reach them.
jest.mock("react-native-webview", () => ({
  WebView: jest.requireActual("react-native").View,
}));

// Without a window nothing would ever measure the insets that the app waits for.
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);

// The mocks that draw on `phoneMedia` get the same module instance within one registry. A file
// that `localFiles` writes is therefore the one that `fileSize` measures.
jest.mock("../_lib-native/src/platform/picker", () => jest.requireActual("./phoneMedia").picker);
jest.mock(
  "../_lib-native/src/platform/localFiles",
  () => jest.requireActual("./phoneMedia").localFiles,
);
jest.mock("../_lib-native/src/platform/fileSize", () => ({
  fileSize: jest.requireActual("./phoneMedia").sizeOfFile,
}));
jest.mock(
  "../_lib-native/src/platform/mediaLibrary",
  () => jest.requireActual("./phoneMedia").mediaLibrary,
);
jest.mock(
  "../_lib-native/src/platform/imageManipulator",
  () => jest.requireActual("./phoneMedia").imageManipulator,
);
jest.mock(
  "../_lib-native/src/platform/recordingPermission",
  () => jest.requireActual("./phoneMedia").recordingPermission,
);
// Both camera mocks come from one module, so the check and the view share the state that a test
// sets in `phoneCamera`.
jest.mock("../_lib-native/src/platform/findCamera", () => jest.requireActual("./phoneCamera"));
jest.mock("../_lib-native/src/platform/CameraView", () => jest.requireActual("./phoneCamera"));
jest.mock("../_lib-native/src/platform/sound", () => jest.requireActual("./phoneSound").sound);
jest.mock(
  "../_lib-native/src/platform/microphone",
  () => jest.requireActual("./phoneSound").microphone,
);
jest.mock(
  "../_lib-native/src/platform/phoneBook",
  () => jest.requireActual("./phoneMedia").phoneBook,
);
// `__esModule` makes a default import yield the view itself; without it the import would be the
// object around it.
jest.mock("../_lib-native/src/platform/VideoPlayer", () => ({
  __esModule: true,
  default: jest.requireActual("react-native").View,
}));

jest.mock("../_lib-native/src/platform/FilmPlayer", () => jest.requireActual("./film"));
jest.mock("../_lib-native/src/platform/keepAwake", () => ({ keepAwake: jest.fn() }));
jest.mock("../_lib-native/src/platform/filmSound", () => ({ setFilmSound: jest.fn() }));

// Nothing is laid out here; a long list draws as many rows as a screen of this height has room for.
jest.mock("@shopify/flash-list/dist/recyclerview/utils/measureLayout", () => {
  // Gives a function that ignores what it is asked to measure. At 812 high and 100 a row, eight
  // rows fit whole and a ninth in part.
  const size = (width: number, height: number) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual("@shopify/flash-list/dist/recyclerview/utils/measureLayout"),
    measureParentSize: size(375, 812),
    measureFirstChildLayout: size(375, 812),
    measureItemLayout: size(375, 100),
  };
});
