/*
 * Walks one member through the coin wallet on the page and checks the balance after the steps that
 * move it. The small helpers at the top only press, fill and wait, so the steps depend on their
 * order: each expected balance is the previous one plus or minus what happened since. Words said
 * to the world stand in for what the server side does, such as accepting a payment.
 */
import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** Why coins came and went, as the local wallet tells it. */
const reasons = {
  "th-TH": ["เติม Velko", "ส่งซองอั่งเปา", "รับซองอั่งเปา", "ซองอั่งเปาถูกส่งคืน", "โอนให้ผู้อื่น"],
  "zh-CN": ["充值", "发出红包", "收到红包", "红包退还", "转让给他人"],
};

const slip = new URL("../local-services/pictures/payment-code.png", import.meta.url).pathname;

const ANN = "แอน สุพรรษา";
const POP = "ป๊อป ณัฐวุฒิ";
const TRIP = "ทริปเชียงใหม่ 🏔️";

/**
 * Coins on their way: bought by a bank transfer, put into packets for a friend and a group, taken out of
 * one, missed in another, given back, and transferred. In the end the log knows every step.
 */
export async function followCoins(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { strings, messages, own } = appTexts[language];
  const { coins } = world.accounts.of(world.members.byMobile("0822222222")!);

  const { press, read } = hands(phone);
  const fill = (name: string, text: string) =>
    page.getByRole("textbox", { name, exact: true }).filter({ visible: true }).fill(text);
  const see = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();
  // Takes the last visible match, so with several packets of the same greeting the lowest one in
  // the chat is opened.
  const openPacket = (greeting: string) =>
    page.getByText(greeting).filter({ visible: true }).last().click();
  const openChat = async (title: string) => {
    await open("screens/ChatListScreen");
    await page.getByText(title).filter({ visible: true }).first().click();
  };
  const sendPacket = async (fields: Record<string, string>) => {
    await press(own.redPacket);
    for (const [name, text] of Object.entries(fields)) await fill(name, text);
    await press(messages.IAaRHX);
    await see(messages.YVyVmW);
  };

  await open("pages/user_points/index");
  await see("12000 Velko");
  await press(messages.AB20J7);
  // The wait starts before the press and is awaited only afterwards; started later, it could miss
  // the chooser.
  const chooser = page.waitForEvent("filechooser");
  await press(messages.RHzF7A);
  await (await chooser).setFiles(slip);
  await press(messages["6H8bME"]);
  await see(messages.SmDpUS);
  await world.say("accept 0822222222 50");
  await page.goBack();
  // The balance changed behind the page's back, so it is loaded anew: 50 baht at 100 coins each
  // turn 12000 into 17000.
  await page.reload();
  await see("17000 Velko");

  // She opens it and sends one of her own.
  await openChat(ANN);
  await sendPacket({ [messages.L2VsK5]: "1000" });
  await see(messages.aPe9RN);
  await openPacket("ค่าขนมจ้า");
  await press(messages["+YpCZw"]);
  await see("888 Velko");

  // He does not want any.
  await openChat(POP);
  await sendPacket({ [messages.L2VsK5]: "500" });
  await see(messages["8x972f"]);

  await openChat(TRIP);
  await openPacket("ค่าน้ำมันเหลือ แบ่งกัน");
  await see(messages.lqcVTv);
  await page.getByRole("button", { name: own.close }).last().click();
  await sendPacket({ [messages["8gas01"]]: "2", [messages.SYIVun]: "300" });

  await open("pages/user_points/index");
  // 17000 − 1000 sent + 888 received − 500 sent + 500 given back − 300 for the group = 16588.
  await see("16588 Velko");
  await press(messages.qzmgO8);
  await press(messages.rAGn3R);
  await fill(strings.member_points_transfer_mobile, "0833333333");
  await fill(strings.member_points_transfer_num, "2000");
  await press(strings.limit_present);
  await read();
  await press(strings.withdraw_continue);
  await press(strings.withdraw_to_home);

  await open("pages/user_points/index");
  await see("14588 Velko");
  await press(messages.RzpL6g);
  for (const step of reasons[language]) await see(step);
  // The page has shown 14588 already; this compares it with the ledger itself.
  if (coins.balance !== 14_588) throw new Error(`The member has ${coins.balance} coins.`);
}
