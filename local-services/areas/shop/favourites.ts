import { forMembers, ok, refuse, type Area } from "../../handlers";

/** What each member has marked with the heart. */
export const favourites: Area = ({ catalogue }) => {
  const kept = new Map<number, Set<number>>();

  return {
    "GET /api/personal/exists": forMembers(({ member, query }) =>
      ok(kept.get(member.id)?.has(Number(query.productId)) ?? false),
    ),

    "POST /api/personal/addMyFavorite": forMembers(({ member, body }) => {
      const product = catalogue.product(body.productId);
      if (!product) return refuse(1, "ไม่พบสินค้านี้");
      const own = kept.get(member.id) ?? new Set();
      if (!own.has(product.id)) member.account.favourites += 1;
      kept.set(member.id, own.add(product.id));
      return ok();
    }),
  };
};
