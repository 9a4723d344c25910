/*
 * Reads whether a product is a favourite through the query cache and marks that answer stale on
 * demand, both under one shared key.
 */
import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, type ApiEnvelope } from "lib-native";

const favoriteKey = (productId: number) => ["/api/personal/exists", { productId }];

/** Whether the product is among the member's favourites. */
export const useProductionFavorite = (productId: number, enabled = true) =>
  useQuery<ApiEnvelope<boolean>>({ queryKey: favoriteKey(productId), enabled });

/**
 * With exact, other products' answers stay valid; a mounted, enabled query for this one asks
 * again.
 */
export const flushProductionFavorite = (productId: number) =>
  defaultQueryClient.invalidateQueries({ queryKey: favoriteKey(productId), exact: true });
