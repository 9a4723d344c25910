import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient } from "lib-native";

import { API_CART } from "../../../store/apiPaths";
import type { CartInfo } from "../../../store/cartRecords";
import { httpGet } from "../../../store/shopClient";
import { cartInfoQueryKey } from "./cartInfoQueryKey";

/** Whoever is not logged in has an empty cart. */
export async function cartInfoQueryFn(): Promise<CartInfo> {
  const { payload } = await httpGet<CartInfo | null | undefined>(API_CART);
  return payload ?? {};
}

export const useCartInfo = () =>
  useQuery({ queryKey: [cartInfoQueryKey], queryFn: cartInfoQueryFn });

export const flushCart = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [cartInfoQueryKey] });

/**
 * Whatever comes of the request, the cart is read anew: it may have changed without a reply, and a
 * refusal often means that it is no longer as it was shown.
 */
export const thenFlushCart = <Reply>(request: Promise<Reply>): Promise<Reply> =>
  request.finally(() => void flushCart());

/** After something was put in from another page: until the cart has come, nobody is to read that it is empty. */
export const thenBeginCartAnew = <Reply>(request: Promise<Reply>): Promise<Reply> =>
  request.finally(() => void defaultQueryClient.resetQueries({ queryKey: [cartInfoQueryKey] }));
