/*
 * Registers the end-to-end walks with the test runner. One browser and one server of the built
 * pages are started before them and used by nearly all; a walk opens its own phone on them, hands
 * it to a function from a neighbouring module and closes it. Walks that depend on the language
 * come from a table and are registered once for each language, while the others are written out
 * singly. Every walk goes through `journey`, which gives it a second try.
 */
import { after, before, describe, test } from "node:test";
import type { Server } from "node:http";
import type { Browser } from "playwright-core";

import { followOrder, keepAndLeave } from "./afterOrder";
import { buyAtOnce, buyCart } from "./buying";
import { walkThroughAccount } from "./account";
import { borrowAndRepay } from "./borrowedMonth";
import { chatWithFriend } from "./chat";
import { buyCoupon, lookBack, takeCoupon, tryLuck } from "./campaigns";
import { earnAndSpend } from "./invitations";
import { buyCards, raiseLimit, readRejection } from "./credit";
import { openByThumbAndKey } from "./dialogs";
import { typeOverLogins } from "./expiredLogin";
import { drawCash, hearAndLeaveDraw, leaveDraw } from "./draws";
import { codeFilm } from "./codeFilm";
import { meetPeople, scannedCode } from "./people";
import { liveFirstMonth } from "./newcomerMonth";
import { openBrowser, openPhone } from "./phone";
import { servePages } from "./servePages";
import { payBack } from "./repayment";
import { findProduct } from "./shop";
import { shareCoins } from "./sharedCoins";
import { makeAndShareShorts } from "./shorts";
import { verify } from "./verification";
import { watchWithThumb } from "./thumb";
import { followCoins } from "./wallet";
import { watchSeries } from "./webSeries";
import { takeForNothing } from "./zero-price";
import { choosePlanAsMember, lookAtPhoneAsGuest } from "./product";

const languages = ["th-TH", "zh-CN"] as const;

/**
 * Both are set in `before`, after the walks have been registered. They may therefore be read only
 * inside a walk's callback; while `describe` is still registering they are undefined.
 */
let browser: Browser;
let pages: { server: Server; url: string };

before(async () => {
  browser = await openBrowser();
  // The pages come from dist/web, so that folder has to be filled before the run starts.
  pages = await servePages("dist/web");
});

after(async () => {
  // The browser goes first, so that its connections no longer keep the server from closing.
  await browser.close();
  pages.server.close();
});

/** Browser, app and servers race in each of them. One that fails is walked again, and says so; twice is a fault. */
const journey = (name: string, walk: () => Promise<void>) =>
  test(name, async (context) => {
    // The whole callback is repeated, which is why a walk has to open its phone inside it: the
    // second try then begins with a new phone instead of the state the first one broke off in.
    try {
      await walk();
    } catch (error) {
      // The first error is only noted in the report. An error from the second walk is not caught,
      // so it fails the test.
      context.diagnostic(`Failed at the first try: ${(error as Error).stack}`);
      await walk();
    }
  });

