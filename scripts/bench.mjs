import { installPackages, offline, provideBrowser, run } from "./steps.mjs";

installPackages();
const browser = provideBrowser();

const build = (platform, directory, env = {}, ...options) =>
  run("npx", ["expo", "export", "--platform", platform, "--output-dir", directory, ...options], {
    ...offline,
    ...env,
  });

build("web", "dist/web");
build("web", "dist/bare", { LUMORA_BARE_SHELL: "1" });
// Without a map beside it the script would carry debug data that no phone gets.
build("android", "dist/android", {}, "--source-maps");
run("node", ["--import", "tsx", "scripts/bench/main.ts"], { ...offline, CHROMIUM: browser });
