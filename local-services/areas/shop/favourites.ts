/*
 * Remembers favourite products per member in a map held in the area's closure, and answers the
 * routes that check, add, list and delete them. Reads go through of, which turns a member without
 * an entry into an empty list. Changes go through keep, which stores a new list and sets the count
 * on the member's account in the same step.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";

interface Favourite {
  id: number;
  productId: number;
}

/** A list's first page, which is all that the app asks for. */
const pageSize = 20;

/** What each member has marked with the heart. */
export const favourites: Area = (world) => {
  const { catalogue } = world;
  const kept = new Map<Member, Favourite[]>();
  let count = 300;

  const of = (member: Member) => kept.get(member) ?? [];
  // A list is replaced, not changed in place. Storing one without keep would leave the account's
  // count behind.
  const keep = (member: Member, list: Favourite[]) => {
    kept.set(member, list);
    member.account.favourites = list.length;
  };
  const add = (member: Member, productId: number) => {
    // A product marked twice keeps its first id and its place.
    if (of(member).some((each) => each.productId === productId)) return;
    // The counter is raised before it is read, so the first id is 301.
    keep(member, [{ id: ++count, productId }, ...of(member)]);
  };

  // New ones go in front, so after these three the list reads 1089, 1051, 1017.
  world.seeds.add("0811111111", "three favourite products", (_, member) =>
    [1017, 1051, 1089].forEach((productId) => add(member, productId)),
  );

  return {
    "GET /api/personal/exists": forMembers(({ member, query }) =>
      ok(of(member).some(({ productId }) => productId === Number(query.productId))),
    ),

    "POST /api/personal/addMyFavorite": forMembers(({ member, body }) => {
      const product = catalogue.product(body.productId);
      if (!product) return refuse(1, "ไม่พบสินค้านี้");
      add(member, product.id);
      return ok();
    }),

    "GET /api/personal/myCollection": forMembers(({ member }) => {
      // The totals count the whole list: 21 favourites give 20 entries and totalPages 2.
      const all = of(member);
      return ok({
        content: all.slice(0, pageSize).map(({ id, productId }) => {
          // The catalogue must know the ids that were added. The add route checks that, the seeds
          // above rely on it.
          const { name, picture, skus } = catalogue.product(productId)!;
          return {
            id,
            product: {
              id: productId,
              sn: `LM-${productId}`,
              name,
              thumbnail: `${world.shopUrl}/pictures/${picture}.png`,
              price: skus[0]!.price,
            },
          };
        }),
        page: {
          size: pageSize,
          number: 0,
          totalElements: all.length,
          totalPages: Math.ceil(all.length / pageSize),
        },
      });
    }),

    "POST /api/personal/deleteMyFavorite": forMembers(({ member, body }) => {
      // Both ids must match and must come as strings, since the comparison is strict.
      const found = of(member).find(
        ({ id, productId }) =>
          String(id) === body.productFavoriteId && String(productId) === body.productId,
      );
      if (!found) return refuse(1, "ไม่พบสินค้านี้");
      keep(
        member,
        of(member).filter((each) => each !== found),
      );
      return ok();
    }),
  };
};
