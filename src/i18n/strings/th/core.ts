/**
 * Thai texts for tabs, the cart and general notices.
 */
export const core = {
  public_tomoreHope: "โปรดติดตามเร็วๆ นี้",
  public_nodata: "ไม่มีข้อมูลอีกแล้ว",
  cart_title: "รถเข็น",
  tab_cate: "หมวดสินค้า",
  tab_person: "บัญชี",
  requestFalse: "คำร้องผิดปกติ",
};
