/*
 * Takes a member through the credit application: filled in once, refused, handed in again
 * unchanged and accepted. The percentage on each step is the signal that it has arrived, so it is
 * awaited before that step's fields are touched. The answers come through the world, which is told
 * to refuse or accept a fixed number; the phone must be logged in as that member.
 */
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

const paper = "local-services/pictures/person-1.png";

const contacts = `BEGIN:VCARD
VERSION:3.0
FN:สมศรี ใจดี
TEL;TYPE=CELL:+66 81-234-5678
END:VCARD
`;

/**
 * A string must match a button's whole name, while a pattern may match a part. The last match is
 * taken, as what opens on top tends to come later in the page.
 */
const handsOn = ({ page }: Phone, language: Language) => {
  const { messages } = appTexts[language];
  const press = (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .last()
      .click();
  const see = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();
  return {
    press,
    see,
    next: () => press(messages["4uRyNg"]),
    /** Browsers see no faces: the recording begins by itself. */
    showFace: async () => {
      await see("100%");
      await press(messages["GGYg+t"]);
      await see(messages.p8sohQ);
      await press(messages.SmBcVU);
      await page.getByRole("tab").last().waitFor();
    },
  };
};

/** Fills in the four steps, from the first page on, and hands them in with the face. */
export async function applyForCredit(phone: Phone, language: Language): Promise<void> {
  const { page } = phone;
  const { messages } = appTexts[language];
  const { press, see, next, showFace } = handsOn(phone, language);
  const type = (name: string, text: string) =>
    page.getByRole("textbox", { name, exact: true }).fill(text);
  const choose = async (field: string, option: string) => {
    await press(field);
    await press(option);
  };
  // The chooser is awaited from before the press, since it opens at once. Waiting for the picture
  // keeps the walk from moving on before it is there.
  const photograph = async (what: string) => {
    const chooser = page.waitForEvent("filechooser");
    await press(`${messages["RHzF7A"]} ${what}`);
    await (await chooser).setFiles(paper);
    await page.getByRole("img", { name: what }).waitFor();
  };

  await see("25%");
  await choose(`${messages["BR+jxt"]} ${messages.sXuBZw}`, messages.BrCUMk);
  await photograph(messages.EuRqs2);
  await photograph(messages.n2klyg);
  await next();

  await see("50%");
  await type(messages.rJ0Gg6, "พลอย แสงทอง");
  await type(messages.nPhl9W, "1100700999999");
  // The field's button bears the same text twice. Exact names matter for the option, or 7 would
  // also match 17 and 27.
  await choose(`${messages["74sVsX"]} ${messages["74sVsX"]}`, "7");
  await choose(`${messages.wbYwqw} ${messages.wbYwqw}`, "5");
  await choose(`${messages.BL0cEt} ${messages.BL0cEt}`, "2533");
  await photograph(messages.rMnyKU);
  await photograph(messages.s4CuHS);
  await type(messages.x86BwI, "ploy@example.co.th");
  await type("Line", "ploy");
  await next();

  await see("75%");
  await choose(`${messages.jcaJLF} ${messages.sXuBZw}`, messages["7aW6Qy"]);
  // Both contacts have fields of the same names, so each name is led by its contact's own title.
  const [first, second] = [messages.peOK2t, messages["0a52Mb"]];
  await choose(`${first} ${messages.qqctTl} ${messages.sXuBZw}`, messages.RVdNxP);
  // The first contact's details come from a contacts file, the second's are typed below.
  const chooser = page.waitForEvent("filechooser");
  await press(`${first} ${messages.hUo1ME}`);
  await (
    await chooser
  ).setFiles({ name: "contacts.vcf", mimeType: "text/vcard", buffer: Buffer.from(contacts) });
  await choose(`${second} ${messages.qqctTl} ${messages.sXuBZw}`, messages.hT96ub);
  await type(`${second} ${messages["3defIA"]}`, "ก้อง ใจกล้า");
  await type(`${second} ${messages.XYhKCz}`, "0898765432");
  await next();
  await showFace();
}

/**
 * A new member proves who they are, reads why that was not enough, finds everything filled in the
 * next time, and gets the credit.
 */
export async function verify(phone: Phone, language: Language): Promise<void> {
  const { world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { press, see, next, showFace } = handsOn(phone, language);

  // Opens the page anew each time, so that it shows what the servers now say of the application.
  const toSteps = async () => {
    await open("pages/user/user");
    await press(`${strings.user_to_auth} >`);
    await see("25%");
  };

  // Once a day a picture lies over the page and says the same.
  await open("pages/user/user");
  // The exact name picks the button on the picture, as the one on the page ends in an arrow.
  await press(strings.user_to_auth);

  await toSteps();
  await applyForCredit(phone, language);

  await world.say("refuse 0833333333 บัตรหมดอายุ / ใช้บัตรใหม่");
  await toSteps();
  // Only the part of the refusal before the slash is looked for here.
  await see(`${messages.WaVXaz}: บัตรหมดอายุ`);
  // Nothing is typed this time: each step has to let the member pass with what was filled in
  // before.
  for (const percent of ["50%", "75%"]) {
    await next();
    await see(percent);
  }
  await next();
  await showFace();

  await world.say("accept 0833333333");
  await open("pages/user/user");
  await see(`${strings.user_credit} 15000 >`);
}
