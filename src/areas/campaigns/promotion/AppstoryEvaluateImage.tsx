/*
 * Shows one picture in a modal and lays three invisible pressable bands over the buttons drawn
 * into it. It keeps no state: `AppStoryEvaluate` decides when it is visible and what each band
 * does.
 */
import { message, ownText, ScreenModal } from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import { fitImageWidth } from "../../../components";

interface AppstoryEvaluateImageProps {
  visible: boolean;
  /**
   * Only hides the picture. The other two actions also store that the member has answered, so that
   * they are not asked again.
   */
  dismiss: () => void;
  goChat: () => void;
  goAppStory: () => void;
}

/**
 * Worked out once, when the module loads.
 */
const size = fitImageWidth(670, 860);

/** A picture with three buttons drawn into it; nothing else closes it. */
export function AppstoryEvaluateImage(props: AppstoryEvaluateImageProps) {
  const { visible, dismiss, goChat, goAppStory } = props;
  // Places are shares of the picture's height, so they follow its size. The bands are 48 high and
  // 15% apart: below a height of 320 they would overlap. `top` is also the key, so no two may be
  // equal.
  const bands = [
    { top: "55%", label: message("/Cqa4P"), act: goAppStory },
    { top: "70%", label: message("+o1q+i"), act: goChat },
    { top: "85%", label: ownText("close"), act: dismiss },
  ] as const;

  return (
    <ScreenModal visible={visible} dismissable={false} contentContainerStyle={styles.frame}>
      <View style={size}>
        <Image source={campaignsPictures.appstory_evaluate} style={size} />
        {bands.map(({ top, label, act }) => (
          <Pressable
            key={top}
            accessibilityRole="button"
            accessibilityLabel={label}
            style={[styles.band, { top }]}
            onPress={act}
          />
        ))}
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // The picture has a shape of its own, which the modal's shadow would frame.
  frame: { alignSelf: "center", elevation: 0, boxShadow: "none" },
  band: { position: "absolute", left: 0, right: 0, height: 48 },
});
