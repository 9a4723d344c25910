/*
 * Registers a new member through a link, either in the page it is given or in a browser context
 * opened for a friend. The friend's phone uses the host's servers, so the code sent to it is read
 * from the same world.
 */
import { openPhone, type Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** Follows a link from the app, leaves the number there and registers in the app. */
export async function register(
  { page, world }: Phone,
  link: string,
  mobile: string,
  language: Language,
): Promise<void> {
  const { strings, messages } = appTexts[language];
  const field = (name: string) => page.getByRole("textbox", { name, exact: true });

  await page.goto(link);
  await page.locator("[name=mobile]").fill(mobile);
  await page.locator("button").click();
  await field(strings.login_forget_mobileconfirm).fill(mobile);
  // Listening starts before the click, or a quick reply could be missed. The code is read only
  // after that reply, so that the newest message is the one just asked for.
  const sent = page.waitForResponse(/sendNewRegisterCode/);
  await page.getByRole("button", { name: strings.login_forget_getcode, exact: true }).click();
  await sent;
  await field(strings.login_forget_codeconfirm).fill(world.sms.sent.at(-1)!.code);
  await field(strings.login_forget_pass).fill("friend99");
  await field(strings.login_forget_passconfirm).fill("friend99");
  await page.getByRole("checkbox").click();
  const registered = page.waitForResponse(/\/api\/public\/submit/);
  await page.getByRole("button", { name: messages["HLV+F5"], exact: true }).click();
  await registered;
}

/** A friend does so on a phone of their own. */
export async function registerByLink(
  host: Phone,
  link: string,
  mobile: string,
  language: Language,
): Promise<void> {
  const { world, page } = host;
  const browser = page.context().browser()!;
  // Because it is handed a world, this phone leaves the servers running when it closes.
  const friend = await openPhone(browser, { url: world.appUrl, language, world });
  await register(friend, link, mobile, language);
  await friend.close();
}
