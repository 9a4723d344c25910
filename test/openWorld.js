const { mkdtempSync } = require("node:fs");
const { join } = require("node:path");

/**
 * Each test file talks to a world of its own, over the real network, from a phone of its own: two that
 * log the same member in must not write into one database.
 */
module.exports = async function openWorld() {
  process.env.LUMORA_TEST_FILES = mkdtempSync(join(process.env.LUMORA_TEST_FILES, "phone-"));
  const reply = await global.__network.fetch(process.env.LUMORA_TEST_SERVICES, { method: "POST" });
  global.__world = await reply.json();
};
