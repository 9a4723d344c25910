/*
 * Draws a row of shortcuts, each with a picture, a name and, if something is waiting, a number in
 * a badge. What a press does is left to the `open` of each link.
 */
import { Image } from "expo-image";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { getImages } from "../../images/nativeImages";

/**
 * `image` also serves as the React key, so two links in one row must not share a picture.
 */
export interface QuickLink {
  label: string;
  /** Its key among the app's pictures. */
  image: string;
  /**
   * No number, or 0, draws no badge. At 120 the badge says "99+", while the spoken label still
   * gives 120.
   */
  badge?: number;
  open: () => void;
}

/** Entries side by side, each a picture above its name. */
export const QuickLinks = ({ links }: { links: QuickLink[] }) => (
  <View style={styles.row}>
    {links.map(({ label, image, badge = 0, open }) => (
      <Pressable
        key={image}
        accessibilityRole="button"
        accessibilityLabel={badge > 0 ? `${label} ${badge}` : label}
        style={styles.link}
        onPress={open}
      >
        <Image source={getImages(image)} style={styles.picture} />
        <Text variant="labelMedium" numberOfLines={2} style={styles.label}>
          {label}
        </Text>
        {badge > 0 && (
          <View style={styles.badge}>
            <Text style={styles.number}>{badge > 99 ? "99+" : badge}</Text>
          </View>
        )}
      </Pressable>
    ))}
  </View>
);

/**
 * Five links of 20 % fill the row, which does not wrap. The badge is placed over the link, so it
 * does not shift the picture or the name when it appears.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", width: "100%", paddingVertical: 4 },
  link: { width: "20%", minHeight: 56, alignItems: "center", gap: 4, paddingHorizontal: 2 },
  picture: { width: 30, height: 30 },
  label: { textAlign: "center" },
  badge: {
    position: "absolute",
    top: 0,
    left: 15,
    minWidth: 15,
    height: 12,
    paddingHorizontal: 2,
    borderRadius: 6,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#C8483A",
  },
  number: { color: "white", fontSize: 8, lineHeight: 12, fontWeight: "bold" },
});
