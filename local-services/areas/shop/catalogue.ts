import { electronics, type Good, type Kind } from "./goods";
import { living } from "./goodsForLife";
import { plansFor, type Plan } from "./plans";
import { specifications, valuesOf } from "./specifications";
import { questionTexts, reviewers, reviewTexts } from "./voices";

export interface Category {
  id: number;
  th: string;
  zh: string;
  /** Names the picture of a category that holds products itself. */
  picture?: string;
  children: Category[];
}

export interface Sku {
  id: number;
  productId: number;
  /** One value of each of the product's specification groups, in their order. */
  specificationValueIds: number[];
  /** Their labels, as a cart or an order shows them. */
  label: string;
  price: number;
  marketPrice: number;
}

export interface Review {
  maskName: string;
  score: number;
  content: string;
  /** Addresses of pictures, joined by commas. */
  imageUrl?: string;
  jsonReplyReviewVos: { content: string }[];
  createdDateString: string;
}

export interface Question {
  maskName: string;
  content: string;
  createdDateString: string;
  replyConsultationJsonVos: { content: string }[];
}

export interface Product {
  id: number;
  categoryId: number;
  kind: Kind;
  name: string;
  caption: string;
  /** The name of its picture. */
  picture: string;
  /** The first SKU is the one that its page opens with. */
  skus: Sku[];
  /** Percent off the market price; 0 for none. */
  discount: number;
  /** A text over the picture, while a campaign runs. */
  campaign: string;
  sales: number;
  hits: number;
  /** Newest first; areas that take reviews and questions add theirs in front. */
  reviews: Review[];
  questions: Question[];
}

/** The whole shop has some 200 products, unless a larger one is asked for. */
const usualSize = 200;

/** Later editions of the same goods, for a shop of any size. */
const editions = [
  "",
  " Plus",
  " SE",
  " Max",
  " รุ่นปีใหม่",
  " Limited",
  " Lite",
  " Pro",
  " Neo",
  " II",
];

const campaigns = ["ดาวน์ 0%", "ส่งฟรี", "ขายดี"];
const roundPrice = (price: number) => Math.round(price / 10) * 10;
const pick = <Item>(list: readonly Item[], seed: number): Item => list[seed % list.length]!;
const day = (seed: number) =>
  `2026-${String((seed % 6) + 1).padStart(2, "0")}-${String((seed % 27) + 1).padStart(2, "0")}`;

/** Every category and product of one shop, always the same ones under the same ids. */
export class Catalogue {
  readonly categories: Category[] = [];
  readonly products: Product[] = [];
  private readonly byId = new Map<number, Product>();

  constructor(size = usualSize) {
    this.plantCategories();
    this.growTo(size);
  }

  product(id: unknown): Product | undefined {
    return this.byId.get(Number(id));
  }

  sku(id: unknown): { product: Product; sku: Sku } | undefined {
    const product = this.product(Math.floor(Number(id) / 100));
    const sku = product?.skus.find((each) => each.id === Number(id));
    return product && sku && { product, sku };
  }

  /** How a SKU can be paid: by percentage paid down, in ascending order. */
  plans(sku: Sku): { rate: number; plans: Plan[] }[] {
    return plansFor(sku, this.product(sku.productId)?.campaign === campaigns[0]);
  }

  /** What a plan's id stands for, which a cart or an order names as `instalmentMethodId`. */
  plan(id: unknown): { product: Product; sku: Sku; rate: number; plan: Plan } | undefined {
    const found = this.sku(Math.floor(Number(id) / 100));
    for (const { rate, plans } of found ? this.plans(found.sku) : []) {
      const plan = plans.find((each) => each.id === Number(id));
      if (found && plan) return { ...found, rate, plan };
    }
    return undefined;
  }

  /** The products of a category and of all categories below it. */
  productsOf(categoryId: unknown): Product[] {
    const ids = new Set<number>();
    const collect = (category: Category, inside: boolean) => {
      const belongs = inside || category.id === Number(categoryId);
      if (belongs) ids.add(category.id);
      for (const child of category.children) collect(child, belongs);
    };
    for (const category of this.categories) collect(category, false);
    return this.products.filter((product) => ids.has(product.categoryId));
  }

  /** Fills the shop up, for lists that are longer than the usual shop. */
  growTo(size: number): void {
    const kinds = this.kinds();
    const goods = kinds.flatMap(({ id, kind }) =>
      kind.goods.map((good, number) => ({ categoryId: id, kind, good, number })),
    );
    while (this.products.length < size) {
      const index = this.products.length;
      const edition = Math.floor(index / goods.length);
      const product = productFor(1001 + index, pick(goods, index), edition);
      this.products.push(product);
      this.byId.set(product.id, product);
    }
  }

