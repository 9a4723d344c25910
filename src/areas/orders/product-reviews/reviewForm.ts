import type { ReviewOrder } from "../../../store/orderRecords";

/** What the member says about one line of an order. */
export interface LineReview {
  /** 1 to 5 stars. */
  score?: number;
  content: string;
  /** Addresses, each followed by a comma, as the server takes them. */
  imageUrl: string;
}

/** By the place of each line; nothing where nothing was said yet. */
export type LineReviews = Readonly<Record<number, LineReview | undefined>>;

export const emptyReview: LineReview = { content: "", imageUrl: "" };

export const maxPictures = 5;

export const picturesOf = ({ imageUrl }: LineReview): string[] =>
  imageUrl.split(",").filter(Boolean);

export const withPicture = (review: LineReview, address: string): LineReview => ({
  ...review,
  imageUrl: `${review.imageUrl}${address},`,
});

interface TypedCaptcha {
  captchaId: number;
  captcha: string;
}

/** The reviews of all lines as one form, its fields named as the server's records are nested. */
export function reviewFormOf(
  { id, orderItemsVo }: ReviewOrder,
  reviews: LineReviews,
  captcha: TypedCaptcha,
): Record<string, string | number | undefined> {
  if (!orderItemsVo?.length) return {};
  const fields = orderItemsVo.flatMap((item, place) => {
    const { score, content, imageUrl } = reviews[place] ?? emptyReview;
    const entry = `reviewEntryList[${place}]`;
    return [
      [`${entry}.orderItem.id`, item.id],
      [`${entry}.review.score`, score ?? ""],
      [`${entry}.review.content`, content],
      [`${entry}.review.imageUrl`, imageUrl],
    ];
  });
  return { ...Object.fromEntries(fields), orderId: id, ...captcha };
}
