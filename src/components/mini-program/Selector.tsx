import { ActionSheetPicker, openPicker, type PickerItem } from "lib-native";
import type { ReactNode } from "react";
import { View as HostView } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { View } from "./View";

interface SelectorProps {
  /** Names the sheet; each picker on a screen has its own. */
  id: string;
  range: readonly PickerItem[];
  /** Tells the position of the choice in `range`. */
  onChange?: (event: { detail: { value: number } }) => void;
  label?: string;
  /** The field that opens the sheet, as a rule a text with the choice. */
  children?: ReactNode;
}

/** Keeps no choice of its own: the screen stores it and shows it in the field. */
export function Selector({ id, range, onChange, label, children }: SelectorProps) {
  return (
    <HostView>
      <TouchableRipple accessibilityRole="button" onPress={() => openPicker(id)}>
        <View>{children}</View>
      </TouchableRipple>
      <ActionSheetPicker
        id={id}
        data={range}
        label={label}
        onPick={(picked) =>
          onChange?.({
            detail: { value: range.findIndex(({ value }) => value === picked.value) },
          })
        }
      />
    </HostView>
  );
}
