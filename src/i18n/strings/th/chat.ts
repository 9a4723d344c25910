/**
 * Thai texts for contacts, friends and chat settings, under the same keys as in Chinese.
 */
export const chat = {
  chat_books: "ผู้ติดต่อ",
  chat_add_friend: "เพิ่มเพื่อน",
  chat_setting: "ตั้งค่า",
  chat_personal_settings: "การจัดการข้อมูลส่วนตัว",
  chat_cancel: "ยกเลิก",
  chat_add_friends: "เพิ่มเพื่อนใหม่",
  chat_blockList_list: "รายชื่อแบล็คลิส",
};
