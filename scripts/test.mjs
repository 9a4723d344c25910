import { mkdirSync, readFileSync } from "node:fs";

import { installPackages, offline, provideBrowser, run, runTogether } from "./steps.mjs";

installPackages();
const browser = provideBrowser();

mkdirSync("dist", { recursive: true });
await runTogether(["npm", "run", "lint"], ["npm", "run", "types"]);
run("npx", ["jest", "--forceExit", "--json", "--outputFile=dist/unit-tests.json"]);
run("npx", ["expo", "export", "--platform", "web", "--output-dir", "dist/web"]);
run("node", ["--import", "tsx", "--test", "--test-force-exit", "e2e/journeys.ts"], {
  ...offline,
  CHROMIUM: browser,
});

const { numPassedTests, numFailedTests, testResults } = JSON.parse(
  readFileSync("dist/unit-tests.json", "utf8"),
);
console.log(`\nTests beside the journeys:\n${numPassedTests} passed, ${numFailedTests} failed`);
for (const { name, assertionResults } of testResults) {
  for (const { fullName, invocations } of assertionResults) {
    if (invocations > 1) console.log(`passed at the second try only: ${fullName} (${name})`);
  }
}
