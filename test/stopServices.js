/**
 * Ends the services' process and deletes the run's temporary files.
 */
const { rmSync } = require("node:fs");

module.exports = function stopServices() {
  globalThis.__services.kill();
  rmSync(process.env.LUMORA_TEST_FILES, { recursive: true, force: true });
};
