import { ownText } from "lib-native";
import type { StyleProp, ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { componentsPictures } from "../../assets/components";
import { classStyles, getCls } from "./classStyles";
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
  const least = num <= 1;

  return (
    <View style={[_getStyle("comp-input-number"), compStyle]}>
      <TouchableRipple
        accessibilityRole="button"
        accessibilityLabel={ownText("less")}
        accessibilityState={{ disabled: least }}
        disabled={least}
        hitSlop={10}
        style={_getStyle(getCls("comp-input-number__minus", { disabled: least }))}
        onPress={() => onChange?.(num - 1)}
      >
        <Image
          src={least ? componentsPictures.minusDisabled : componentsPictures.minus}
          style={_getStyle("comp-input-number__minus-img")}
        />
      </TouchableRipple>
      <View style={[_getStyle("comp-input-number__num"), numStyle]}>
        <Text style={_getStyle("comp-input-number__num-txt")}>{num}</Text>
      </View>
      <TouchableRipple
        accessibilityRole="button"
        accessibilityLabel={ownText("more")}
        hitSlop={10}
        style={_getStyle("comp-input-number__plus")}
        onPress={() => onChange?.(num + 1)}
      >
        <Image src={componentsPictures.plus} style={_getStyle("comp-input-number__plus-img")} />
      </TouchableRipple>
    </View>
  );
}

const box = {
  minWidth: scalePx2dp(25),
  height: scalePx2dp(25),
  alignItems: "center",
  justifyContent: "center",
  backgroundColor: "#F2F2F2",
} as const;
const sign = { width: scalePx2dp(14), height: scalePx2dp(14) };

const useStepperStyles = classStyles(() => ({
  "comp-input-number": { flexDirection: "row", alignItems: "center" },
  "comp-input-number__minus": box,
  "comp-input-number__minus--disabled": { borderColor: "#cccccc" },
  "comp-input-number__plus": box,
  "comp-input-number__num": { ...box, marginHorizontal: scalePx2dp(10) },
  "comp-input-number__num-txt": { fontSize: scalePx2dp(14), color: "#333333" },
  "comp-input-number__minus-img": sign,
  "comp-input-number__plus-img": sign,
}));
