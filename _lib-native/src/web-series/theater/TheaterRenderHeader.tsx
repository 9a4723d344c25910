import AntDesign from "@expo/vector-icons/AntDesign";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { useBackButton } from "../../navigation/useBackButton";
import { syncRecommendWebShorts } from "../recommended";
import { useTheaterProps } from "../theaterState";
import { isSeries } from "../webShorts";
import { useLeaveTheater, useRecordLeaving } from "./useLeaveTheater";

/** The way back, with the episode that is on. It takes the feed along, which the back button does not. */
export function TheaterRenderHeader() {
  const item = useTheaterProps().data;
  const { colors, dark } = useTheme();
  const leave = useLeaveTheater();
  const record = useRecordLeaving();

  useBackButton(() => {
    record();
    leave();
  });

  if (!item) return null;
  const color = dark ? colors.primary : colors.surface;
  const back = () => {
    record();
    syncRecommendWebShorts(item.id, item.lastWebisode);
    leave();
  };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ownText("back")}
      hitSlop={10}
      style={styles.row}
      onPress={back}
    >
      <AntDesign name="left" size={18} color={color} />
      {isSeries(item) && (
        <Text style={[styles.text, { color }]}>{message("g1iblW", { 0: item.lastWebisode })}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    top: 50,
    left: 10,
    height: 30,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
  },
  text: {
    fontSize: 18,
    lineHeight: 30,
    textShadowColor: "rgba(0, 0, 0, 0.7)",
    textShadowRadius: 3,
  },
});
