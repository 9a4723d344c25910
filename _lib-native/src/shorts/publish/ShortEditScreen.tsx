/*
 * Offers the step between a take and the publish page, steered by the shared short status. The
 * editing view is drawn while that status is "editing"; its button sets "publishing" and opens the
 * next page, and regaining focus sets the status back so the view returns.
 */
import { useFocusEffect } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { cells } from "../../cells/cells";
import { Button } from "../../components/Button";
import { UnknownMember } from "../../guards/UnknownMember";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { useLeaveWithMaker } from "../../user/useLeaveWithMember";
import { cameraStatusInit, setShortStatus, shortStatusAtom, useShortStatus } from "../capture";
import { TopBar } from "../record/TopBar";

/** Whoever comes back from the publish page, by whatever way, edits again. */
const comeBack = () => {
  if (cells.get(shortStatusAtom) === "publishing") void setShortStatus("editing");
};

/** The step between a take and its publishing, for builds that have it. */
export function ShortEditScreen() {
  const { colors } = useTheme();
  const isUnknown = useLeaveWithMaker(cameraStatusInit);
  // The callback lives outside the component so that it is the same function at each render. A new
  // one would run again on the render that follows goOn, while this screen still has focus, and
  // undo the status just set.
  useFocusEffect(comeBack);
  const isEditing = useShortStatus() === "editing";
  // Stands below the hooks, since React needs the same hooks to run at each render.
  if (isUnknown) return <UnknownMember />;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      {isEditing && <VideoEdit />}
    </View>
  );
}

export default ShortEditScreen;

export function VideoEdit() {
  const goOn = () => {
    // This status also takes the editing view off this screen, so the button is gone while the
    // next page opens.
    void setShortStatus("publishing");
    navigate("ShortPublishPage");
  };
  return (
    <View style={[styles.screen, styles.middle]}>
      <Text variant="titleMedium">短视频编辑</Text>
      <Button mode="contained" contentStyle={styles.button} onPress={goOn}>
        {message("4uRyNg")}
      </Button>
      <TopBar opposite />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  middle: { alignItems: "center", justifyContent: "center", gap: 24 },
  button: { paddingHorizontal: 16 },
});
