/**
 * Chinese texts for tabs, the cart and general notices.
 */
export const core = {
  public_tomoreHope: "敬请期待",
  public_nodata: "没有更多数据",
  cart_title: "购物车",
  tab_cate: "分类",
  tab_person: "个人",
  requestFalse: "请求异常",
};
