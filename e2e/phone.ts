import { chromium, type Browser, type Page } from "playwright-core";

import { World } from "../local-services/world";

/** Its camera shows a pattern, or a film. */
export const openBrowser = (film?: string): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
    args: [
      "--disable-background-networking",
      "--disable-component-update",
      "--disable-sync",
      "--disable-quic",
      "--use-fake-device-for-media-stream",
      "--use-fake-ui-for-media-stream",
      ...(film ? [`--use-file-for-fake-video-capture=${film}`] : []),
    ],
  });

export interface PhoneSettings {
  /** Where the app is served. */
  url: string;
  language?: "th-TH" | "zh-CN";
  colorScheme?: "light" | "dark";
  /** A seeded member who is logged in from the start. */
  mobile?: string;
  /** The servers of another phone, whose members meet this one's there. They close with that phone. */
  world?: World;
}

export interface Phone {
  page: Page;
  world: World;
  /** Opens a link path, as a link from outside does. */
  open: (path: string) => Promise<void>;
  close: () => Promise<void>;
}

/** A phone with the app on it, and, unless it is told whose to use, servers of its own. */
export async function openPhone(browser: Browser, settings: PhoneSettings): Promise<Phone> {
  const { url, language = "th-TH", colorScheme = "light", mobile } = settings;
  const world =
    settings.world ?? (await World.open({ shop: 0, v3: 0, v4: 0, mqtt: 0, mqttBrowser: 0 }));
  world.appUrl = url;
  const member = world.members.byMobile(mobile);
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: language,
    timezoneId: "Asia/Bangkok",
    colorScheme,
  });
  await context.addInitScript(
    ({ servers, token }) => {
      Object.assign(globalThis, { lumoraSettings: servers });
      if (token && !localStorage.getItem("seeded")) {
        localStorage.setItem("seeded", "yes");
        localStorage.setItem("Authorization", token);
      }
    },
    {
      servers: {
        shopUrl: world.shopUrl,
        apiV3Url: world.apiV3Url,
        apiV4Url: world.apiV4Url,
        mqttBrowserUrl: world.chat.broker.browserUrl,
      },
      token: member && world.members.logIn(member),
    },
  );
  // A walk through the running sources goes on when somebody saves a file.
  await context.routeWebSocket(/:80\d\d\/(hot|message)/, () => {});
  // A machine that runs several walks at once is slow.
  context.setDefaultTimeout(60_000);
  const page = await context.newPage();
  return {
    page,
    world,
    open: async (path) => {
      await page.goto(`${url}/${path.replace(/^\//, "")}`);
    },
    close: async () => {
      await context.close();
      if (!settings.world) await world.close();
    },
  };
}
