/*
 * Lays out one coupon as a bordered box, with its label, value and dates, and a tag beside it. It
 * decides nothing about the coupon: the caller passes finished texts, flags for the colours and
 * the tag. The tag becomes a button or a plain grey field, depending on whether it has an action.
 */
import { Button, message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

export interface CouponTag {
  text: string;
  /** Makes a button of it. */
  onPress?: () => void;
}

interface CouponRowProps {
  label: string;
  /** It cannot be used now. */
  muted?: boolean;
  value: string;
  /**
   * Colours the value, while muted colours the label; neither implies the other. A coupon that
   * CouponList finds not valid comes with muted true and accented false, so both its label and its
   * value are subdued.
   */
  accented?: boolean;
  from?: string;
  until?: string;
  tag: CouponTag;
}

export function CouponRow({ label, muted, value, accented, from, until, tag }: CouponRowProps) {
  const { colors, dark } = useTheme<MD3Theme>();
  const grey = dark ? "#A89F97" : "#6F6764";

  // The zero-width space after the dash is the place where the dates may break. Without it, a
  // narrow line could split a date elsewhere; shrink lets that text give way in width, so that it
  // wraps inside the box.
  return (
    <View style={styles.row}>
      <View style={[styles.box, { borderColor: colors.outlineVariant }]}>
        <Text
          variant="titleSmall"
          style={[styles.label, { color: muted ? colors.onSurfaceVariant : colors.onSurface }]}
        >
          {label}
        </Text>
        <View style={styles.about}>
          <Text
            variant="titleMedium"
            style={{ color: accented ? (dark ? "#FF8A65" : "#DD4620") : "#999999" }}
          >
            {value}
          </Text>
          {/* The dates stay together where the line has room for both, or else break after the dash. */}
          <View style={styles.dates}>
            <Text variant="bodySmall" style={{ color: grey }}>
              {message("ksmvM/")}{" "}
            </Text>
            <Text variant="bodySmall" style={[styles.shrink, { color: grey }]}>
              {from}-{"\u200b"}
              {until}
            </Text>
          </View>
        </View>
      </View>
      {tag.onPress ? (
        <Button
          compact
          mode="contained"
          buttonColor="#FF4F00"
          textColor="#FFFFFF"
          style={styles.tag}
          labelStyle={styles.buttonText}
          onPress={tag.onPress}
        >
          {tag.text}
        </Button>
      ) : (
        <View style={[styles.tag, styles.grey]}>
          <Text variant="labelMedium" style={styles.tagText}>
            {tag.text}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Box and tag share the width 4:1, but the tag keeps at least 76. In a row of 408, the gap of 8
 * leaves 400, so they get 320 and 80. In a row of 340, a fifth of 332 would be about 66, so the
 * tag takes 76 and the box 256.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  box: {
    flex: 4,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  label: { flex: 1 },
  about: { flex: 2.4, gap: 2 },
  dates: { flexDirection: "row", flexWrap: "wrap" },
  shrink: { flexShrink: 1 },
  tag: { flex: 1, minWidth: 76, borderRadius: 12 },
  buttonText: { marginHorizontal: 4, fontSize: 13 },
  grey: {
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    backgroundColor: "#999999",
  },
  tagText: { textAlign: "center", color: "#FFFFFF" },
});
