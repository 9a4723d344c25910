import { createSlice, payloadList, type Reply } from "../createSlice";

export const CATE_MENUS = "CATE_MENUS";
export const CATE_CATEGORY = "CATE_CATEGORY";

// No request action of this edition brings these
export const CATE_MENU = "CATE_MENU";
export const CATE_SUB = "CATE_SUB";
export const CATE_SUB_LIST = "CATE_SUB_LIST";
export const TAGLIST_LIST = "TAGLIST_LIST";

/** A node of the category tree, which is three levels deep. */
export interface ProductCategory {
  id: number;
  /** A group's name may be empty. */
  name: string;
  childs?: ProductCategory[] | null;
  /** The picture's address, on the third level only. */
  categoryImg?: string;
}

export interface CateState {
  menu: Pick<ProductCategory, "id" | "name">[];
  category: ProductCategory[];
  subMenu: unknown[];
  subCategory: object;
  classList: Reply;
}

const initial: CateState = { menu: [], category: [], subMenu: [], subCategory: {}, classList: {} };

export const cate = createSlice(initial, {
  [CATE_MENUS]: (reply) => {
    const category = payloadList<ProductCategory>(reply);
    return { category, menu: category.map(({ id, name }) => ({ id, name })) };
  },
  [CATE_CATEGORY]: (reply) => ({ classList: reply }),
});
