import type { Product } from "../shop/catalogue";

/** Some need a choice of one thing or two, some of nothing. */
const productIds = [1010, 1061, 1007, 1054, 1049, 1014, 1038, 1059];

/** What the shop gives away to those whose friends help. */
export const campaignGoods = { ids: productIds, has: ({ id }: Product) => productIds.includes(id) };
