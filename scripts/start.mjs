import { spawn } from "node:child_process";

import { installPackages, offline, runBeside } from "./steps.mjs";

installPackages();

const address = "http://localhost:8081/phone.html";

const services = runBeside("node", ["--import", "tsx", "local-services/main.ts"], {
  input: "inherit",
});
// The app's own tools would take single keys away from the words for the services.
const app = runBeside("npx", ["expo", "start", "--web", "--port", "8081"], {
  env: { ...offline, BROWSER: "none" },
});
// One is of no use without the other.
for (const program of [services, app]) program.on("exit", (code) => process.exit(code ?? 0));
process.on("SIGINT", () => process.exit(0));
process.on("SIGTERM", () => process.exit(0));

async function answers() {
  try {
    return (await fetch(address)).ok;
  } catch {
    return false;
  }
}

while (!(await answers())) await new Promise((resolve) => setTimeout(resolve, 500));

console.log(`\nLumora: ${address}\n`);
const openers = { darwin: ["open"], win32: ["cmd", "/c", "start"] };
const [command, ...args] = openers[process.platform] ?? ["xdg-open"];
// Where there is no desktop, the address above is all there is to open.
spawn(command, [...args, address], { stdio: "ignore" }).on("error", () => undefined);
