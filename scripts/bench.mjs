import { installPackages, offline, provideBrowser, run } from "./steps.mjs";

installPackages();
const browser = provideBrowser();

const build = (platform, directory, env = {}) =>
  run("npx", ["expo", "export", "--platform", platform, "--output-dir", directory], {
    ...offline,
    ...env,
  });

build("web", "dist/web");
build("web", "dist/bare", { LUMORA_BARE_SHELL: "1" });
build("android", "dist/android");
run("node", ["--import", "tsx", "scripts/bench/main.ts"], { ...offline, CHROMIUM: browser });
