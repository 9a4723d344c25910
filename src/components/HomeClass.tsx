/*
 * Lays out the category entries as a wrapping grid of icons with names below them. The entries
 * come from the caller, and a press on one uses the caller's navigation. Which entry was pressed
 * is not passed on: the same tab opens for each.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { classStyles } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";
import type { ScreenNavigation } from "./screenNavigation";

export interface HomeNavigationEntry {
  name: string;
  /** The address of its icon. */
  img: string;
}

interface HomeClassProps {
  list: readonly HomeNavigationEntry[];
  navigation: ScreenNavigation;
  /**
   * The four styles are laid over the built-in ones for the grid, an entry, its icon and its name,
   * and win where both set a value.
   */
  homeStyle?: StyleProp<ViewStyle>;
  ListStyle?: StyleProp<ViewStyle>;
  ImageStyle?: StyleProp<ImageStyle>;
  TextStyle?: StyleProp<TextStyle>;
}

/** The shop's categories, four to a row; each opens the Category tab. */
export function HomeClass(props: HomeClassProps) {
  const { list, navigation, homeStyle, ListStyle, ImageStyle, TextStyle } = props;
  const _getStyle = useHomeClassStyles();

  // The position serves as key, so two entries of the same name do not clash. The fragment joins
  // icon and name, because TouchableRipple takes a single child.
  return (
    <View style={[_getStyle("homeClassView"), homeStyle]}>
      {list.map(({ name, img }, place) => (
        <TouchableRipple
          key={place}
          accessibilityRole="button"
          style={[_getStyle("homeClassList"), ListStyle]}
          onPress={() => navigation.navigate("Category")}
        >
          <>
            <Image src={img} style={[_getStyle("homeClassListImage"), ImageStyle]} />
            <Text numberOfLines={2} style={[_getStyle("homeClassListText"), TextStyle]}>
              {name}
            </Text>
          </>
        </TouchableRipple>
      ))}
    </View>
  );
}

/**
 * A quarter of the width for each entry together with the wrapping makes the rows of four: a fifth
 * entry starts the second row.
 */
const useHomeClassStyles = classStyles((colors) => ({
  homeClassView: { flexDirection: "row", flexWrap: "wrap" },
  homeClassList: {
    width: "25%",
    alignItems: "center",
    gap: scalePx2dp(6),
    padding: scalePx2dp(8),
  },
  homeClassListImage: { width: scalePx2dp(46), height: scalePx2dp(46) },
  homeClassListText: {
    fontSize: scalePx2dp(12),
    textAlign: "center",
    color: colors.onSurface,
  },
}));
