/**
 * Chinese texts for the free-goods campaign; %{num} must match the Thai placeholder.
 */
export const zeroPrice = {
  settle_receipt_add: "请添加收货地址",
  zeroYuanPurchase_title: "0元免费拿",
  zeroYuanPurchase_index_title: "免费送商品 全场免费领",
  zeroYuanPurchase_restCount: "再邀请%{num}人为你加油 直接免费拿",
  zeroYuanPurchase_Raiders: "攻略",
};
