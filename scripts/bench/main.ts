import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";

import { openBrowser } from "../../e2e/phone";
import { servePages } from "../../e2e/servePages";
import { measureStart } from "./start";

const sizeOf = (directory: string): number =>
  readdirSync(directory, { recursive: true, encoding: "utf8" })
    .map((file) => join(directory, file))
    .filter((file) => /\.(hbc|js)$/.test(file))
    .reduce((sum, file) => sum + statSync(file).size, 0);

const megabytes = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(1)} MiB`;

const browser = await openBrowser();
const app = await servePages("dist/web");
const bare = await servePages("dist/bare");

const start = await measureStart(browser, app.url, bare.url);
console.log(`
Cold start, processor 4 times slower (median):
  app ${start.app.toFixed(0)} ms, bare shell ${start.bare.toFixed(0)} ms: ${start.ratio.toFixed(2)} times
Phone bundle: ${megabytes(sizeOf("dist/android"))}`);

await browser.close();
app.server.close();
bare.server.close();
