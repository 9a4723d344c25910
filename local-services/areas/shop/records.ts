/*
 * Turns catalogue products into the records that the app reads: a short one for lists, a full one
 * for the product page and a table of instalments. The caller passes a Reader, which sets the
 * server of the picture links and the language of tags and units. Product names, captions and the
 * details' fixed texts stay as they are for either language. Prices and plans in lists come from
 * the first SKU, so a product needs at least one.
 */
import { specificationItems, type Catalogue, type Product, type Review } from "./catalogue";

/** Where the pictures are and how the reader speaks. */
export interface Reader {
  /**
   * Without a slash at the end, since the paths appended to it begin with one.
   */
  serverUrl: string;
  chinese: boolean;
}

const pictureUrl = ({ serverUrl }: Reader, name: string) => `${serverUrl}/pictures/${name}.png`;

/** The unit of a plan's periods. */
export const instalmentName = ({ chinese }: Reader) => (chinese ? "期" : "งวด");

/**
 * The average to one decimal: scores 5, 4 and 4 make 4.33, times ten and rounded 43, so 4.3.
 * Without reviews it is 0, which also avoids dividing by zero.
 */
export const scoreOf = ({ reviews }: Product): number =>
  reviews.length
    ? Math.round((reviews.reduce((sum, { score }) => sum + score, 0) / reviews.length) * 10) / 10
    : 0;

/**
 * Keyed by the Thai text exactly as a product's campaign has it. A campaign that is not listed
 * here is shown in Thai.
 */
const campaignsInChinese: Record<string, string> = {
  "ดาวน์ 0%": "0首付",
  ส่งฟรี: "免运费",
  ขายดี: "热卖",
};

/**
 * A discount of 15 gives the text "-15%"; one of 0 gives an empty text and a false flag. An empty
 * campaign likewise clears its flag.
 */
const tagsOf = ({ campaign, discount }: Product, { chinese }: Reader) => ({
  fatherDayFlag: campaign !== "",
  compainText: chinese ? (campaignsInChinese[campaign] ?? campaign) : campaign,
  productDiscountFlag: discount > 0,
  productDiscountText: discount ? `-${discount}%` : "",
});

/** A product as every list shows it: with the price and the first plan of its first SKU. */
export function summaryOf(catalogue: Catalogue, product: Product, reader: Reader) {
  const sku = product.skus[0]!;
  // The first rate and its first plan, so the order in which the catalogue offers plans decides
  // what lists show.
  const plan = catalogue.plans(sku)[0]!.plans[0]!;
  return {
    id: product.id,
    name: product.name,
    thumbnail: pictureUrl(reader, product.picture),
    price: sku.price,
    downPaymentAmount: plan.downPaymentAmount,
    average: plan.average,
    periods: plan.periods,
    instalmentName: instalmentName(reader),
    ...tagsOf(product, reader),
  };
}

/**
 * Uses introductionOf and withPicture, constants that are declared further down. That works
 * because they are read when this is called, after the module has loaded.
 */
export function detailOf(product: Product, reader: Reader) {
  const { id, name, caption, kind, discount, sales, hits, reviews, questions } = product;
  const picture = pictureUrl(reader, product.picture);
  return {
    id,
    name,
    caption,
    thumbnail: picture,
    productImages: [{ medium: picture }],
    introduction: introductionOf(product, picture),
    sales,
    hits,
    score: scoreOf(product),
    ...tagsOf(product, reader),
    productDescribeText: discount ? `ลด ${discount}% เมื่อสั่งซื้อในแอปเท่านั้น` : "",
    specificationItems: specificationItems(product),
    jsonSkus: product.skus.map(({ id: skuId, specificationValueIds }) => ({
      id: skuId,
      specificationValueIds,
    })),
    defaultJsonSku: { specificationValueIds: product.skus[0]!.specificationValueIds },
    parameterValues: [
      {
        entries: [
          { name: "ประเภทสินค้า", value: kind.th },
          { name: "รหัสสินค้า", value: `LM-${id}` },
          { name: "การรับประกัน", value: "ศูนย์ไทย 1 ปี" },
        ],
      },
      { entries: [{ name: "จัดส่งจาก", value: "กรุงเทพมหานคร" }] },
    ],
    // Nothing at all, rather than an empty list, where nobody has written yet.
    jsonRreviews: reviews.length ? reviews.map(withPicture(picture)) : null,
    consultationJsonVos: questions.length ? questions : null,
    marketPrice: product.skus[0]!.marketPrice,
  };
}

/** The happiest buyers of the shop's past show what they got. */
const withPicture = (picture: string) => (review: Review) => ({
  ...review,
  imageUrl: review.imageUrl ?? (review.score === 5 ? `${picture},` : ""),
});

/**
 * The result is HTML, and name, caption and kind go into it as they are, so markup in the
 * catalogue's texts would take effect.
 */
const introductionOf = ({ name, caption, kind }: Product, picture: string) => `
<h3>${name}</h3>
<p>${caption}</p>
<img src="${picture}" alt="">
<ul>
  <li>ของแท้ ตรวจสอบทุกชิ้นก่อนจัดส่ง</li>
  <li>ผ่อนได้โดยไม่ต้องใช้บัตรเครดิต เลือกจำนวนงวดได้เอง</li>
  <li>เปลี่ยนคืนได้ภายใน 7 วัน หาก${kind.th}มีปัญหาจากการผลิต</li>
</ul>`;

/** By percentage paid down, then by SKU. */
export function instalmentsOf(catalogue: Catalogue, product: Product, reader: Reader) {
  // An entry reads table[rate].MONTHS[key], holding that SKU's plans at that rate.
  const table: Record<string, { MONTHS: Record<string, object[]> }> = {};
  for (const sku of product.skus) {
    // Values 7 and 21 make the key "7,21". Their order matters, so a reader of the table must join
    // them in the order that the SKU has.
    const key = sku.specificationValueIds.join(",");
    for (const { rate, plans } of catalogue.plans(sku)) {
      // The first SKU with a rate creates its row and later ones add to it. A rate that some SKUs
      // lack has no key for those.
      table[rate] ??= { MONTHS: {} };
      table[rate].MONTHS[key] = plans.map((plan) => ({
        ...plan,
        instalmentName: instalmentName(reader),
      }));
    }
  }
  return table;
}
