import { isZh } from "./locale";

/** The few texts that the app needs beside its tables. */
const texts = {
  tryAgain: { th: "ลองอีกครั้ง", zh: "重试" },
  nothingYet: { th: "ยังไม่มีรายการ", zh: "暂无内容" },
  loadFailed: { th: "โหลดข้อมูลไม่สำเร็จ", zh: "加载失败" },
  back: { th: "ย้อนกลับ", zh: "返回" },
  close: { th: "ปิด", zh: "关闭" },
} as const;

export const ownText = (name: keyof typeof texts) => texts[name][isZh ? "zh" : "th"];
