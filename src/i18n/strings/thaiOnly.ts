/** Texts without a Chinese wording: Chinese readers get the Thai one. */
export const thaiOnly = {
  member_order_groupBuyingEndedTips: "การซื้อแบบกลุ่มสิ้นสุดแล้ว",
  member_order_groupBuyingFailureTips: "การซื้อแบบกลุ่มไม่สำเร็จ",
  member_order_pendingGroupSuccessTips: "รอสมาชิกซื้อครบกลุ่ม",
  chat_room_name_inpur_message: "กรุณากรอกชื่อกลุ่ม",
};
