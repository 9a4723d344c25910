import { setTimeout } from "node:timers/promises";

import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

const mobile = "0891234567";

/** What the local services come to know a moment later. */
async function soon<Value>(read: () => Value | undefined): Promise<Value> {
  for (let looks = 0; looks < 200; looks += 1) {
    const value = read();
    if (value !== undefined) return value;
    await setTimeout(50);
  }
  throw new Error(`Waited in vain for ${read}`);
}

/**
 * The life of an account in one walk: a newcomer reads the terms and registers, changes the e-mail
 * address, logs out, has forgotten the password, logs out again, and after some wrong ones copies a picture.
 */
export async function walkThroughAccount(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { strings, messages, own } = appTexts[language];

  const field = (name: string) => page.getByRole("textbox", { name, exact: true });
  const press = (name: string, exact = true) => page.getByRole("button", { name, exact }).click();
  const see = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();
  const back = () => page.goBack();
  const logOut = async () => {
    await press(messages.TkNTqH);
    await see(messages["o/mV4r"]);
    await back();
  };
  const smsCode = async (message: number) => (await soon(() => world.sms.sent[message - 1])).code;

  await open("pages/user/user");
  await press(`${strings.user_to_res} >`);
  await field(strings.login_forget_mobileconfirm).fill(mobile);
  await page.getByRole("link", { name: strings.register_protocol_res }).click();
  await page
    .getByRole("heading", { name: strings.register_protocol_res.replace(/[《》]/g, "") })
    .waitFor();
  await back();
  await press(strings.login_forget_getcode);
  await field(strings.login_forget_codeconfirm).fill(await smsCode(1));
  await field(strings.login_forget_pass).fill("secret1");
  await field(strings.login_forget_passconfirm).fill("secret1");
  await page.getByRole("checkbox").click();
  await press(messages["HLV+F5"]);

  // A new member is asked at once to verify the identity, for which the picture leads to the credit.
  await press(strings.user_to_auth);
  await page.getByRole("tab", { name: strings.tab_person }).click();
  await see(mobile);

  await press(strings.setting_title);
  await press(messages["84CGvK"]);
  await field(strings.limit_email).fill("new@example.co.th");
  await press(strings.chat_save);
  await see(strings.withdraw_editbank_success);
  await back();
  await logOut();

  await page.getByText(strings.user_not_login).click();
  await press(strings.login_forget_title);
  await field(strings.login_forget_mobile).fill(mobile);
  await press(strings.login_forget_getcode);
  await field(strings.login_forget_code).fill(await smsCode(2));
  await press(strings.login_forget_next);
  await field(strings.login_forget_setpass).fill("renewed1");
  await field(strings.login_forget_confirmpass).fill("renewed1");
  await press(strings.login_forget_over);
  await see(mobile);

  await press(strings.setting_title);
  await logOut();
  await page.getByText(strings.user_not_login).click();
  await field(strings.login_forget_mobileconfirm).fill(mobile);
  await field(strings.login_forget_pass).fill("secret1");
  // The fourth wrong password is answered with a picture to copy.
  for (let attempt = 1; attempt <= 4; attempt += 1) {
    const answer = page.waitForResponse(/member\/login/);
    await press(strings.login_title);
    await answer;
  }
  await page.getByRole("button", { name: own.newPicture }).waitFor();
  const copy = await soon(() => Object.values(world.pictures.texts).at(-1));
  await field(strings.login_forget_pass).fill("renewed1");
  await field(strings.login_forget_codeconfirm).fill(copy);
  await press(strings.login_title);
  await see(mobile);
}
