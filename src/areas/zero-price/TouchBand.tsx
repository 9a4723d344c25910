import { Pressable, type DimensionValue } from "react-native";

interface TouchBandProps {
  /** What the button below it reads. */
  label: string;
  /** From the top of its parent. */
  top: DimensionValue;
  height: number;
  disabled?: boolean;
  onPress: () => void;
}

/** Makes a button out of one that is painted in a picture. */
export const TouchBand = ({ label, top, height, disabled, onPress }: TouchBandProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={{ position: "absolute", left: 0, right: 0, top, height }}
  />
);
