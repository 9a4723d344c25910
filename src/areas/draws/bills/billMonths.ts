/** As the bill's tabs shorten them, whatever the app's language. */
const months: Record<string, string> = {
  "01": "ม.ค",
  "02": "ก.พ",
  "03": "มี.ค",
  "04": "ม.ย",
  "05": "พ.ค",
  "06": "มิ.ย",
  "07": "ก.ค",
  "08": "ส.ค",
  "09": "ก.ย",
  "10": "ต.ค",
  "11": "พ.ย",
  "12": "ธ.ค",
};

/** Of a month such as "202603"; empty where there is none. */
export function shortMonthName(month: string | undefined): string {
  const digits = String(month ?? "").slice(4);
  return Object.hasOwn(months, digits) ? months[digits]! : "";
}
