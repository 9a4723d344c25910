import { isZh } from "./locale";

/** The few texts that the app needs beside its tables. */
const texts = {
  tryAgain: { th: "ลองอีกครั้ง", zh: "重试" },
  nothingYet: { th: "ยังไม่มีรายการ", zh: "暂无内容" },
  nothingFound: { th: "ไม่พบสินค้าที่ค้นหา", zh: "没有找到相关商品" },
  fullPrice: { th: "เต็มราคา", zh: "全款" },
  loadFailed: { th: "โหลดข้อมูลไม่สำเร็จ", zh: "加载失败" },
  lookFirst: {
    th: "ไม่ได้รับคำตอบจากเซิร์ฟเวอร์ กรุณาตรวจสอบที่ “{page}” ก่อนลองอีกครั้ง",
    zh: "未收到服务器的回复，请先查看“{page}”，再决定是否重试",
  },
  back: { th: "ย้อนกลับ", zh: "返回" },
  close: { th: "ปิด", zh: "关闭" },
  clear: { th: "ล้างข้อความ", zh: "清空" },
  manage: { th: "จัดการสินค้า", zh: "管理商品" },
  less: { th: "ลดจำนวน", zh: "减少数量" },
  more: { th: "เพิ่มจำนวน", zh: "增加数量" },
  showPassword: { th: "แสดงรหัสผ่าน", zh: "显示密码" },
  hidePassword: { th: "ซ่อนรหัสผ่าน", zh: "隐藏密码" },
  loginLost: { th: "เข้าสู่ระบบไม่สำเร็จ กรุณาลองอีกครั้ง", zh: "登录失败，请重试" },
  newPicture: { th: "เปลี่ยนภาพ", zh: "换一张图" },
  soundOn: { th: "เปิดเสียง", zh: "打开声音" },
  soundOff: { th: "ปิดเสียง", zh: "关闭声音" },
  playVideo: { th: "เล่นวิดีโอ", zh: "播放视频" },
  viewPicture: { th: "ดูรูปภาพ", zh: "查看图片" },
  chatPicture: { th: "[รูปภาพ]", zh: "[图片]" },
  chatVideo: { th: "[วิดีโอ]", zh: "[视频]" },
  chatVoice: { th: "[ข้อความเสียง]", zh: "[语音]" },
  chatRedPacket: { th: "[ซองอั่งเปา]", zh: "[红包]" },
  chatGroupCard: { th: "[นามบัตรกลุ่ม]", zh: "[群名片]" },
  chatPersonCard: { th: "[นามบัตร]", zh: "[个人名片]" },
  chatProduct: { th: "[สินค้า]", zh: "[商品]" },
  chatShortVideo: { th: "[วิดีโอสั้น]", zh: "[短视频]" },
  chatUnknown: { th: "[ข้อความที่ไม่รู้จัก]", zh: "[未知消息]" },
  offer: { th: "ข้อเสนอพิเศษ", zh: "优惠活动" },
} as const;

export const ownText = (name: keyof typeof texts) => texts[name][isZh ? "zh" : "th"];
