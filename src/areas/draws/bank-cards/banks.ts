/** A bank as the forms offer it. */
export interface Bank {
  /** What the server knows it by. */
  name: string;
  title: string;
  /** Stands above the account number. */
  message: string;
  /** How many digits its account numbers have; 0 where that is not fixed. */
  bankNoSize: number;
}

const digits = (bankNoSize: number) => ({
  message: `ให้ใส่ข้อมูลเลขที่บัญชี ${bankNoSize} หลัก`,
  bankNoSize,
});
const allDigits = (bankNoSize: number) => ({
  message: `ให้ใส่ข้อมูลเลขที่บัญชีทั้ง ${bankNoSize} หลัก`,
  bankNoSize,
});
const anyDigits = { message: "", bankNoSize: 0 };

/** The banks of Thailand, in the order in which they are offered. */
export const BANKS: readonly Bank[] = [
  { name: "Siam Commercial Bank", title: "ธ.ไทยพาณิชย์(SCB)", ...digits(10) },
  { name: "Bangkok Bank", title: "ธ.กรุงเทพ จำกัด(BBL)", ...digits(10) },
  { name: "Kasikorn Bank", title: "ธ.กสิกรไทย จำกัด(Kasikorn)", ...digits(10) },
  { name: "Krung Thai Bank", title: "ธ.กรุงไทย จำกัด(KTB)", ...digits(10) },
  { name: "TMBThanachart Bank", title: "ธ.ทหารไทยธนชาติ(TTB)", ...digits(10) },
  { name: "Citibank Thailand", title: "ธ.ซิตี้แบงก์ เอ็น.เอ(Citibank)", ...digits(10) },
  {
    name: "Sumitomo Mitsui Banking Corporation",
    title: "ธ.ซูมิโตโม มิตซุย แบงกิ้ง คอร์ปอเรชั่น(SMBC)",
    ...digits(10),
  },
  {
    name: "STANDARD CHARTERED BANK",
    title: "ธ.สแตนดาร์ดชาร์เตอร์ด (ไทย) จำกัด(STANDARD)",
    ...digits(10),
  },
  { name: "CIMB Bank", title: "ธ.ซีไอเอ็มบี ไทย จำกัด(CIMB)", ...digits(10) },
  { name: "United Overseas Bank", title: "ธ.ยูโอบี จำกัด(UOB)", ...digits(10) },
  { name: "Bank of Ayudhya", title: "ธ.กรุงศรีอยุธยา จำกัด(BAY)", ...digits(10) },
  { name: "Government Savings Bank", title: "ธ.ออมสิน(GSB)", ...allDigits(12) },
  { name: "Government Housing Bank", title: "ธ.อาคารสงเคราะห์(GH Bank)", ...allDigits(12) },
  {
    name: "Bank for Agriculture and Agricultural Cooperatives",
    title: "ธ.เพื่อการเกษตรและสหกรณ์การเกษตร(BAAC)",
    ...allDigits(12),
  },
  { name: "Mizuho Bank", title: "ธ.มิซูโฮ จำกัด สาขากรุงเทพฯ(MHBK)", ...digits(15) },
  { name: "Islamic Bank of Thailand", title: "ธ.อิสลามแห่งประเทศไทย(iBANK)", ...anyDigits },
  { name: "Tisco Bank", title: "ธ.ทิสโก้ จำกัด(Tisco)", ...digits(14) },
  { name: "Kiatnakin Bank", title: "ธ.เกียรตินาคิน จำกัด(Kiatnakin)", ...digits(10) },
  { name: "ICBC Thai Commercial Bank", title: "ธ.ไอซีบีซี (ไทย) จำกัด(ICBC)", ...anyDigits },
  {
    name: "The Thai Credit Retail Bank",
    title: "ธ.ไทยเครดิต เพื่อรายย่อย จำกัด(TCRB)",
    ...anyDigits,
  },
  { name: "Land And Houses Bank", title: "ธ.แลนด์ แอนด์ เฮ้าส์ จำกัด(LHB)", ...anyDigits },
];

/** For a bank that is not in the table: the member types its name. */
export const OTHER_BANK: Bank = {
  name: "Other Banks",
  title: "อื่นๆ(Other Banks)",
  message: " ",
  bankNoSize: 0,
};

export const findBank = (name?: string) => BANKS.find((bank) => bank.name === name);

/** The bank as people here call it, or the name that the member gave it. */
export const bankTitle = (name = "") => findBank(name)?.title ?? name;
