import type { CateSubParams } from "../cate-sub/params";

export interface ClassSubParams extends CateSubParams {
  /** A number, or its text from a link. */
  productCategoryId?: number | string;
}

/** Each category's list is a page of its own. */
export const oneForEachCategory = ({ params }: { params?: ClassSubParams }) =>
  String(params?.productCategoryId ?? "");
