/*
 * Checks how stored developer settings become the broker configuration. Each test writes or
 * removes the stored text, then loads fresh copies of both config modules, since their atoms are
 * created on import and would otherwise carry over from test to test.
 */
import * as jotai from "jotai";

import { keyValueStore } from "../platform/keyValueStore";

/** A fresh start of the app, with what an earlier one has stored. */
async function start(stored?: string) {
  // Must be finished before the modules load: the settings atom reads the store as soon as it is
  // created.
  if (stored !== undefined) await keyValueStore.setItem("config:dev-info", stored);
  else await keyValueStore.removeItem("config:dev-info");
  let config!: typeof import("./appConfig");
  let devMode!: typeof import("./devMode");
  jest.isolateModules(() => {
    jest.doMock("jotai", () => jotai);
    // Hands the isolated modules the very store object used here; with a copy of their own they
    // would miss the stored text and the spy below.
    jest.doMock("../platform/keyValueStore", () => ({ keyValueStore }));
    config = jest.requireActual("./appConfig");
    devMode = jest.requireActual("./devMode");
  });
  return { ...config, ...devMode };
}

// Unreadable text and a JSON array give the defaults, and a partial record is filled up from them.
test.each([
  [undefined, { mqttConnectType: "mqtts", logEnabled: false }],
  ["no json", { mqttConnectType: "mqtts", logEnabled: false }],
  ["[1]", { mqttConnectType: "mqtts", logEnabled: false }],
  ['{"logEnabled":true}', { mqttConnectType: "mqtts", logEnabled: true }],
  ['{"mqttConnectType":"tcp"}', { mqttConnectType: "tcp", logEnabled: false }],
])("stored developer settings %p are read as %p", async (stored, settings) => {
  const { getDevModeConfig } = await start(stored);
  expect(await getDevModeConfig()).toEqual(settings);
});

test("what the phone's store cannot read counts as nothing", async () => {
  // Fails one read only. With nothing stored, start calls removeItem and not getItem, so the
  // failure is left for the read made while the modules load.
  jest.spyOn(keyValueStore, "getItem").mockRejectedValueOnce(new Error("cannot be read"));
  const { getAppConfigWithMqtt } = await start();
  expect(await getAppConfigWithMqtt()).toMatchObject({ mqttProtocol: "mqtts" });
});

test("the chosen transport reaches the configuration with the next connection", async () => {
  const app = await start('{"mqttConnectType":"wss"}');
  // Before the stored choice has been asked for, the configuration still holds the default
  // transport.
  expect(app.getAppConfig()).toMatchObject({ mqttProtocol: "mqtts", mqttCa: expect.anything() });
  const config = await app.getAppConfigWithMqtt();
  expect(config).toMatchObject({ mqttProtocol: "wss" });
  expect(config.mqttCa).toBeUndefined();
  expect(app.getAppConfig()).toBe(config);
});
