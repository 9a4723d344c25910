/*
 * Runs the whole set of benchmarks and prints a heading and the figures for each. One browser and
 * two page servers, for the app and for the bare shell, are opened first and shared. The
 * measurements are awaited one after the other, so that none slows another down. The goals stand
 * in the headings for the reader to compare; the exit code does not depend on them.
 */
import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";

import { openBrowser } from "../../e2e/phone";
import { servePages } from "../../e2e/servePages";
import { measureChat } from "./chat";
import { measureContacts } from "./contacts";
import { measureSwipes } from "./films";
import { measureList } from "./list";
import { measureMessenger } from "./messenger";
import { measureChats, measurePages, measureWholeLists } from "./pages";
import { measureStart } from "./start";

/**
 * Sums the bytes of the `.hbc` and `.js` files at any depth; images and other assets do not count.
 * Throws if the directory has not been built.
 */
const sizeOf = (directory: string): number =>
  readdirSync(directory, { recursive: true, encoding: "utf8" })
    .map((file) => join(directory, file))
    .filter((file) => /\.(hbc|js)$/.test(file))
    .reduce((sum, file) => sum + statSync(file).size, 0);

/**
 * Counts 1,048,576 bytes to the MiB, so 5,242,880 bytes print as "5.0 MiB".
 */
const megabytes = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(1)} MiB`;

const browser = await openBrowser();
const app = await servePages("dist/web");
/**
 * Serves as the baseline of the cold start alone; the later measurements use `app`.
 */
const bare = await servePages("dist/bare");

console.log("Cold start as a guest, on a processor 4 times slower (goal: at most 1.1 times)");
console.log(await measureStart(browser, app.url, bare.url));
console.log("A dozen pages, opened for the first time and again (goal: at most 150 ms longer)");
console.log(await measurePages(browser, app.url));
console.log("Lists that come whole, with 20 rows and with 2,000 (goal: at most 1.5 times)");
console.log(await measureWholeLists(browser, app.url));
console.log("The first rows of 20 chats and of 500 (goal: at most 1.5 times)");
console.log(await measureChats(browser, app.url));
console.log("A product list flung to its end");
console.log(await measureList({ browser, url: app.url }));
console.log("A small chat and a large one (goals: at most 1.2 and 1.5 times, at least 0.8 times)");
console.log(await measureChat({ browser, url: app.url }));
console.log("The contacts book of 50 friends and of 5,000 (goal: at most 2 times)");
console.log(await measureContacts({ browser, url: app.url }));
console.log("Swipes through films (goals: at most 2 times, 1.1 times the memory, 1 and 2 players)");
console.log(await measureSwipes(browser, app.url));
console.log("The messenger's database (goals: at most 1.5 and 1.2 times)");
console.log(await measureMessenger());
console.log(`Phone bundle: ${megabytes(sizeOf("dist/android"))} (goal: at most 8.3 MiB)`);

await browser.close();
app.server.close();
bare.server.close();
// Ends the process even if a connection or timer is still open.
process.exit(0);
