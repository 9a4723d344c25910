/*
 * Times how long pages take to open from the user centre in a real browser. `openCentre` brings a
 * phone to the centre and slows its processor, and `visit` opens one page, takes the time and goes
 * back, so every visit starts from the same place. `measurePages` sets first visits against second
 * ones. `measureWholeLists` and `measureChats` each prepare a phone with little data and one with
 * much, and hand both to `compare`.
 */
import type { Browser } from "playwright-core";

import { openPhone, type Phone } from "../../e2e/phone";
import type { MemberFreeCoupon } from "../../src/areas/campaigns/freeCoupons";
import type { FavouriteRecord } from "../../src/store/memberRecords";
import type { ShopOrder } from "../../src/store/orderRecords";
import { sendFriends, sendMessages } from "./friends";
import { median } from "./median";
import { timeToOpen } from "./timeToOpen";

/** What opens a page from the user centre, and what stands on it. */
const pages = {
  orders: ["ทั้งหมด >", "ดูรายละเอียด"],
  favourites: ["รายการที่ติดตามของฉัน", "ยังไม่มีรายการ"],
  messages: ["ข้อความของฉัน", "เช็ค"],
  questions: ["สอบถามสินค้า", "ยังไม่มีรายการ"],
  "draw bills": ["บิลถอนเงินสด", "ไม่มีข้อมูลอีกแล้ว"],
  "monthly bills": ["บิลผ่อนสินค้า", "ยังไม่มีบิลที่ต้องชำระ"],
  coupons: ["คูปองส่วนลด", "แลกด้วยโบนัส"],
  coins: ["Velko", "ไปชำระเงิน"],
  addresses: ["ที่อยู่รับสินค้า", "ตั้งเป็นค่าเริ่มต้น"],
  password: ["เปลี่ยนรหัสผ่าน", "รหัสผ่านปัจจุบัน"],
  contact: ["การบริการลูกค้า", "ติดต่อเรา"],
  help: ["ศูนย์ช่วยเหลือ", "เกี่ยวกับเรา"],
} as const;

/** A member in the user centre, on a processor 4 times slower. */
async function openCentre(browser: Browser, url: string, prepare?: (phone: Phone) => unknown) {
  const phone = await openPhone(browser, { url, mobile: "0822222222" });
  phone.page.setDefaultTimeout(120_000);
  // Runs before the app opens, so that prepared replies are in place when it first asks for data.
  await prepare?.(phone);
  await phone.open("pages/user/user");
  await phone.page.getByText(pages.help[0]).waitFor();
  const session = await phone.page.context().newCDPSession(phone.page);
  // Slows the processor only after the centre stands, so loading it takes less time; the pause
  // then lets leftover work finish before anything is timed.
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await phone.page.waitForTimeout(2000);
  return phone;
}

async function visit({ page }: Phone, [name, text]: readonly [string, string]): Promise<number> {
  const time = await page.evaluate<number>(timeToOpen(name, text));
  await page.waitForTimeout(500);
  await page.goBack();
  // The text must be visible, since a page further down the stack can stay in the document while
  // hidden.
  await page.getByText(pages.help[0]).filter({ visible: true }).waitFor();
  await page.waitForTimeout(500);
  return time;
}

/** A dozen pages, each opened for the first time and again. */
export async function measurePages(browser: Browser, url: string) {
  const first: number[] = [];
  const second: number[] = [];
  for (let round = 0; round < 3; round += 1) {
    // A new phone in each round makes the first visits first ones again. Three rounds of twelve
    // pages give 36 times for each median.
    const phone = await openCentre(browser, url);
    for (const page of Object.values(pages)) first.push(await visit(phone, page));
    // Starts once all pages have been opened, so a second visit never directly follows the first
    // one to the same page.
    for (const page of Object.values(pages)) second.push(await visit(phone, page));
    await phone.close();
  }
  const [once, again] = [median(first), median(second)].map(Math.round) as [number, number];
  // With medians of 400 and 280 ms, `longer` is 120; it is negative if the second visits were
  // slower.
  return { first: once, second: again, longer: once - again };
}

