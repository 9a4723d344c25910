/** The months as the bills name them, whatever the app's language. */
const months: Record<string, string> = {
  "01": "มกราคม",
  "02": "กุมภาพันธ์",
  "03": "มีนาคม",
  "04": "เมษายน",
  "05": "พฤษภาคม",
  "06": "มิถุนายน",
  "07": "กรกฎาคม",
  "08": "สิงหาคม",
  "09": "กันยายน",
  "10": "ตุลาคม",
  "11": "พฤศจิกายน",
  "12": "ธันวาคม",
};

/** Of a bill month such as "202603"; empty where there is none. */
export function billMonthName(billMonth: string | undefined): string {
  const month = String(billMonth ?? "").slice(4);
  return Object.hasOwn(months, month) ? months[month]! : "";
}
