import { isZh } from "./locale";

/** The few texts that the app needs beside its tables. */
const texts = {
  tryAgain: { th: "ลองอีกครั้ง", zh: "重试" },
  nothingYet: { th: "ยังไม่มีรายการ", zh: "暂无内容" },
  loadFailed: { th: "โหลดข้อมูลไม่สำเร็จ", zh: "加载失败" },
  back: { th: "ย้อนกลับ", zh: "返回" },
  close: { th: "ปิด", zh: "关闭" },
  clear: { th: "ล้างข้อความ", zh: "清空" },
  less: { th: "ลดจำนวน", zh: "减少数量" },
  more: { th: "เพิ่มจำนวน", zh: "增加数量" },
  showPassword: { th: "แสดงรหัสผ่าน", zh: "显示密码" },
  hidePassword: { th: "ซ่อนรหัสผ่าน", zh: "隐藏密码" },
  newPicture: { th: "เปลี่ยนภาพ", zh: "换一张图" },
} as const;

export const ownText = (name: keyof typeof texts) => texts[name][isZh ? "zh" : "th"];
