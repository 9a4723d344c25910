/**
 * Thai texts for the free-goods campaign; the placeholder %{num} must keep its name in both
 * languages.
 */
export const zeroPrice = {
  settle_receipt_add: "กรุณาเพิ่มที่อยู่รับสินค้า",
  zeroYuanPurchase_title: "เอาไปฟรี",
  zeroYuanPurchase_index_title: "แถมสินค้าฟรี ทุกสินค้ารับฟรี",
  zeroYuanPurchase_restCount: "ชวนเพื่อนอีก %{num} คนมาช่วยคุณ  รับสินค้าฟรีโดยตรง",
  zeroYuanPurchase_Raiders: "แนวทาง",
};
