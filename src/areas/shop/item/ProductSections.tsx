/*
 * Draws the middle part of the product page: the sales figures, rows that lead on, and short
 * previews of reviews and questions. Both previews put a shared header with the full count above
 * their first few entries and leave the way to the whole list to the caller's onMore. Nothing here
 * keeps state or loads data; it all comes in through props, and a missing list simply gives no
 * cards.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { recordsOf, strings } from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { shopPictures } from "../../../../assets/shop";
import type { ProductDetail } from "../../../store/productRecords";
import { shopColors } from "./shopColors";

/** How often it was bought and seen, and how much people like it. */
export function ProductFacts({ product }: { product: ProductDetail }) {
  const { colors } = useTheme();
  // The || also catches 0 and an empty text, which ?? would let through, so a score of 0 reads
  // "0.0".
  const facts = [
    [strings("item_xiao_liang"), product.sales || "0"],
    [strings("item_dian_ji"), product.hits || "0"],
    [strings("item_ping_fen"), product.score || "0.0"],
  ];

  return (
    <View style={[styles.facts, styles.line, { borderColor: colors.outlineVariant }]}>
      {facts.map(([name, value]) => (
        <Text key={name} variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {name}: {value}
        </Text>
      ))}
    </View>
  );
}

/**
 * Leaves the action to the caller: the product page opens a sheet with it. The whole line takes
 * the press, not just the arrow.
 */
export function Row({ text, onPress }: { text: string; onPress: () => void }) {
  const { colors } = useTheme();

  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, styles.line, { borderColor: colors.outlineVariant }]}
    >
      <Text variant="bodyLarge">{text}</Text>
      <Ionicons name="chevron-forward" size={18} color={colors.onSurfaceVariant} />
    </Pressable>
  );
}

interface HeaderProps {
  title: string;
  /**
   * Optional because a missing list has no length; the header then shows 0.
   */
  count?: number;
  onMore: () => void;
}

/**
 * Receives the length of the list as it came, not the number of cards below: 12 reviews give a
 * header with (12) above three cards.
 */
function Header({ title, count = 0, onMore }: HeaderProps) {
  const { colors } = useTheme();
  // Read once for the visible text and the spoken label, so that both use the same words.
  const more = strings("product_viewall");

  return (
    <View style={styles.row}>
      <View style={styles.bar} />
      <Text variant="titleSmall" style={styles.title}>
        {title}({count})
      </Text>
      <Pressable
        accessibilityRole="button"
        // The page has two of them.
        accessibilityLabel={`${more}: ${title}`}
        onPress={onMore}
        style={styles.more}
      >
        <Text style={{ color: colors.onSurfaceVariant }}>{more}</Text>
        <Ionicons name="chevron-forward" size={16} color={colors.onSurfaceVariant} />
      </Pressable>
    </View>
  );
}

interface ReviewsProps {
  reviews: ProductDetail["jsonRreviews"];
  onMore: () => void;
}

/** The first three reviews. */
export function ProductReviews({ reviews, onMore }: ReviewsProps) {
  const { colors } = useTheme();

  // recordsOf comes before slice, so a malformed entry does not use up one of the three places.
  // The place can serve as key since the cards hold no state of their own.
  return (
    <View style={[styles.line, { borderColor: colors.outlineVariant }]}>
      <Header title={strings("product_comment")} count={reviews?.length} onMore={onMore} />
      {recordsOf(reviews)
        .slice(0, 3)
        .map(({ maskName, content }, place) => (
          <View key={place} style={[styles.card, { backgroundColor: colors.elevation.level1 }]}>
            <Text numberOfLines={1} variant="labelMedium">
              {maskName}
            </Text>
            <Text numberOfLines={2} style={{ color: colors.onSurfaceVariant }}>
              {content}
            </Text>
          </View>
        ))}
    </View>
  );
}

interface QuestionsProps {
  questions: ProductDetail["consultationJsonVos"];
  onMore: () => void;
}

/** The first two questions. */
export function ProductQuestions({ questions, onMore }: QuestionsProps) {
  // Each question keeps to one line, so the header is followed by two short rows at the most,
  // however long the texts are.
  return (
    <>
      <Header title={strings("product_question")} count={questions?.length} onMore={onMore} />
      {recordsOf(questions)
        .slice(0, 2)
        .map(({ content }, place) => (
          <View key={place} style={styles.question}>
            <Image source={shopPictures.product_ask} style={styles.ask} />
            <Text numberOfLines={1} style={styles.title}>
              {content}
            </Text>
          </View>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  // To the left, where no floating button lies over them.
  facts: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  bar: { width: 3, height: 16, borderRadius: 2, backgroundColor: shopColors.gold },
  title: { flex: 1 },
  more: { flexDirection: "row", alignItems: "center", minHeight: 44 },
  card: { gap: 4, marginHorizontal: 16, marginBottom: 8, padding: 12, borderRadius: 12 },
  question: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  ask: { width: 20, height: 20 },
});
