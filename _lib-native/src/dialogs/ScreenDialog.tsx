/*
 * Gives a `ScreenModal` the look of a dialog and passes its other props through untouched.
 */
import { Children, cloneElement, isValidElement } from "react";
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ScreenModal, type ScreenModalProps } from "./ScreenModal";

/**
 * A dialog of one screen, made of the kit's `Dialog.Title`, `Dialog.Content` and `Dialog.Actions`. Text with
 * answers below it is a `QuestionDialog`.
 */
export function ScreenDialog({ children, style, ...modal }: ScreenModalProps) {
  const { colors, roundness } = useTheme<MD3Theme>();
  const { left, right } = useSafeAreaInsets();
  // Both sides get the larger inset, which keeps the dialog centred: insets of 0 and 44 give 44 on
  // each side, and without insets it is 26.
  const look = {
    borderRadius: 7 * roundness,
    backgroundColor: colors.elevation.level3,
    marginHorizontal: Math.max(left, right, 26),
  };

  // `Children.toArray` drops null and false, so the top margin goes to the first part really
  // there, even where a title was left out. Styles of the caller come last and win.
  return (
    <ScreenModal {...modal} contentContainerStyle={[look, styles.dialog, style]}>
      {Children.toArray(children).map((part, place) =>
        place === 0 && isValidElement<{ style?: StyleProp<ViewStyle> }>(part)
          ? cloneElement(part, { style: [styles.first, part.props.style] })
          : part,
      )}
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  dialog: { justifyContent: "flex-start", elevation: 24 },
  first: { marginTop: 24 },
});
