/*
 * Shows one picture in a modal, picked by two reminder types. Whether it is visible is up to the
 * parent: a tap on the picture and the modal's own onDismiss both call dismiss, and the picture
 * goes once the parent changes visible.
 */
import { message, ScreenModal } from "lib-native";
import { Image, Pressable, StyleSheet } from "react-native";

import { drawsPictures } from "../../../../assets/draws";
import { fitImageWidth } from "../../../components";

interface ReminderImageProps {
  visible: boolean;
  dismiss: () => void;
  reminderType: string;
  beReminderType: string;
}

/**
 * The order decides: beReminderType is looked at first, so "REMIND_100" together with "REWARD50"
 * gives remind_100. Types not named here end in no_reward, so there is a picture for each call.
 */
function pictureOf(reminderType: string, beReminderType: string) {
  if (beReminderType === "REMIND_100") return drawsPictures.remind_100;
  if (beReminderType === "REMIND_400") return drawsPictures.remind_400;
  if (reminderType === "REWARD100") return drawsPictures.reward_100;
  return reminderType === "REWARD50" ? drawsPictures.reward_50 : drawsPictures.no_reward;
}

/**
 * Worked out once, when the module loads, and shared by all five pictures.
 */
const size = fitImageWidth(670, 860);

/** One picture that a tap anywhere closes. */
export function ReminderImage(props: ReminderImageProps) {
  const { visible, dismiss, reminderType, beReminderType } = props;

  return (
    <ScreenModal visible={visible} onDismiss={dismiss} contentContainerStyle={styles.frame}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("6Ql6i3")}
        onPress={dismiss}
      >
        <Image source={pictureOf(reminderType, beReminderType)} style={size} />
      </Pressable>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // The picture has a shape of its own, which the modal's shadow would frame.
  frame: { alignSelf: "center", elevation: 0, boxShadow: "none" },
});
