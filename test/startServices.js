/**
 * Starts the local services before the tests and passes their address and a temporary directory on
 * through environment variables.
 */
const { spawn } = require("node:child_process");
const { mkdtempSync } = require("node:fs");
const { tmpdir } = require("node:os");
const { join } = require("node:path");
const { createInterface } = require("node:readline");

/** One program of local services for the whole run. */
module.exports = async function startServices() {
  const services = spawn("node", ["--import", "tsx", "local-services/forTests.ts"], {
    stdio: ["ignore", "pipe", "inherit"],
  });
  globalThis.__services = services;
  process.env.LUMORA_TEST_FILES = mkdtempSync(join(tmpdir(), "lumora-tests-"));
  // The first line printed is the address. An exit before it fails the start; a later one finds
  // the promise settled.
  process.env.LUMORA_TEST_SERVICES = await new Promise((resolve, reject) => {
    createInterface(services.stdout).once("line", resolve);
    services.once("exit", (code) => reject(new Error(`The local services ended with ${code}.`)));
  });
};