// Each walk has a phone and servers of its own, so several go on at once.
describe("journeys", { concurrency: 3 }, () => {
  journey("a member logs in and finds the tabs of the credit features", async () => {
    const { page, open, close } = await openPhone(browser, { url: pages.url });
    await open("");
    // Without a mobile number the phone starts with nobody logged in; the tab shows that the app
    // is up before the login page is opened.
    await page.getByRole("tab", { name: "บัญชี" }).waitFor();
    await open("pages/user-login-email/user-login-email");
    await page.getByRole("textbox", { name: "กรุณาใส่เบอร์โทรศัพท์" }).fill("0822222222");
    await page.getByRole("textbox", { name: "กรุณาใส่รหัสผ่าน" }).fill("lumora2");
    await page.getByRole("button", { name: "เข้าสู่ระบบ" }).click();
    // This tab appears by its name only after the login, so it serves as the proof that the
    // member's features have been loaded.
    await page.getByRole("tab", { name: "My Credit" }).waitFor();
    await close();
  });

  journey(
    "a quick thumb on a film loses no tap, and its comment is there to be pressed",
    async () => {
      const phone = await openPhone(browser, { url: pages.url, mobile: "0833333333" });
      await watchWithThumb(phone);
      await phone.close();
    },
  );

  journey("a double tap answers nothing, and keys do what thumbs do", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await openByThumbAndKey(phone);
    await phone.close();
  });

  journey(
    "what is typed as a login runs out is there for its member, and for nobody else",
    async () => {
      // The number has to be the one `typeOverLogins` starts with, because its first step is to
      // sign that member out.
      const phone = await openPhone(browser, { url: pages.url, mobile: "0851700002" });
      await typeOverLogins(phone);
      await phone.close();
    },
  );

  journey("a member buys a phone on instalments and finds it among the orders", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await buyAtOnce(phone);
    await phone.close();
  });

  journey("a member orders the cart with a coupon, to an address added on the way", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0811111111" });
    await buyCart(phone);
    await phone.close();
  });

  journey("a guest finds a phone among its kind and sees what it costs", async () => {
    const phone = await openPhone(browser, { url: pages.url });
    await lookAtPhoneAsGuest(phone);
    await phone.close();
  });

  journey("a member chooses a plan, reads the reviews and asks a question", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await choosePlanAsMember(phone);
    await phone.close();
  });

  journey("a guest finds a product and its price", async () => {
    const phone = await openPhone(browser, { url: pages.url });
    // A guest is shown the full price in the list and on the product's page, whereas the member in
    // the next walk sees 24 instalments of 1,079, together 25,896 baht.
    await findProduct(phone, { list: "24,900฿", page: "24,900฿" });
    await phone.close();
  });

  journey("a member with credit features finds it with its instalments", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await findProduct(phone, { list: "1,079฿ × 24งวด", page: "1,079฿ × 24งวด" });
    await phone.close();
  });

  // The longest come first, so that none of them is left running alone in the end.
  for (const [what, mobile, walk] of [
    ["a newcomer comes by a link, buys on credit and pays", undefined, liveFirstMonth],
    ["a member draws cash and repays it in three ways", "0851500009", borrowAndRepay],
    ["commission becomes coins, a red packet and somebody else's series", "0822222222", shareCoins],
    ["friends bring one price to zero, and are too late for another", "0822222222", takeForNothing],
    ["a newcomer registers, recovers the password and comes back", undefined, walkThroughAccount],
    ["a member is verified at the second try", "0833333333", verify],
    ["a member earns commission, withdraws a part and spends the rest", "0822222222", earnAndSpend],
    ["a member chats with a friend on a bad line", "0822222222", chatWithFriend],
    ["a member buys a member card and exchanges the bonus for another", "0822222222", buyCards],
    ["a member sends papers and gets a higher limit", "0851500005", raiseLimit],
    ["a member reads why the verification was rejected", "0851300002", readRejection],
    ["a member corrects a bank account and draws cash once", "0822222222", drawCash],
    ["the end of a draw lets everybody go", "0822222222", leaveDraw],
    ["the end of a draw lets those go who have an offer to hear", "0851500008", hearAndLeaveDraw],
    ["a member pays back draws and the month's bill", "0851600002", payBack],
    ["a paid order is followed to the door and reviewed", "0851700001", followOrder],
    ["a member keeps, asks, checks in, takes a coupon and leaves", "0851700002", keepAndLeave],
    ["a member buys coins, gives them away and finds each step", "0822222222", followCoins],
    ["a member watches a series into its lock and buys the rest", "0852100001", watchSeries],
    ["a member draws a prize in a hurry and pays once", "0822222222", tryLuck],
    ["a member buys a coupon by bank transfer and can use it", "0822222222", buyCoupon],
    ["a member takes a coupon from a link, logging in on the way", undefined, takeCoupon],
    ["a member looks back on the year, up to the whole report", "0822222222", lookBack],
    ["a member makes a short, shares and deletes", "0833333333", makeAndShareShorts],
  ] as const) {
    // The languages form the inner loop, so both versions of a walk stand next to each other and
    // the order of the table is kept. Its 24 rows become 48 tests.
    for (const language of languages) {
      journey(`${what}, in ${language}`, async () => {
        // Rows with an undefined number start without a login, for people who register or log in
        // on the way. Many rows share a number; they may do so because the member's data belongs
        // to the walk's own servers.
        const phone = await openPhone(browser, { url: pages.url, language, mobile });
        // A function in the table is called with the phone and the language, so a new row needs
        // one that accepts these two.
        await walk(phone, language);
        await phone.close();
      });
    }
  }

  for (const language of languages) {
    journey(
      `a member finds friends, leads a group and keeps a nuisance away, in ${language}`,
      async () => {
        // The film for the camera is handed over when the browser is launched, so this walk cannot
        // use the shared one. It has to close its own browser as well, after the phone.
        const filmed = await openBrowser(codeFilm(scannedCode));
        const phone = await openPhone(filmed, { url: pages.url, language, mobile: "0822222222" });
        await meetPeople(phone, language);
        await phone.close();
        await filmed.close();
      },
    );
  }
});
