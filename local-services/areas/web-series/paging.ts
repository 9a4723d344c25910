import type { HandlerRequest } from "../../handlers";

/** One page of a list; endpoints differ in what they call its number and its size. */
export function page<Item>(
  { query }: Pick<HandlerRequest, "query">,
  items: readonly Item[],
  usualSize = 10,
) {
  const number = Math.max(0, Number(query.page ?? query.pageNumber ?? 0) || 0);
  const size = Math.min(50, Math.max(1, Number(query.size ?? query.pageSize ?? usualSize) || 1));
  return {
    content: items.slice(number * size, (number + 1) * size),
    page: {
      size: String(size),
      number: String(number),
      totalElements: String(items.length),
      totalPages: String(Math.ceil(items.length / size)),
    },
  };
}
