import { ownText } from "lib-native";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { componentsPictures } from "../../assets/components";
import { classStyles, getCls } from "./classStyles";
import { Image, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface PopupProps {
  visible?: boolean;
  /** Called on a tap on the mask or the cross; the sheet closes when `visible` goes false. */
  onClose?: () => void;
  compStyle?: StyleProp<ViewStyle>;
  /** Screens still pass a height; the sheet is as high as its content. */
  ScrollStyle?: number;
  children?: ReactNode;
}

/** A sheet over its parent. Hidden, it keeps its content and what was typed there. */
export function Popup({ visible = false, onClose, compStyle, children }: PopupProps) {
  const _getStyle = usePopupStyles();

  return (
    <View
      aria-hidden={!visible}
      style={[_getStyle(getCls("comp-popup", { visible })), compStyle]}
      onTouchMove={(event) => event.stopPropagation()}
    >
      <View
        accessibilityLabel={ownText("close")}
        style={_getStyle("comp-popup__mask")}
        onClick={onClose ?? (() => undefined)}
      />
      <View style={_getStyle("comp-popup__wrapper")}>
        <View style={_getStyle("comp-popup__content")}>{children}</View>
        <View
          accessibilityRole="button"
          accessibilityLabel={ownText("close")}
          style={_getStyle("comp-popup__close")}
          onClick={onClose ?? (() => undefined)}
        >
          <Image src={componentsPictures.close} style={_getStyle("comp-popup__close-img")} />
        </View>
      </View>
    </View>
  );
}

const usePopupStyles = classStyles(() => ({
  "comp-popup": {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: 0,
    overflow: "hidden",
    zIndex: 10000,
  },
  "comp-popup--visible": { height: "100%" },
  "comp-popup__mask": { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.7)" },
  "comp-popup__wrapper": {
    width: "100%",
    backgroundColor: "#FFFFFF",
    borderTopLeftRadius: scalePx2dp(20),
    borderTopRightRadius: scalePx2dp(20),
  },
  "comp-popup__content": { padding: scalePx2dp(16), paddingTop: scalePx2dp(44) },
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