  private kinds(): { id: number; kind: Kind }[] {
    const all = [...electronics, ...living].flatMap(({ groups }) =>
      groups.flatMap((group) => group.kinds),
    );
    const leaves = this.categories.flatMap((top) =>
      top.children.flatMap((group) => group.children),
    );
    return leaves.map(({ id }, index) => ({ id, kind: all[index]! }));
  }

  private plantCategories(): void {
    [...electronics, ...living].forEach((department, top) => {
      const id = (top + 1) * 100;
      this.categories.push({
        id,
        th: department.th,
        zh: department.zh,
        children: department.groups.map((group, middle) => ({
          id: id + (middle + 1) * 10,
          th: group.th,
          zh: group.zh,
          children: group.kinds.map(({ th, zh, picture }, leaf) => ({
            id: id + (middle + 1) * 10 + leaf + 1,
            th,
            zh,
            picture,
            children: [],
          })),
        })),
      });
    });
  }
}

interface Offered {
  categoryId: number;
  kind: Kind;
  good: Good;
  /** Its place among the goods of its kind, from 0. */
  number: number;
}

function productFor(id: number, { categoryId, kind, good, number }: Offered, edition: number) {
  const [name, price, caption] = good;
  const discount = pick([0, 0, 10, 0, 15, 0, 20], id);
  const series = Math.floor(edition / editions.length);
  const product: Product = {
    id,
    categoryId,
    kind,
    name: name + pick(editions, edition) + (series ? ` ${series + 1}` : ""),
    caption,
    picture: `${kind.picture}-${number + 1}`,
    skus: skusFor(id, kind, roundPrice(price * (1 + edition * 0.04)), discount),
    discount,
    campaign: id % 4 === 0 ? pick(campaigns, id / 4) : "",
    sales: (id * 37) % 4200,
    hits: (id * 137) % 52_000,
    reviews: Array.from({ length: (id * 5) % 7 }, (_, place) => reviewFor(id + place * 3)),
    questions: Array.from({ length: (id * 3) % 4 }, (_, place) => questionFor(id + place * 2)),
  };
  return product;
}

/** Three colours of a product, all values of everything else. */
function choicesFor(productId: number, kind: Kind) {
  return kind.choices.map((name) => {
    const values = valuesOf(name);
    if (name !== "colour") return values;
    const first = productId % 4;
    return values.slice(first, first + 3);
  });
}

function skusFor(productId: number, kind: Kind, price: number, discount: number): Sku[] {
  let combinations: ReturnType<typeof choicesFor> = [[]];
  const choices = choicesFor(productId, kind);
  for (const values of choices) {
    combinations = combinations.flatMap((chosen) => values.map((value) => [...chosen, value]));
  }
  // The last colour is sold out in the last size.
  if (choices.length > 1) combinations.pop();
  return combinations.map((chosen, number) => {
    const own = roundPrice(chosen.reduce((sum, [, , factor = 1]) => sum * factor, price));
    return {
      id: productId * 100 + number + 1,
      productId,
      specificationValueIds: chosen.map(([id]) => id),
      label: chosen.map(([, label]) => label).join(" "),
      price: own,
      marketPrice: discount ? roundPrice((own * 100) / (100 - discount)) : 0,
    };
  });
}

/** The groups as the product's page offers them; values that it does not come in are not selected. */
export const specificationItems = (product: Product) =>
  product.kind.choices.map((choice, group) => ({
    name: specifications[choice].name,
    entries: valuesOf(choice).map(([id, value]) => ({
      id,
      value,
      isSelected: product.skus.some((sku) => sku.specificationValueIds[group] === id),
    })),
  }));

function reviewFor(seed: number): Review {
  const [score, content, answer] = pick(reviewTexts, seed);
  return {
    maskName: pick(reviewers, seed * 3),
    score,
    content,
    jsonReplyReviewVos: answer ? [{ content: answer }] : [],
    createdDateString: day(seed),
  };
}

function questionFor(seed: number): Question {
  const [content, answer] = pick(questionTexts, seed);
  return {
    maskName: pick(reviewers, seed * 5),
    content,
    createdDateString: day(seed * 2),
    replyConsultationJsonVos: answer ? [{ content: answer }] : [],
  };
}
