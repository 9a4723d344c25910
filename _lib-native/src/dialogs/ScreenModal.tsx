import { useIsFocused } from "@react-navigation/native";
import { useState, type ReactNode } from "react";
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { Surface, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Ground, Layer } from "./Layer";
import { useRise } from "./useRise";

export interface ScreenModalProps {
  visible: boolean;
  onDismiss?: () => void;
  /** False: neither a tap beside it nor the back button closes it. */
  dismissable?: boolean;
  /** What it asks, where one question may follow another. */
  question?: unknown;
  /** Appears and goes at once. */
  still?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Lies over the whole window, but for its own screen alone: while another one is in front, it neither
 * shows nor takes the back button, and it is there again afterwards.
 */
export function ScreenModal(props: ScreenModalProps) {
  const { visible, onDismiss, dismissable = true, question, still, testID = "modal" } = props;
  const { colors } = useTheme<MD3Theme>();
  const { top, bottom } = useSafeAreaInsets();
  const open = useIsFocused() && visible;
  const { rise, present } = useRise(open, still ? 0 : undefined);
  // What goes stays readable, though its page may have forgotten it.
  const [shown, setShown] = useState(props.children);
  if (open && shown !== props.children) setShown(props.children);
  if (!present) return null;

  const dismiss = dismissable ? () => onDismiss?.() : undefined;
  return (
    <Layer open={open} question={question} onClose={dismiss ?? (() => undefined)}>
      <Animated.View testID={testID} style={[StyleSheet.absoluteFill, { opacity: rise }]}>
        <Ground color={colors.backdrop} testID={`${testID}-backdrop`} onPress={dismiss} />
        <View
          pointerEvents="box-none"
          style={[styles.window, { marginTop: top, marginBottom: bottom }, props.style]}
        >
          <Surface style={[styles.content, props.contentContainerStyle]}>{shown}</Surface>
        </View>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, justifyContent: "center" },
  content: { justifyContent: "center", backgroundColor: "transparent" },
});
