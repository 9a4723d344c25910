import { parseArgs } from "node:util";

import { openBrowser, openPhone } from "./phone";

/**
 * Takes a picture of one screen of the app that `npm start` runs:
 *
 *   npm run look -- pages/user/user --as 0822222222 --zh --dark --to mine.png
 */
const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: "string" },
    zh: { type: "boolean" },
    dark: { type: "boolean" },
    /** What the phone's own clock shows, such as 2024-04-12. */
    date: { type: "string" },
    to: { type: "string", default: "screen.png" },
    url: { type: "string", default: "http://localhost:8081" },
    /** Texts to press one after the other before the picture is taken. */
    press: { type: "string", multiple: true, default: [] },
    /** Milliseconds for pictures and animations to come to rest. */
    rest: { type: "string", default: "1500" },
  },
});

const browser = await openBrowser();
const phone = await openPhone(browser, {
  url: values.url,
  language: values.zh ? "zh-CN" : "th-TH",
  colorScheme: values.dark ? "dark" : "light",
  mobile: values.as,
});
phone.page.on("console", (message) => {
  if (message.type() === "error") console.log(message.text().slice(0, 600));
});
phone.page.on("pageerror", (error) => console.log(error.message));
if (values.date) await phone.page.clock.install({ time: new Date(`${values.date}T12:00+07:00`) });
await phone.open(positionals[0] ?? "");
// The tabs stay in the page, hidden, while another screen lies over them.
const drawn = phone.page.locator('[role="tablist"], [role="heading"], [role="button"]');
await drawn.filter({ visible: true }).first().waitFor();
// Scripts that the running sources are asked for the first time take a while.
const loading = phone.page.locator('[role="progressbar"]:not([aria-valuenow])');
const hasLoaded = loading
  .filter({ visible: true })
  .first()
  .waitFor({ state: "hidden", timeout: 30_000 });
await hasLoaded.catch(() => console.log("The page still loads."));
for (const text of values.press) await phone.page.getByText(text).last().click();
await phone.page.waitForTimeout(Number(values.rest));
await phone.page.screenshot({ path: values.to });
await phone.close();
await browser.close();
