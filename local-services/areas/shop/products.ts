/*
 * Serves the category tree, product lists, product details and instalment tables from the
 * catalogue. Category lists and search share listPage, which filters by price and keyword, then
 * sorts, then cuts out one page and shapes its products for the reader. Totals are taken after
 * filtering and before cutting. The query's values arrive as text, possibly repeated or missing,
 * so textOf and numberOf bring them into shape first.
 */
import { ok, refuse, type Area, type HandlerRequest } from "../../handlers";
import { isChinese } from "../../http";
import type { Category, Product } from "./catalogue";
import { detailOf, instalmentsOf, scoreOf, summaryOf, type Reader } from "./records";

const pageSize = 20;

/**
 * Of a repeated parameter the first value counts; a missing one or an empty array gives an empty
 * text.
 */
const textOf = (value: string | string[] | undefined) => [value ?? ""].flat()[0] ?? "";
/**
 * Empty text must be undefined here. Number would make it 0, and an empty endPrice would then hide
 * whatever costs more than nothing.
 */
const numberOf = (value: string | string[] | undefined) => {
  const text = textOf(value);
  return text === "" ? undefined : Number(text);
};

/**
 * Prices compare the first SKU, the same one that lists show. Sorting is stable, so products that
 * tie keep the catalogue's order.
 */
const orders: Record<string, (a: Product, b: Product) => number> = {
  PRICE_DESC: (a, b) => b.skus[0]!.price - a.skus[0]!.price,
  PRICE_ASC: (a, b) => a.skus[0]!.price - b.skus[0]!.price,
  SALES_DESC: (a, b) => b.sales - a.sales,
  SCORE_DESC: (a, b) => scoreOf(b) - scoreOf(a),
};

/**
 * The words may stand in any order and across fields, but each must occur somewhere, if just as
 * part of a longer word. An empty keyword splits into one empty word, which matches everything.
 */
function matches({ name, caption, kind }: Product, keyword: string): boolean {
  const text = `${name} ${caption} ${kind.th} ${kind.zh}`.toLowerCase();
  return keyword
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.includes(word));
}

/** The shop's shelves: categories, lists, products and what they cost each month. */
export const products: Area = (world) => {
  const { catalogue } = world;

  const readerOf = ({ headers }: HandlerRequest): Reader => ({
    serverUrl: world.shopUrl,
    chinese: isChinese(headers),
  });

  // The price range can apply to the down payment of the first SKU's first plan, the figure that
  // summaryOf shows, instead of the full price.
  const amountOf = (product: Product, type: string) => {
    const sku = product.skus[0]!;
    return type === "DOWNPAYMENT"
      ? catalogue.plans(sku)[0]!.plans[0]!.downPaymentAmount
      : sku.price;
  };

  const listPage = (products: Product[], request: HandlerRequest) => {
    const { query } = request;
    // A bound that isn't a number becomes NaN, and no amount passes a comparison with it.
    const [from, to] = [numberOf(query.startPrice) ?? 0, numberOf(query.endPrice) ?? Infinity];
    const found = products.filter((product) => {
      const amount = amountOf(product, textOf(query.searchPriceType));
      return amount >= from && amount <= to && matches(product, textOf(query.keyword).trim());
    });
    const orderType = textOf(query.orderType);
    // The check for an own key keeps inherited names such as toString from being taken as an
    // order. Sorting in place is fine, as filter has made a new array.
    if (Object.hasOwn(orders, orderType)) found.sort(orders[orderType]);
    // Pages count from 1: page 3 starts at index 40. A page past the end is empty but still
    // carries the totals.
    const start = ((numberOf(query.pageNumber) ?? 1) - 1) * pageSize;
    return ok({
      content: found
        .slice(start, start + pageSize)
        .map((product) => summaryOf(catalogue, product, readerOf(request))),
      totalPages: Math.ceil(found.length / pageSize),
      total: found.length,
    });
  };

  // Calls itself for the children, so the tree may be of any depth. Without a picture the
  // categoryImg key is left out.
  const categoryOf = (category: Category, reader: Reader): object => ({
    id: category.id,
    name: reader.chinese ? category.zh : category.th,
    childs: category.children.map((child) => categoryOf(child, reader)),
    ...(category.picture && {
      categoryImg: `${reader.serverUrl}/pictures/${category.picture}.png`,
    }),
  });

  return {
    "GET /api/public/categorys": (request) =>
      ok(catalogue.categories.map((category) => categoryOf(category, readerOf(request)))),

    "GET /api/public/product/category/*": (request) =>
      listPage(catalogue.productsOf(request.rest), request),

    "GET /api/public/product/search": (request) => listPage([...catalogue.products], request),

    "GET /api/public/product/detail/*": (request) => {
      const product = catalogue.product(request.rest);
      return product ? ok(detailOf(product, readerOf(request))) : refuse(1, "ไม่พบสินค้านี้");
    },

    "GET /api/public/product/detail/instalment/*": (request) => {
      const product = catalogue.product(request.rest);
      return product
        ? ok(instalmentsOf(catalogue, product, readerOf(request)))
        : refuse(1, "ไม่พบสินค้านี้");
    },
  };
};
