/*
 * Takes members in three different states through the credit and card pages. Where something is
 * handed in, the page must first show that it arrived; only then does the world accept it, and the
 * pages are read again for the outcome. All texts come from the chosen language, apart from
 * amounts and one sentence with a number in it.
 */
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/**
 * Relative to the working directory, so the run has to start in the directory that holds
 * local-services.
 */
const picture = "local-services/pictures/person-1.png";

const walker = ({ page }: Phone) => ({
  // Takes the last match in document order, because pages left open beneath may hold a button of
  // the same name.
  press: (name: string) => page.getByRole("button", { name, exact: true }).last().click(),
  see: (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor(),
  tab: (name: string) => page.getByRole("tab", { name }).click(),
  choosePicture: async (album: string) => {
    // The wait is set up before the click and awaited after it. Awaited at once, it would block
    // the click that opens the chooser; set up later, it could miss the event.
    const chooser = page.waitForEvent("filechooser");
    await page.getByRole("button", { name: album, exact: true }).last().click();
    await (await chooser).setFiles(picture);
  },
});

/**
 * A verified member reads the score and how the limit grew, buys a card with a slip, sees it
 * approved, and gets another one for the bonus.
 */
export async function buyCards(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { press, see, tab, choosePicture } = walker(phone);

  await open("pages/lumora/lumora");
  await press(messages.fqdQwP);
  await see("720");
  await press(messages.fqdQwP);
  await see("21,450");
  await page.getByRole("link", { name: messages.YRaMtR }).click();
  await see("+500฿");
  await page.goBack();

  await tab(strings.tab_person);
  await press(`${messages.kEX5wF} >`);
  await press(messages["DC+r5H"]);
  await see("087-1-98765-4");
  await choosePicture(messages.RHzF7A);
  await page.getByRole("img", { name: messages.SIAOEh }).waitFor();
  // Matches only while the button is enabled, so the click waits until the form can be sent.
  await page.getByRole("button", { name: strings.public_action_confirm, disabled: false }).click();
  await see("0822222222");
  await world.say("accept");

  await press(`${messages.kEX5wF} >`);
  await see(messages.CQv59k);
  await press(messages.PnOnKW);
  await press(messages["2WTdLD"]);
  await press(messages["6Ql6i3"]);
  await see(messages.ByXU9u);
  await see(messages["69pa1B"]);
  await see(messages["Tqh/7/"]);
}

/** Somebody whose papers are wanted comes by the cards, sends one, and has a higher limit. */
export async function raiseLimit(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { press, see, choosePicture } = walker(phone);

  await open("pages/card/card_list/card_list");
  await press(messages["DC+r5H"]);
  await see(messages["17eADt"]);
  await press(messages["2WTdLD"]);
  await page.getByRole("textbox", { name: strings.limit_email }).fill("kanda@example.co.th");
  // The button's name joins the album label with the paper's, which tells it from the upload
  // buttons of other papers.
  await choosePicture(`${messages.RHzF7A}: ${strings.limit_salary}`);
  await page.getByRole("img", { name: strings.limit_salary }).waitFor();
  await page.getByRole("button", { name: strings.limit_present, disabled: false }).click();
  // The old limit has to show before the papers are accepted; 25,000 can then only come from the
  // acceptance.
  await see("20,000");
  await world.say("accept");
  await open("pages/lumora/lumora");
  await see("25,000");
}

/** Somebody who was rejected reads why, and when to try again. */
export async function readRejection(phone: Phone, language: Language): Promise<void> {
  const { messages } = appTexts[language];
  const { press, see } = walker(phone);

  await phone.open("pages/lumora/lumora");
  await see(messages.xuYTWQ);
  await see(`${messages.WaVXaz}: `);
  await press(messages.vi2fMB);
  // Written out here because the sentence contains the number of days; any language but zh-CN gets
  // the Thai one.
  await see(
    language === "zh-CN" ? "您可在 7 天后重新进行身份认证" : "คุณสามารถยืนยันตัวตนได้อีกครั้งใน 7 วัน",
  );
}
