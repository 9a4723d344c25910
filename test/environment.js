const ReactNativeEnvironment = require("@react-native/jest-preset/jest/react-native-env.js");

/** Hands the real network to the tests, whose preset mocks it, and closes what they opened. */
module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    this.global.__network = { fetch, FormData, Headers, Request, Response, Blob };
  }

  async teardown() {
    const { id } = this.global.__world ?? {};
    if (id) await fetch(`${process.env.LUMORA_TEST_SERVICES}/${id}`, { method: "DELETE" });
    await super.teardown();
  }
};
