/*
 * Draws the review form for one ordered line: product, stars, text and pictures. It keeps no state
 * of its own: the values come from review, and an edit shows only once the caller has taken it
 * from onChange and handed the changed review back. Choosing and uploading a picture is the
 * caller's work too, started by onAddPicture and seen here through uploading and the pictures in
 * review.
 */
import { Image } from "expo-image";
import { Spinner, strings } from "lib-native";
import { Pressable, StyleSheet, TextInput, View } from "react-native";
import { Icon, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import type { OrderItem } from "../../../store/orderRecords";
import { picturesOf, type LineReview } from "./reviewForm";
import { Stars } from "./Stars";

interface LineReviewCardProps {
  item: OrderItem;
  review: LineReview;
  /**
   * Swaps the camera icon for a spinner but doesn't disable the button, so another picture can be
   * chosen while one is on its way. A limit on their number has to be kept by whoever handles
   * onAddPicture.
   */
  uploading: boolean;
  /**
   * Gets only the field that changed, such as { score: 4 }, so the caller has to merge it into the
   * review, not replace the review with it.
   */
  onChange: (part: Partial<LineReview>) => void;
  onAddPicture: () => void;
}

/** Stars, words and pictures for one line of an order. */
export function LineReviewCard(props: LineReviewCardProps) {
  const { item, review, uploading, onChange, onAddPicture } = props;
  const { colors } = useTheme<MD3Theme>();
  const pictures = picturesOf(review);
  // One text serves as heading, as the button's caption and as its accessibility label.
  const addPicture = strings("product_reviewsImage");

  // The text field stops at 500 characters. Pictures are keyed by their place, so the same address
  // twice gives no duplicate key.
  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      <View style={styles.product}>
        <Image source={item.thumbnail} contentFit="cover" style={styles.thumbnail} />
        <Text numberOfLines={1} variant="titleMedium" style={styles.name}>
          {item.name}
        </Text>
      </View>
      <View style={styles.score}>
        <Text variant="labelLarge">{strings("product_reviewsP")}</Text>
        <Stars score={review.score} onChange={(score) => onChange({ score })} />
      </View>
      <Text variant="labelLarge">{strings("consul_add_content")}</Text>
      <TextInput
        multiline
        maxLength={500}
        accessibilityLabel={strings("consul_add_content")}
        value={review.content}
        onChangeText={(content) => onChange({ content })}
        style={[styles.text, { color: colors.onSurface, borderColor: colors.outlineVariant }]}
      />
      <Text variant="labelLarge">{addPicture}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={addPicture}
        style={[styles.add, { borderColor: colors.outline }]}
        onPress={onAddPicture}
      >
        {uploading ? (
          <Spinner />
        ) : (
          <Icon source="camera-plus-outline" size={24} color={colors.onSurfaceVariant} />
        )}
        <Text style={{ color: colors.onSurfaceVariant }}>{addPicture}</Text>
      </Pressable>
      {pictures.length > 0 && (
        <View style={styles.pictures}>
          {pictures.map((address, place) => (
            <Image
              key={place}
              accessible
              accessibilityRole="image"
              source={address}
              contentFit="cover"
              style={styles.picture}
            />
          ))}
        </View>
      )}
    </Surface>
  );
}

/**
 * With minHeight the text field can grow with its content, and textAlignVertical keeps the words
 * at the top on Android, where they would otherwise stand in the middle.
 */
const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 12 },
  product: { flexDirection: "row", alignItems: "center", gap: 12 },
  thumbnail: { width: 56, height: 56, borderRadius: 8 },
  name: { flex: 1 },
  score: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: {
    minHeight: 96,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    fontSize: 16,
    textAlignVertical: "top",
  },
  pictures: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  picture: { width: 88, height: 88, borderRadius: 8 },
  add: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    height: 56,
    borderWidth: 1,
    borderRadius: 8,
    borderStyle: "dashed",
  },
});
