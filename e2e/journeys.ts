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
import { drawCash, leaveDraw } from "./draws";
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
import { followCoins } from "./wallet";
import { watchSeries } from "./webSeries";
import { takeForNothing } from "./zero-price";
import { choosePlanAsMember, lookAtPhoneAsGuest } from "./product";

let browser: Browser;
let pages: { server: Server; url: string };

before(async () => {
  browser = await openBrowser();
  pages = await servePages("dist/web");
});

after(async () => {
  await browser.close();
  pages.server.close();
});

// Each walk has a phone and servers of its own, so several go on at once.
describe("journeys", { concurrency: 3 }, () => {
  test("a member logs in and finds the tabs of the credit features", async () => {
    const { page, open, close } = await openPhone(browser, { url: pages.url });
    await open("");
    await page.getByRole("tab", { name: "บัญชี" }).waitFor();
    await open("pages/user-login-email/user-login-email");
    await page.getByRole("textbox", { name: "กรุณาใส่เบอร์โทรศัพท์" }).fill("0822222222");
    await page.getByRole("textbox", { name: "กรุณาใส่รหัสผ่าน" }).fill("lumora2");
    await page.getByRole("button", { name: "เข้าสู่ระบบ" }).click();
    await page.getByRole("tab", { name: "My Credit" }).waitFor();
    await close();
  });

  test("a member buys a phone on instalments and finds it among the orders", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await buyAtOnce(phone);
    await phone.close();
  });

  test("a member orders the cart with a coupon, to an address added on the way", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0811111111" });
    await buyCart(phone);
    await phone.close();
  });

  test("a guest finds a phone among its kind and sees what it costs", async () => {
    const phone = await openPhone(browser, { url: pages.url });
    await lookAtPhoneAsGuest(phone);
    await phone.close();
  });

  test("a member chooses a plan, reads the reviews and asks a question", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await choosePlanAsMember(phone);
    await phone.close();
  });

  test("a guest finds a product and its price", async () => {
    const phone = await openPhone(browser, { url: pages.url });
    await findProduct(phone, { list: "24,900฿", page: "24,900฿" });
    await phone.close();
  });

  test("a member with credit features finds it with its instalments", async () => {
    const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222" });
    await findProduct(phone, { list: "1,079฿ × 24งวด", page: "1,079฿ × 24งวด" });
    await phone.close();
  });

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a newcomer registers, recovers the password and comes back, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language });
      await walkThroughAccount(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member is verified at the second try, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0833333333" });
      await verify(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member earns commission, withdraws a part and spends the rest, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0822222222" });
      await earnAndSpend(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member chats with a friend on a bad line, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222", language });
      await chatWithFriend(phone, language);
      await phone.close();
    });
  }

  for (const [what, mobile, walk] of [
    ["buys a member card and exchanges the bonus for another", "0822222222", buyCards],
    ["sends papers and gets a higher limit", "0851500005", raiseLimit],
    ["reads why the verification was rejected, and when to try again", "0851300002", readRejection],
  ] as const) {
    for (const language of ["th-TH", "zh-CN"] as const) {
      test(`a member ${what}, in ${language}`, async () => {
        const phone = await openPhone(browser, { url: pages.url, language, mobile });
        await walk(phone, language);
        await phone.close();
      });
    }
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member corrects a bank account, draws cash once and sees it paid out, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0822222222" });
      await drawCash(phone, language);
      await phone.close();
    });

    test(`the end of a draw lets everybody go, in ${language}`, async () => {
      for (const mobile of ["0822222222", "0851500008"]) {
        const phone = await openPhone(browser, { url: pages.url, language, mobile });
        await leaveDraw(phone, language, mobile === "0851500008");
        await phone.close();
      }
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member pays back draws and the month's bill, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0851600002" });
      await payBack(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a paid order is followed to the door and reviewed, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0851700001" });
      await followOrder(phone, language);
      await phone.close();
    });

    test(`a member keeps, asks, checks in, takes a coupon and leaves, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0851700002" });
      await keepAndLeave(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member buys coins, gives them away and finds each step in the log, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222", language });
      await followCoins(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`commission becomes coins, a red packet and somebody else's series, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222", language });
      await shareCoins(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`friends bring a price to zero, while others are given up or too late, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, mobile: "0822222222", language });
      await takeForNothing(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member watches a series into its lock, buys the rest and talks about it, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0852100001" });
      await watchSeries(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member finds friends, leads a group and keeps a nuisance away, in ${language}`, async () => {
      const filmed = await openBrowser(codeFilm(scannedCode));
      const phone = await openPhone(filmed, { url: pages.url, language, mobile: "0822222222" });
      await meetPeople(phone, language);
      await phone.close();
      await filmed.close();
    });
  }

  for (const [what, mobile, walk] of [
    ["draws a prize in a hurry and pays once", "0822222222", tryLuck],
    ["buys a coupon by bank transfer and can use it", "0822222222", buyCoupon],
    ["takes a coupon from a link, logging in on the way", undefined, takeCoupon],
    ["looks back on the year, up to the whole report", "0822222222", lookBack],
  ] as const) {
    for (const language of ["th-TH", "zh-CN"] as const) {
      test(`a member ${what}, in ${language}`, async () => {
        const phone = await openPhone(browser, { url: pages.url, language, mobile });
        await walk(phone, language);
        await phone.close();
      });
    }
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member films a short, shares another one's and deletes the own, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0833333333" });
      await makeAndShareShorts(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a newcomer comes by a friend's link, buys on credit and pays the first bill, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language });
      await liveFirstMonth(phone, language);
      await phone.close();
    });
  }

  for (const language of ["th-TH", "zh-CN"] as const) {
    test(`a member draws cash, repays with a coupon, coins and a slip, and finds each step, in ${language}`, async () => {
      const phone = await openPhone(browser, { url: pages.url, language, mobile: "0851500009" });
      await borrowAndRepay(phone, language);
      await phone.close();
    });
  }
});
