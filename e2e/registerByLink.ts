import { account as thMessages } from "../src/i18n/messages/th/account";
import { account as zhMessages } from "../src/i18n/messages/zh/account";
import { account as thStrings } from "../src/i18n/strings/th/account";
import { account as zhStrings } from "../src/i18n/strings/zh/account";
import { openPhone, type Phone } from "./phone";

const texts = {
  "th-TH": { ...thStrings, register: thMessages["HLV+F5"] },
  "zh-CN": { ...zhStrings, register: zhMessages["HLV+F5"] },
};

/** Follows a link from the app, leaves the number there and registers in the app. */
export async function register(
  { page, world }: Phone,
  link: string,
  mobile: string,
  language: keyof typeof texts,
): Promise<void> {
  const text = texts[language];
  const field = (name: string) => page.getByRole("textbox", { name, exact: true });

  await page.goto(link);
  await page.locator("[name=mobile]").fill(mobile);
  await page.locator("button").click();
  await field(text.login_forget_mobileconfirm).fill(mobile);
  const sent = page.waitForResponse(/sendNewRegisterCode/);
  await page.getByRole("button", { name: text.login_forget_getcode, exact: true }).click();
  await sent;
  await field(text.login_forget_codeconfirm).fill(world.sms.sent.at(-1)!.code);
  await field(text.login_forget_pass).fill("friend99");
  await field(text.login_forget_passconfirm).fill("friend99");
  await page.getByRole("checkbox").click();
  const registered = page.waitForResponse(/\/api\/public\/submit/);
  await page.getByRole("button", { name: text.register, exact: true }).click();
  await registered;
}

/** A friend does so on a phone of their own. */
export async function registerByLink(
  host: Phone,
  link: string,
  mobile: string,
  language: keyof typeof texts,
): Promise<void> {
  const { world, page } = host;
  const browser = page.context().browser()!;
  const friend = await openPhone(browser, { url: world.appUrl, language, world });
  await register(friend, link, mobile, language);
  await friend.close();
}
