import { spawn, spawnSync } from "node:child_process";
import { existsSync, readdirSync, rmSync, statSync } from "node:fs";

/** Windows starts npm and npx through a shell only. */
const shell = process.platform === "win32";

export const offline = { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

function statusOf(command, args, env = offline) {
  console.log(`\n> ${[command, ...args].join(" ")}`);
  return spawnSync(command, args, { stdio: "inherit", env, shell }).status ?? 1;
}

/** Runs a command to its end; a failure ends the whole run with the command's own code. */
export function run(...command) {
  const status = statusOf(...command);
  if (status !== 0) process.exit(status);
}

/** Runs a command whose failure is not the end yet. */
export const succeeds = (...command) => statusOf(...command) === 0;

/** Runs commands side by side; each tells what it has to say when it is done, and all must succeed. */
export async function runTogether(...commands) {
  const runs = commands.map(async ([command, ...args]) => {
    const program = spawn(command, args, {
      stdio: ["ignore", "pipe", "pipe"],
      env: offline,
      shell,
    });
    const said = [];
    for (const stream of [program.stdout, program.stderr])
      stream.on("data", (part) => said.push(part));
    const status = await new Promise((resolve) => {
      program.on("error", () => resolve(1));
      program.on("close", (code) => resolve(code ?? 1));
    });
    process.stdout.write(`\n> ${[command, ...args].join(" ")}\n${Buffer.concat(said)}`);
    return status;
  });
  const failed = (await Promise.all(runs)).find((status) => status !== 0);
  if (failed) process.exit(failed);
}

/** Starts a program that ends with this one; what is typed goes to those with `input`. */
export function runBeside(command, args, { env = offline, input = "ignore" } = {}) {
  const program = spawn(command, args, { stdio: [input, "inherit", "inherit"], env, shell });
  process.on("exit", () => program.kill());
  return program;
}

/** Installs the packages where they are missing, or older than the lock file or our patches of them. */
export function installPackages() {
  const mark = "node_modules/.package-lock.json";
  const patches = readdirSync("patches").map((name) => `patches/${name}`);
  const changed = (file) => statSync(file).mtimeMs;
  // The folder itself tells of a patch that is gone.
  const newest = Math.max(...["package-lock.json", "patches", ...patches].map(changed));
  if (existsSync(mark) && changed(mark) >= newest) return;
  // npm sets the mark before the patches are applied: one that does not fit must stop the next run, too.
  const unmark = () => rmSync(mark, { force: true });
  process.on("exit", unmark);
  run("npm", ["ci"], process.env);
  process.off("exit", unmark);
}

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
const places = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
];

function findBrowser() {
  const onPath = names
    .map((name) => spawnSync("which", [name], { encoding: "utf8" }).stdout?.trim())
    .find(Boolean);
  return process.env.CHROMIUM || onPath || places.find((place) => existsSync(place));
}

/** The browser of the journeys; installs it where the system lets us. */
export function provideBrowser() {
  if (!findBrowser() && process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    const quiet = { stdio: "ignore" };
    spawnSync("apt-get", ["update"], quiet);
    const packages = ["chromium", "fonts-thai-tlwg", "fonts-noto-cjk"];
    spawnSync("apt-get", ["install", "-y", "--no-install-recommends", ...packages], quiet);
  }
  const browser = findBrowser();
  if (browser) return browser;
  console.error("Install Chromium or Chrome, or name it in the variable CHROMIUM.");
  process.exit(1);
}
