/*
 * Answers with the few facts a chat needs to draw a product's card.
 */
import { ok, refuse, type Area } from "../../handlers";

/** What a product's card in a chat shows. */
export const cards: Area = ({ catalogue, shopUrl }) => ({
  "GET /api/v2/public/qv/product/*": ({ rest }) => {
    const product = catalogue.product(rest);
    if (!product) return refuse(1, "ไม่พบสินค้านี้");
    const { id, name, picture, skus } = product;
    // The price is that of the first SKU, so a product needs at least one.
    const { price } = skus[0]!;
    return ok({ id, name, price, productImageUrl: `${shopUrl}/pictures/${picture}.png` });
  },
});
