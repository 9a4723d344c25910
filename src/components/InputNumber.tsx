/*
 * Draws a minus, a number and a plus. The number belongs to the caller: a press only asks for the
 * neighbouring number through onChange, and the display changes when a new num comes in. Both
 * buttons are the same Step with different pictures and classes.
 */
import { ownText } from "lib-native";
import type { ImageSourcePropType, StyleProp, ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { componentsPictures } from "../../assets/components";
import { classStyles, getCls, type ClassValue } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface InputNumberProps {
  num?: number;
  /** Called with the number that is asked for; the screen decides whether to take it. */
  onChange?: (num: number) => void;
  compStyle?: StyleProp<ViewStyle>;
  numStyle?: StyleProp<ViewStyle>;
}

export function InputNumber({ num = 0, onChange, compStyle, numStyle }: InputNumberProps) {
  const _getStyle = useStepperStyles();
  // The number cannot be lowered below 1 here: at 2 the minus asks for 1, at 1 it is disabled. A
  // missing num counts as 0, which disables it as well. There is no upper limit; the plus stays
  // enabled.
  const least = num <= 1;

  return (
    <View style={[_getStyle("comp-input-number"), compStyle]}>
      <Step
        label={ownText("less")}
        disabled={least}
        box={getCls("comp-input-number__minus", { disabled: least })}
        sign="comp-input-number__minus-img"
        picture={least ? componentsPictures.minusDisabled : componentsPictures.minus}
        onPress={() => onChange?.(num - 1)}
      />
      <View style={[_getStyle("comp-input-number__num"), numStyle]}>
        <Text style={_getStyle("comp-input-number__num-txt")}>{num}</Text>
      </View>
      <Step
        label={ownText("more")}
        box="comp-input-number__plus"
        sign="comp-input-number__plus-img"
        picture={componentsPictures.plus}
        onPress={() => onChange?.(num + 1)}
      />
    </View>
  );
}

/**
 * box and sign are class names looked up in useStepperStyles, for the square and for the picture
 * inside it.
 */
interface StepProps {
  label: string;
  disabled?: boolean;
  box: ClassValue;
  sign: string;
  picture: ImageSourcePropType;
  onPress: () => void;
}

/**
 * The ripple surrounds the visible square with a larger area for the finger, so the press also
 * counts just outside the square.
 */
function Step({ label, disabled = false, box, sign, picture, onPress }: StepProps) {
  const _getStyle = useStepperStyles();

  return (
    <TouchableRipple
      borderless
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      style={_getStyle("comp-input-number__touch")}
      onPress={onPress}
    >
      <View style={_getStyle(box)}>
        <Image src={picture} style={_getStyle(sign)} />
      </View>
    </TouchableRipple>
  );
}

/**
 * Before scaling, the square's 25 and a room of 9.5 on either side come to 44 for the finger.
 */
const side = scalePx2dp(25);
/** The finger's room around a box; it takes no place in the row. */
const room = scalePx2dp(9.5);
/**
 * Shared by both buttons and the number. Only the least width is set, so the number's box can grow
 * with its digits.
 */
const box = {
  minWidth: side,
  height: side,
  alignItems: "center",
  justifyContent: "center",
  backgroundColor: "#F2F2F2",
} as const;
const sign = { width: scalePx2dp(14), height: scalePx2dp(14) };

/**
 * The touch area's padding is taken back by a negative margin of the same size, so the row is laid
 * out as if only the squares were there. Changing one without the other would shift the
 * neighbours.
 */
const useStepperStyles = classStyles(() => ({
  "comp-input-number": { flexDirection: "row", alignItems: "center" },
  "comp-input-number__touch": { padding: room, margin: -room, borderRadius: side },
  "comp-input-number__minus": box,
  "comp-input-number__minus--disabled": { borderColor: "#cccccc" },
  "comp-input-number__plus": box,
  "comp-input-number__num": {
    ...box,
    marginHorizontal: scalePx2dp(10),
    paddingHorizontal: scalePx2dp(4),
  },
  "comp-input-number__num-txt": { fontSize: scalePx2dp(14), color: "#333333" },
  "comp-input-number__minus-img": sign,
  "comp-input-number__plus-img": sign,
}));
