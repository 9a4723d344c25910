import { useIsFocused } from "@react-navigation/native";
import {
  Layer,
  ownText,
  paperThemes,
  useKeyboardOverlap,
  useRise,
  useToastsAboveSheet,
} from "lib-native";
import { useRef, type ReactNode } from "react";
import { Animated, Pressable, View, type StyleProp, type ViewStyle } from "react-native";
import { ThemeProvider } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { componentsPictures } from "../../assets/components";
import { classStyles, getCls } from "./classStyles";
import { Image } from "./mini-program";
import { deviceHeightDp, scalePx2dp } from "./scaling";

interface PopupProps {
  visible?: boolean;
  /** Asks to close; only `visible` closes the sheet. */
  onClose?: () => void;
  compStyle?: StyleProp<ViewStyle>;
  /** Screens still pass a height; the sheet is as high as its content. */
  ScrollStyle?: number;
  children?: ReactNode;
}

/**
 * A sheet over its screen. Hidden, it keeps its content and what was typed there. The sheet is white
 * in both schemes and its content has the light theme: where that content reads theme colours, it
 * does so in a component of its own, not in the screen around the sheet.
 */
export function Popup({ visible = false, onClose, compStyle, children }: PopupProps) {
  const _getStyle = usePopupStyles();
  const layer = useRef<View>(null);
  const keyboard = useKeyboardOverlap(layer);
  const { bottom } = useSafeAreaInsets();
  const open = useIsFocused() && visible;
  const { rise, present } = useRise(open);

  return (
    <Layer open={open} onClose={onClose}>
      <View
        ref={layer}
        aria-hidden={!open}
        style={[
          _getStyle(getCls("comp-popup", { visible: present })),
          { paddingBottom: keyboard },
          compStyle,
        ]}
        onTouchMove={(event) => event.stopPropagation()}
      >
        <Animated.View style={[_getStyle("comp-popup__mask"), { opacity: rise }]}>
          <Pressable
            testID="popup-mask"
            accessible={false}
            tabIndex={-1}
            style={_getStyle("comp-popup__mask-touch")}
            onPress={onClose}
          />
        </Animated.View>
        <Animated.View
          {...useToastsAboveSheet(open)}
          style={[
            _getStyle("comp-popup__wrapper"),
            {
              transform: [
                { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [risesBy, 0] }) },
              ],
            },
          ]}
        >
          <ThemeProvider theme={paperThemes.light}>
            <View style={[_getStyle("comp-popup__content"), { paddingBottom: bottom + padding }]}>
              {children}
            </View>
          </ThemeProvider>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={ownText("close")}
            style={_getStyle("comp-popup__close")}
            onPress={onClose}
          >
            <Image src={componentsPictures.close} style={_getStyle("comp-popup__close-img")} />
          </Pressable>
        </Animated.View>
      </View>
    </Layer>
  );
}

const risesBy = deviceHeightDp / 2;
const padding = scalePx2dp(16);
const corner = scalePx2dp(20);

const usePopupStyles = classStyles(() => ({
  "comp-popup": {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: 0,
    overflow: "hidden",
    // Out of reach of the keyboard's tab key, too.
    display: "none",
  },
  "comp-popup--visible": { height: "100%", display: "flex" },
  "comp-popup__mask": {
    flex: 1,
    // Behind the sheet's round corners, too.
    marginBottom: -corner,
    backgroundColor: "rgba(0, 0, 0, 0.7)",
  },
  "comp-popup__mask-touch": { flex: 1 },
  "comp-popup__wrapper": {
    width: "100%",
    maxHeight: "90%",
    backgroundColor: "#FFFFFF",
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
  },
  "comp-popup__content": {
    flexShrink: 1,
    paddingHorizontal: padding,
    paddingTop: scalePx2dp(48),
  },
  "comp-popup__close": {
    position: "absolute",
    top: 0,
    right: 0,
    width: scalePx2dp(48),
    height: scalePx2dp(48),
    alignItems: "center",
    justifyContent: "center",
  },
  "comp-popup__close-img": { width: scalePx2dp(24), height: scalePx2dp(24) },
}));