/**
 * Ids start at 1, so 20 rows carry the ids 1 to 20.
 */
const each = <Row>(count: number, row: (id: number) => Row) =>
  Array.from({ length: count }, (_, place) => row(place + 1));

const order = (id: number): ShopOrder => ({
  id,
  sn: `2027${id}`,
  status: "SHIPPED",
  downPayment: 100,
  orderItemsVo: [{ sn: "1", name: `โคมไฟ ${id}`, downPayment: 100, quantity: 1 }],
});
const favourite = (id: number): FavouriteRecord => ({
  id,
  product: { id, name: `โคมไฟ ${id}`, price: 100 },
});
const coupon = (id: number): MemberFreeCoupon => ({ id, amount: 50, valid: true });

/** How each list comes, and what stands in its rows. */
const lists = {
  orders: {
    page: [pages.orders[0], "ดูรายละเอียด"],
    request: "GET /api/order/ordersList",
    // Each request wraps its rows differently: orders under `page.content`, favourites under
    // `content`, coupons as a plain array.
    rows: (count: number) => ({ page: { content: each(count, order) } }),
  },
  favourites: {
    page: [pages.favourites[0], "ลบ"],
    request: "GET /api/personal/myCollection",
    rows: (count: number) => ({ content: each(count, favourite) }),
  },
  coupons: {
    page: [pages.coupons[0], "ใช้ทันที"],
    request: "GET /api/member/free_coupon/list",
    rows: (count: number) => each(count, coupon),
  },
} as const;

const rounds = 7;

/** The small and the large one take turns, so that both meet the same machine. */
async function compare(
  [small, large]: [Phone, Phone],
  pageOf: (phone: Phone) => readonly [string, string],
) {
  const times = new Map<Phone, number[]>([
    [small, []],
    [large, []],
  ]);
  // Runs 8 times for 7 kept times, as round 0 is thrown away.
  for (let round = 0; round <= rounds; round += 1) {
    for (const [phone, own] of times) {
      const time = await visit(phone, pageOf(phone));
      // The first time the page's script loads.
      if (round) own.push(time);
    }
  }
  // A Map keeps the order of insertion, so the small phone's median comes first. The ratio uses
  // the unrounded medians: 200 and 290 ms give "1.45".
  const [few, many] = [...times.values()].map(median) as [number, number];
  return { few: Math.round(few), many: Math.round(many), times: (many / few).toFixed(2) };
}

/** Lists that come whole, with 20 rows and with 2,000. */
export async function measureWholeLists(browser: Browser, url: string) {
  const withRows = (count: number) =>
    openCentre(browser, url, async ({ world }) => {
      for (const { request, rows } of Object.values(lists)) {
        world.order({ request, reply: { code: 0, payload: rows(count) }, always: true });
      }
    });
  const phones: [Phone, Phone] = [await withRows(20), await withRows(2000)];
  const figures: Record<string, object> = {};
  for (const [name, { page }] of Object.entries(lists)) {
    figures[name] = await compare(phones, () => page);
  }
  for (const phone of phones) await phone.close();
  return figures;
}

/** The first rows of 20 chats and of 500. */
export async function measureChats(browser: Browser, url: string) {
  const withChats = async (count: number) => {
    const phone = await openCentre(browser, url);
    // The number has to be the one that `openCentre` signs in with, or the friends would go to
    // another member.
    const me = phone.world.members.byMobile("0822222222")!.nabriId;
    sendMessages(phone, me, sendFriends(phone, me, count));
    // Gives the slowed phone time to take in friends and messages, so that this work does not run
    // into the first visit.
    await phone.page.waitForTimeout(5000);
    return phone;
  };
  const phones: [Phone, Phone] = [await withChats(20), await withChats(500)];
  // Friends are numbered from 0 and the last one writes last, so of 20 the newest chat is "Friend
  // 19". Its name on screen shows that the first rows are drawn.
  const newest = (phone: Phone) => `Friend ${phone === phones[0] ? 19 : 499}`;
  const figures = await compare(phones, (phone) => ["รายการแจ้งเตือน", newest(phone)]);
  for (const phone of phones) await phone.close();
  return figures;
}
