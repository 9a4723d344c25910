/*
 * Draws a check box whose tick belongs to the caller, and a label that passes its taps on to it.
 * The label offers a ref through the context, the check box puts its toggle function there, and a
 * tap on the label calls it. A tap on the box itself is taken by its own Pressable, so it toggles
 * once.
 */
import {
  createContext,
  useContext,
  useEffect,
  useRef,
  type ReactNode,
  type RefObject,
} from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";

import { componentsPictures } from "../../../assets/components";
import { Image } from "./Image";

/** How a label reaches the check box in it. */
const LabelContext = createContext<RefObject<(() => void) | undefined> | undefined>(undefined);

interface CheckboxProps {
  value?: string;
  checked?: boolean;
  disabled?: boolean;
  onChange?: (event: { detail: { value?: string; checked: boolean } }) => void;
  style?: StyleProp<ViewStyle>;
}

export function Checkbox({ value, checked = false, disabled, onChange, style }: CheckboxProps) {
  const labelRef = useContext(LabelContext);
  // Reports the opposite of `checked` and changes nothing itself. It has to test `disabled`
  // because a label calls it without passing through the disabled Pressable.
  const toggle = () => {
    if (!disabled) onChange?.({ detail: { value, checked: !checked } });
  };

  // Runs after every render, without a dependency list, so the label calls the toggle with the
  // newest `checked`; an older one would report the same value again.
  useEffect(() => {
    if (!labelRef) return;
    labelRef.current = toggle;
    return () => {
      labelRef.current = undefined;
    };
  });

  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityState={{ checked, disabled }}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={12}
      onPress={toggle}
      style={style}
    >
      <Image
        src={checked ? componentsPictures.checked : componentsPictures.unChecked}
        style={{ width: 20, height: 20, opacity: disabled ? 0.4 : 1 }}
      />
    </Pressable>
  );
}

/** A tap anywhere on it ticks the check box in it. */
export function Label({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  // Holds one function, so a label serves one check box; without any, a tap does nothing.
  const toggle = useRef<() => void>(undefined);

  return (
    <LabelContext value={toggle}>
      <Pressable
        accessible={false}
        onPress={() => toggle.current?.()}
        style={[{ flexDirection: "row", alignItems: "center", gap: 8 }, style]}
      >
        {children}
      </Pressable>
    </LabelContext>
  );
}
