/*
 * Lays out share targets as a titled row of pressable pictures and hands the pressed one to the
 * caller. The keys of `pictures` make up the `ShareTarget` type, choose the picture and serve as
 * both the visible name and the accessibility label. What a press does is left to the caller.
 */
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { shopPictures } from "../../../assets/shop";

/**
 * A key added here widens `ShareTarget`, and the `shares` record in `ShareSheet` then does not
 * compile until it has an entry for it.
 */
const pictures = {
  Facebook: shopPictures.share_facebook,
  LINE: shopPictures.share_line,
  Messenger: shopPictures.share_messenger,
  SMS: shopPictures.share_sms,
  Copy: shopPictures.share_copy,
};

export type ShareTarget = keyof typeof pictures;

interface ShareTargetsProps {
  title: string;
  /**
   * Drawn in this order; each target is also its React key, so none may appear twice.
   */
  targets: readonly ShareTarget[];
  onPress: (target: ShareTarget) => void;
}

/** A row of the services that a link can go to. */
export const ShareTargets = ({ title, targets, onPress }: ShareTargetsProps) => (
  <View style={styles.content}>
    <View style={styles.handle} />
    <Text style={styles.title}>{title}</Text>
    <View style={styles.targets}>
      {targets.map((target) => (
        <Pressable
          key={target}
          accessibilityRole="button"
          accessibilityLabel={target}
          hitSlop={4}
          onPress={() => onPress(target)}
          style={styles.target}
        >
          <Image source={pictures[target]} style={styles.picture} />
          <Text numberOfLines={1} style={styles.name}>
            {target}
          </Text>
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * Targets are 40 wide with gaps of 10, so a name can have 40 + 2 × 5 = 50 before it meets its
 * neighbour's.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 10, paddingBottom: 12 },
  handle: {
    alignSelf: "center",
    width: 40,
    height: 4,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: "#ece9e9",
  },
  title: { margin: 10, fontSize: 14, color: "#000000" },
  targets: { flexDirection: "row", gap: 10, paddingHorizontal: "5%" },
  target: { width: 40, minHeight: 40, alignItems: "center", paddingTop: 5 },
  picture: { width: 30, height: 30 },
  // Wider than its target: it takes half of the gaps beside it.
  name: {
    width: 50,
    maxWidth: 50,
    marginTop: 2,
    fontSize: 10,
    textAlign: "center",
    color: "#4D4639",
  },
});
