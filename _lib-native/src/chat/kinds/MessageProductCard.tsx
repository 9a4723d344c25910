/*
 * Draws a shared product as a card whose picture, name and price are fetched by the id in the
 * message's `T`. The card appears at once with its bottom line, and the product part joins it when
 * the reply arrives, so a failed or pending request leaves a plain but working card. A press leads
 * to the product's page in one edition only; a long press opens the menu in each.
 */
import { useQuery } from "@tanstack/react-query";
import { Image } from "expo-image";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Line } from "../../components/Line";
import { BUSINESS_NABRI, deviceInfoProxy } from "../../config/edition";
import { message } from "../../i18n/texts";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { navigate, type RouteName } from "../../navigation/navigationRef";
import { shortCachedConfig } from "../../query/queryClient";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { subString } from "./shorten";

interface QvProduct {
  productImageUrl?: string;
  name?: string;
  price?: number | string;
}

/**
 * The id is part of the key, so cards for the same product share one cached reply. Without an id
 * the query stays disabled and `data` remains undefined. No query function is given here: it must
 * come from the spread config or the client's defaults.
 */
export const useQvProduct = (productId: string | undefined) =>
  useQuery<ApiEnvelope<QvProduct>>({
    queryKey: ["/api/v2/public/qv/product/{0}", productId],
    ...shortCachedConfig,
    enabled: !!productId,
  });

export const MessageProductCard = ({ item }: { item: MessageWithBody }) => (
  <ProductCard chatMessage={item} />
);

/** A product that somebody shows; its own page is the chat edition's. */
export function ProductCard({ chatMessage }: { chatMessage: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  const openMenu = useBubbleContextMenu();
  const id = chatMessage.T;
  const reply = useQvProduct(id).data;
  // The empty object lets the names be unpacked before there is a reply, or when it has no
  // payload. A price of 0 is still shown as 0, because `??` in the markup replaces only null and
  // undefined.
  const { productImageUrl, name, price } = reply?.payload ?? {};
  const opens = !!id && deviceInfoProxy.business === BUSINESS_NABRI;

  return (
    <Pressable
      style={[styles.card, { backgroundColor: colors.secondaryContainer }]}
      onPress={() => {
        // The casts switch off type checking for this route and its parameters, so renaming either
        // would not be caught by the compiler.
        if (opens) navigate("QvProductDetail" as RouteName, { id } as never);
      }}
      onLongPress={() => openMenu(chatMessage)}
    >
      {reply && (
        <View style={[styles.product, { backgroundColor: colors.background }]}>
          <Image
            style={styles.picture}
            source={productImageUrl ? { uri: productImageUrl } : null}
            contentFit="contain"
          />
          <View style={styles.texts}>
            <Text style={styles.name}>{subString(name, 35)}</Text>
            <Text style={[styles.small, { color: colors.primary }]}>
              {`${message("9Wqk5w")} ${price ?? ""}฿`}
            </Text>
          </View>
        </View>
      )}
      <Line top={4} bottom={4} borderColor={colors.outlineVariant} />
      <Text style={styles.small}>{message("2oags3")}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: 220, minHeight: 80, justifyContent: "flex-end", padding: 6, borderRadius: 8 },
  product: { flexDirection: "row", borderRadius: 4, overflow: "hidden" },
  picture: { width: 80, height: 80 },
  texts: { flex: 1, maxWidth: 150, padding: 6, justifyContent: "space-between" },
  name: { fontSize: 12, lineHeight: 17 },
  small: { fontSize: 10, lineHeight: 15 },
});
