/*
 * Holds names for picture buttons in two languages and picks one by isZh; Thai serves whenever
 * that is not set.
 */
import { isZh } from "../../i18n/locale";

/** Names of buttons that are only pictures. */
const texts = {
  like: { th: "ถูกใจ", zh: "点赞" },
  comments: { th: "ความคิดเห็น", zh: "评论" },
  share: { th: "แชร์", zh: "分享" },
  more: { th: "เมนูเพิ่มเติม", zh: "更多" },
  hideTexts: { th: "ซ่อนข้อความ", zh: "隐藏文字" },
  showTexts: { th: "แสดงข้อความ", zh: "显示文字" },
  menu: { th: "เมนู", zh: "菜单" },
  locked: { th: "ตอนที่ล็อกอยู่", zh: "未解锁" },
} as const;

/**
 * The key type comes from the table, so an unknown name fails to compile.
 */
export const panelText = (name: keyof typeof texts) => texts[name][isZh ? "zh" : "th"];
