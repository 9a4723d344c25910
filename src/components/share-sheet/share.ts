import { addToast, canOpenLink, copyText, openLink, strings } from "lib-native";

const facebookSharePage = "https://www.facebook.com/sharer/sharer.php";
const lineSharePage = "https://line.me/R/share";
const messengerShareLink = "fb-messenger://share";
const brandTitle = "Lumora";

const advertisement =
  "Lumora ยอดเดินบัญชีธนาคาร 5,000 บาทก็ผ่านได้! เงินเข้าภายใน 1ชั่วโมง อนุมัตง่าย ไม่มีค่าสมัคร ";

const encode = encodeURIComponent;

interface ShareOptions {
  url: string;
  title: string;
}

/** Shares on Facebook, through its app where the phone has it. What comes of it is not asked. */
export async function RnShare({ url, title }: ShareOptions): Promise<void> {
  if (url) await openLink(`${facebookSharePage}?u=${encode(url)}&quote=${encode(title)}`);
}

export const facebookShare = (url: string) => RnShare({ url, title: brandTitle });

export async function lineShare(text: string): Promise<void> {
  if (text) await openLink(`${lineSharePage}?text=${encode(text)}`);
}

/** Tells whether the messenger has opened. */
export const messengerShare = async (link: string): Promise<boolean> =>
  !!link && (await openLink(`${messengerShareLink}?link=${encode(link)}`));

/** The link after the shop's advertisement. */
export async function smsShare(link: string): Promise<void> {
  const address = `sms:?body=${encode(advertisement + link)}`;
  try {
    if (await canOpenLink(address)) await openLink(address);
  } catch {
    // A phone without messages shares in another way.
  }
}

export async function copyShare(text: string): Promise<void> {
  if (!text) return;
  try {
    await copyText(text);
    addToast(strings("order_copysuccess"));
  } catch {
    // A browser may keep its clipboard to itself.
  }
}
