/*
 * Draws the reviews that come inside a product's detail record, so it makes no request for reviews
 * alone. The record is read from the legacy store and loaded through a shared hook, which also
 * supplies the retry. A list component then decides between loading, empty and filled, and each
 * review is drawn with its pictures and the first reply.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { scalePx2dp } from "../../components";
import { dispatchItem } from "../../store/actions/item";
import type { LegacyState } from "../../store/legacyStore";
import type { ProductReview } from "../../store/productRecords";
import { productIdOf, type ProductParams } from "./item/productId";
import { RecordList } from "./item/RecordList";
import { useProductRecord } from "./item/useProductRecord";

/**
 * Binds the page to the item part of the store. The component's props take their types from this,
 * so a change here reaches them by itself.
 */
const bound = connect((state: LegacyState) => ({ itemInfo: state.item.itemInfo }), {
  dispatchItem,
});

interface ItemCommentProps extends ConnectedProps<typeof bound> {
  route: { params?: ProductParams };
}

/** All reviews of a product. */
export default bound(function ItemCommentPage({ route, ...source }: ItemCommentProps) {
  const productId = productIdOf(route.params);
  // The store's record and the bound action go to the hook together with the id of this route. An
  // undefined product means that it is not there yet, which differs from a product without
  // reviews.
  const { product, onRetry } = useProductRecord({ ...source, productId });

  return (
    <RecordList
      loaded={product !== undefined}
      records={product?.jsonRreviews}
      onRetry={onRetry}
      renderRecord={(review) => <Review review={review} />}
    />
  );
});

/** Addresses joined by commas; a single character is none. */
function picturesOf({ imageUrl }: ProductReview): string[] {
  // "a.png,,b.png" splits into three parts, and the filter drops the empty middle one, which
  // leaves two pictures. "," is a single character and gives none, as does a missing value.
  return imageUrl && imageUrl.length > 1 ? imageUrl.split(",").filter(Boolean) : [];
}

/**
 * A missing score and a score of 0 both fall back to 5, while a 3 stays 3. Of several replies only
 * the first is shown, and without one its line is drawn with empty text.
 */
function Review({ review }: { review: ProductReview }) {
  const { colors } = useTheme();
  const reply = review.jsonReplyReviewVos?.[0];

  return (
    <>
      <View style={styles.head}>
        <Text variant="titleSmall">{review.maskName}</Text>
        <Text>คะแนน: {review.score || 5}</Text>
      </View>
      <Text>{review.content}</Text>
      {picturesOf(review).map((address, place) => (
        <Image
          key={place}
          accessible
          accessibilityRole="image"
          source={address}
          contentFit="cover"
          style={styles.picture}
        />
      ))}
      <Text style={[styles.small, { color: colors.onSurfaceVariant }]}>
        {reply?.content ? `ตอบ: ${reply.content}` : ""}
      </Text>
      <Text style={[styles.small, { color: colors.outline }]}>{review.createdDateString}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  picture: {
    width: scalePx2dp(213),
    height: scalePx2dp(225),
    marginTop: scalePx2dp(2),
    borderRadius: scalePx2dp(5),
  },
  small: { fontSize: 12, lineHeight: 18 },
});
