const texts: Record<string, string> = {
  CARD: "คุณได้รับบัตรสมาชิกแล้ว สามารถลดค่าธรรมเนียมเมื่อถอนเงินสด",
  VELKO: "คุณได้รับ Velko  สามารถหักออกได้เมื่อชำระเงินคืน",
};

/** What the member has got for staying, the same words in every language. */
export const benefitText = (type: string): string =>
  Object.hasOwn(texts, type) ? texts[type]! : "คุณได้รับคูปอง สามารถหักออกได้เมื่อชำระเงินคืน";
