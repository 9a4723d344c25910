/*
 * Answers the requests of the front page: ads by place, product sets by category, the row of
 * departments and the start-up's pop-ups. Fixed tables name the ads, sets and icons, while
 * categories and products come from the catalogue. The request's headers decide the language,
 * which picks category names and the picture of an ad. Nothing here is stored between requests.
 */
import { ok, type Area, type HandlerRequest } from "../../handlers";
import { isChinese } from "../../http";
import type { Product } from "./catalogue";
import { summaryOf } from "./records";

/** What each place for ads shows, and where a tap leads. */
const ads: Record<string, { picture: string; link: string }[]> = {
  18: [
    { picture: "banner-appliances", link: "pages/class-sub/class-sub?productCategoryId=300" },
    { picture: "banner-phones", link: "pages/class-sub/class-sub?productCategoryId=110" },
    { picture: "banner-coupons", link: "pages/receive/receive" },
    { picture: "banner-card", link: "pages/card/receive/receive" },
    { picture: "banner-home", link: "pages/class-sub/class-sub?productCategoryId=400" },
  ],
  20: [
    { picture: "strip-gold", link: "pages/class-sub/class-sub?productCategoryId=523" },
    { picture: "strip-invite", link: "pages/active/active" },
  ],
};

/** The sets on the front page, by category. */
const sets = [100, 300, 500, 400, 600];

/** One picture for each department, in their order. */
const icons = [
  "smartphone",
  "laptop",
  "television",
  "sofa",
  "handbag",
  "skincare",
  "toys",
  "drill",
];

/** The first of each kind leads, so that a set shows what its category has. */
function oneOfEachKind(products: Product[]): Product[] {
  // Later entries of a Map overwrite earlier ones, so the list is reversed to let the first
  // product of a kind win. With A and B of one kind and C of another, first holds A and C, and the
  // result is A, C, B. Kinds are compared by identity, so products of one kind must share one kind
  // object.
  const first = new Set(new Map(products.toReversed().map((each) => [each.kind, each])).values());
  return [
    ...products.filter((each) => first.has(each)),
    ...products.filter((each) => !first.has(each)),
  ];
}

export const home: Area = (world) => {
  const { catalogue } = world;
  // Built per request, because the language depends on the headers.
  const reader = ({ headers }: HandlerRequest) => ({
    serverUrl: world.shopUrl,
    chinese: isChinese(headers),
  });
  // Names come without their extension. An ad needs two pictures, such as banner-card and
  // banner-card-zh.
  const picture = (name: string) => `${world.shopUrl}/pictures/${name}.png`;
  /** Ads have their texts in the picture. */
  const ad = (request: HandlerRequest, each: { picture: string; link: string }) => ({
    path: picture(reader(request).chinese ? `${each.picture}-zh` : each.picture),
    url: "",
    appUrl: each.link,
  });

  return {
    "GET /api/public/adPosition": (request) => {
      // A missing id becomes the text "undefined", which has no ads, so the answer is an empty
      // list.
      const place = String(request.query.adPositionId);
      // Banners of the member's own belong to place 18 alone and come before the fixed ones.
      // Visitors who are not signed in have none.
      const own = place === "18" ? (request.member?.account.banners ?? []) : [];
      return ok([...own, ...(ads[place] ?? [])].map((each) => ad(request, each)));
    },

    "GET /api/public/productSets": (request) => {
      const { chinese } = reader(request);
      // Both counts are text. A missing one turns into NaN, which slice takes as 0, so the list it
      // limits comes out empty.
      const { countCategory, countProduct } = request.query;
      return ok(
        sets.slice(0, Number(countCategory)).map((id) => {
          // Each id in sets must be a top-level category of the catalogue, or reading its name
          // throws.
          const category = catalogue.categories.find((each) => each.id === id)!;
          return {
            id,
            name: chinese ? category.zh : category.th,
            products: oneOfEachKind(catalogue.productsOf(id))
              .slice(0, Number(countProduct))
              .map((product) => summaryOf(catalogue, product, reader(request))),
          };
        }),
      );
    },

    "GET /api/public/navigations": (request) =>
      ok(
        catalogue.categories.slice(0, Number(request.query.count)).map((category, place) => ({
          name: reader(request).chinese ? category.zh : category.th,
          img: picture(icons[place]!),
        })),
      ),

    "GET /api/public/hasAnnualReportBusiness": ({ member }) =>
      ok({ hasAnnualReportBusiness: !!member }),

    // What the start-up's pop-ups ask for; most days there is nothing to tell but the ad.
    "GET /api/public/showAd": () => ok(),
    "GET /api/member/free_coupon/618": () => ok(),
    "GET /api/public/ad": (request) => {
      // The picture goes through ad as well, so Chinese readers get ad-start-zh.
      const link = "pages/class-sub/class-sub?productCategoryId=300";
      return ok(ad(request, { picture: "ad-start", link }));
    },
  };
};
