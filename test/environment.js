const ReactNativeEnvironment = require("@react-native/jest-preset/jest/react-native-env.js");

/**
 * Hands the real network to the tests, whose preset mocks it, and closes what they opened. Once they are over
 * no module can be loaded any more, so nothing of the app may go on: no timer runs, no answer arrives.
 */
module.exports = class extends ReactNativeEnvironment {
  timers = [];
  isOver = false;

  constructor(config, context) {
    super(config, context);
    const unlessOver = (settle) => (outcome) => this.isOver || settle(outcome);
    const ask = (...request) =>
      new Promise((resolve, reject) => {
        fetch(...request).then(unlessOver(resolve), unlessOver(reject));
      });
    this.global.__network = { fetch: ask, FormData, Headers, Request, Response, Blob };
    for (const start of [setTimeout, setInterval]) {
      this.global[start.name] = (...timed) => {
        const timer = start(...timed);
        this.timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.isOver = true;
    for (const timer of this.timers) clearTimeout(timer);
    const { id } = this.global.__world ?? {};
    if (id) await fetch(`${process.env.LUMORA_TEST_SERVICES}/${id}`, { method: "DELETE" });
    await super.teardown();
  }
};
