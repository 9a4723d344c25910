/*
 * Draws a page's top bar as a row of three: a place for going back, the title with its picture,
 * and a place for an action. Both side places are laid out even when they are empty, so the title
 * does not jump when an arrow or picture appears. Whether a side place is announced as a button
 * and reached by the tab key depends on `back` and `onClick`, not on what is drawn in it.
 */
import { goBack, ownText } from "lib-native";
import type { ImageSourcePropType } from "react-native";

import { componentsPictures } from "../../assets/components";
import { classStyles } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";
import { useBarColors } from "./useBarColors";

interface NavbarProps {
  title?: string;
  title_icon?: ImageSourcePropType | string;
  /** Of the title and the text at the right. */
  color?: string;
  /** Whether the back arrow shows; the place goes back either way. */
  back?: boolean;
  /** In place of going back. */
  backEvent?: () => void;
  /**
   * Text and picture can be given together; the text then stands before the picture.
   */
  right_txt?: string;
  /**
   * Drawn in its own colours, since `color` is laid on the texts only.
   */
  right_icon?: ImageSourcePropType | string;
  /** What the picture at the right does, for those who cannot see it. */
  right_label?: string;
  /**
   * Without it the right place ignores a press and is left out of the tab order, even if it shows
   * a text or picture.
   */
  onClick?: () => void;
}

export function Navbar(props: NavbarProps) {
  // The default colour applies only where `color` is undefined. `backEvent` replaces `goBack`
  // entirely, so a handler that should also leave the page has to do that itself.
  const { title, title_icon, color = "#fff", back, backEvent, right_txt, right_icon } = props;
  const { bar } = useBarColors();
  const _getStyle = useNavbarStyles();

  return (
    <View style={[_getStyle("navbarWrap"), { backgroundColor: bar }]}>
      <View
        testID="nav-left"
        accessible={!!back}
        tabIndex={back ? 0 : -1}
        accessibilityRole={back ? "button" : undefined}
        accessibilityLabel={back ? ownText("back") : undefined}
        style={_getStyle("nav-left")}
        onClick={backEvent ?? goBack}
      >
        {back && <Image src={componentsPictures.home_back} style={_getStyle("left-icon")} />}
      </View>
      <View style={_getStyle("navbar")}>
        {title_icon && <Image src={title_icon} mode="aspectFit" style={_getStyle("title-icon")} />}
        {title && (
          <Text numberOfLines={1} style={[_getStyle("title"), { color }]}>
            {title}
          </Text>
        )}
      </View>
      <View
        testID="nav-right"
        accessible={!!props.onClick}
        tabIndex={props.onClick ? 0 : -1}
        accessibilityRole={props.onClick ? "button" : undefined}
        accessibilityLabel={props.right_label}
        style={_getStyle("nav-right")}
        onClick={() => props.onClick?.()}
      >
        {right_txt && <Text style={[_getStyle("txt"), { color }]}>{right_txt}</Text>}
        {right_icon && <Image src={right_icon} mode="aspectFit" style={_getStyle("right-icon")} />}
      </View>
    </View>
  );
}

/**
 * The side places are larger than their pictures, to be easy to hit. The left one is fixed at 50,
 * while the right one grows with its text and then shifts the title: on a bar of 375 with 50 at
 * both sides the title's middle is at 187.5, but with 90 at the right it is at 50 + 235 / 2 =
 * 167.5.
 */
const useNavbarStyles = classStyles(() => ({
  navbarWrap: { flexDirection: "row", alignItems: "center", minHeight: scalePx2dp(48) },
  "nav-left": {
    width: scalePx2dp(50),
    minHeight: scalePx2dp(48),
    alignItems: "center",
    justifyContent: "center",
  },
  navbar: {
    flex: 1,
    flexDirection: "row",
    height: scalePx2dp(35),
    alignItems: "center",
    justifyContent: "center",
    gap: scalePx2dp(8),
  },
  "nav-right": {
    minWidth: scalePx2dp(50),
    minHeight: scalePx2dp(48),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
  "left-icon": { width: scalePx2dp(24), height: scalePx2dp(24) },
  "title-icon": { width: scalePx2dp(28), height: scalePx2dp(28) },
  title: { fontSize: scalePx2dp(18), fontWeight: "600" },
  txt: { fontSize: scalePx2dp(14) },
  "right-icon": { width: scalePx2dp(22), height: scalePx2dp(22) },
}));
