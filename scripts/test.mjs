import { mkdirSync, readFileSync, rmSync } from "node:fs";

import { installPackages, offline, provideBrowser, run, runTogether, succeeds } from "./steps.mjs";

/** Runs them all, or those of some files; returns the results of each file. */
function runUnitTests(...files) {
  const results = "dist/unit-tests.json";
  rmSync(results, { force: true });
  const options = ["--forceExit", "--json", `--outputFile=${results}`];
  if (files.length > 0) options.push("--runTestsByPath", ...files);
  const passed = succeeds("npx", ["jest", ...options]);
  const { testResults } = JSON.parse(readFileSync(results, "utf8"));
  if (!passed && !testResults.some(hasFailed)) process.exit(1);
  return testResults;
}

const hasFailed = ({ status }) => status === "failed";
const passedIn = ({ assertionResults }) =>
  assertionResults.filter(({ status }) => status === "passed").length;

installPackages();
const browser = provideBrowser();

mkdirSync("dist", { recursive: true });
await runTogether(["npm", "run", "lint"], ["npm", "run", "types"]);

// App and servers race in each test. A file with a failure is run again, with servers as they were at first;
// twice is a fault.
const first = runUnitTests();
const failed = first.filter(hasFailed);
const second = failed.length > 0 ? runUnitTests(...failed.map(({ name }) => name)) : [];
if (second.some(hasFailed)) process.exit(1);

run("npx", ["expo", "export", "--platform", "web", "--output-dir", "dist/web"]);
run("node", ["--import", "tsx", "--test", "--test-force-exit", "e2e/journeys.ts"], {
  ...offline,
  CHROMIUM: browser,
});

const results = [...first.filter((file) => !hasFailed(file)), ...second];
const count = results.reduce((sum, file) => sum + passedIn(file), 0);
console.log(`\nTests beside the journeys:\n${count} passed, 0 failed`);
for (const { name, assertionResults } of failed) {
  const tests = assertionResults.filter(hasFailed).map(({ fullName }) => fullName);
  // A file can also fail as a whole, before or after its tests.
  for (const test of tests.length > 0 ? tests : ["the file"]) {
    console.log(`passed at the second try only: ${test} (${name})`);
  }
}
