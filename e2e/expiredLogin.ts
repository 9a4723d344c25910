/*
 * Fills in two forms, signs the member out before each sending, logs in again from there and
 * compares what the fields then hold. The same member must find the typed texts, a different one
 * must not. Both forms go through one loop, and the two logins swap places after each round,
 * because a round ends with the other member logged in.
 */
import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts } from "./texts";

const { strings, messages } = appTexts["th-TH"];

const forms = [
  {
    opens: [strings.user_change_pass],
    typed: {
      [strings.login_modify_old]: "secret0",
      [strings.login_modify_new]: "secret1",
      [strings.login_modify_repatetip]: "secret1",
    },
    sends: strings.public_action_confirm,
  },
  {
    opens: [strings.setting_title, messages["84CGvK"]],
    typed: { [strings.limit_email]: "own@example.co.th" },
    sends: strings.chat_save,
  },
];

/**
 * Two forms that open long after the app has learnt who is there. Each time one is sent, the login has run
 * out: whoever typed finds everything there after the next one, and another member nothing.
 */
export async function typeOverLogins(phone: Phone): Promise<void> {
  const { page, world, open } = phone;
  const { press, back } = hands(phone);
  const field = (name: string) =>
    page.getByRole("textbox", { name, exact: true }).filter({ visible: true });
  let [here, next] = [
    { mobile: "0851700002", password: "lumora" },
    { mobile: "0811111111", password: "lumora1" },
  ];

  await open("pages/user/user");
  for (const { opens, typed, sends } of forms) {
    const shown = () => Promise.all(Object.keys(typed).map((name) => field(name).inputValue()));
    const sendAndLogInAs = async ({ mobile, password }: typeof here) => {
      // Both calls of a round sign out the number the round began with, since `here` changes only
      // after the second one.
      await world.say(`sign-out ${here.mobile}`);
      await press(sends);
      await field(strings.login_forget_mobileconfirm).fill(mobile);
      await field(strings.login_forget_pass).fill(password);
      await press(strings.login_title);
      await page.getByRole("button", { name: sends, exact: true }).waitFor();
    };

    for (const name of opens) await press(name);
    for (const [name, text] of Object.entries(typed)) await field(name).fill(text);
    await sendAndLogInAs(here);
    assert.deepEqual(await shown(), Object.values(typed));
    await sendAndLogInAs(next);
    const found = await shown();
    // Whole fields are compared, so one field that still equals one typed text is enough to fail.
    assert(!Object.values(typed).some((text) => found.includes(text)), `found: ${found.join()}`);
    await back();
    [here, next] = [next, here];
  }
}
