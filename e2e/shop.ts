import type { Phone } from "./phone";

/** What a product costs, as one person sees it. */
export interface Prices {
  /** In the lists. */
  list: string;
  /** On the product's own page. */
  page: string;
}

/** From the front page through a category and a search to one product. */
export async function findProduct({ page, open }: Phone, prices: Prices): Promise<void> {
  // Screens that lie below the open one are still there, but hidden.
  const text = (each: string) => page.getByText(each).filter({ visible: true }).first();
  const product = "ตู้เย็น Lanta Side by Side 21 คิว";

  // Members are greeted by a pop-up or two.
  const close = page.getByRole("button", { name: "ปิด", exact: true });
  await page.addLocatorHandler(close, () => close.click());
  await open("");
  await text("Orvia Nova 12 Pro 5G").waitFor();

  await page.getByRole("tab", { name: "หมวดสินค้า" }).click();
  await page.getByRole("tab", { name: "เครื่องใช้ไฟฟ้า" }).click();
  await page.getByRole("link", { name: "ตู้เย็น" }).click();
  await text("สูง-ต่ำ").click();
  await text(prices.list).waitFor();

  await page.getByPlaceholder("สินค้าแนะนำ").filter({ visible: true }).fill("side lanta");
  await page.keyboard.press("Enter");
  await text("Lumora").waitFor();
  await text(prices.list).waitFor();
  await text(product).click();
  await text(prices.page).waitFor();
}
