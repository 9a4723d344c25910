import { DarkTheme, DefaultTheme, type Theme } from "@react-navigation/native";
import { atom, useAtomValue } from "jotai";
import { useColorScheme } from "react-native";
import {
  adaptNavigationTheme,
  MD3DarkTheme,
  MD3LightTheme,
  type MD3Theme,
} from "react-native-paper";

import { cells } from "../cells/cells";
import { systemPalette } from "../platform/systemPalette";
import { palette } from "./palette";

/** The icon of every overflow menu in a header. */
export const MORE_ICON = "dots-vertical";

const forceDarkAtom = atom(false);

/** The player is dark whatever the phone's setting. */
export const forceDarkMode = (dark: boolean) => cells.set(forceDarkAtom, dark);

const { light, dark } = systemPalette ?? palette;

/** Thai and Chinese are set solid: the spacing meant for Latin letters only costs them lines. */
const fonts = Object.fromEntries(
  Object.entries(MD3LightTheme.fonts).map(([variant, font]) => [
    variant,
    { ...font, letterSpacing: 0 },
  ]),
) as MD3Theme["fonts"];

/** A button's radius is five times this: those that are 48 high end in half circles. */
const roundness = 4.8;

/** Both, for what keeps its ground in every scheme and so needs the texts that go with it. */
export const paperThemes = {
  light: {
    ...MD3LightTheme,
    fonts,
    roundness,
    colors: { ...MD3LightTheme.colors, ...light },
  } as MD3Theme,
  dark: {
    ...MD3DarkTheme,
    fonts,
    roundness,
    colors: { ...MD3DarkTheme.colors, ...dark },
  } as MD3Theme,
};

const adapted = adaptNavigationTheme({
  reactNavigationLight: DefaultTheme,
  reactNavigationDark: DarkTheme,
  materialLight: paperThemes.light,
  materialDark: paperThemes.dark,
});

/** Headers are written in the letters of the screens below them. */
const lettersOf = ({ fontFamily, fontWeight = "400" }: MD3Theme["fonts"]["bodyMedium"]) => ({
  fontFamily,
  fontWeight,
});
const regular = lettersOf(fonts.bodyMedium);
const navigationFonts: Theme["fonts"] = {
  regular,
  medium: lettersOf(fonts.titleMedium),
  bold: { ...regular, fontWeight: "600" },
  heavy: { ...regular, fontWeight: "700" },
};

const navigationThemes: Record<"light" | "dark", Theme> = {
  light: { ...adapted.LightTheme, fonts: navigationFonts },
  dark: { ...adapted.DarkTheme, fonts: navigationFonts },
};

function useScheme(): "light" | "dark" {
  const forced = useAtomValue(forceDarkAtom);
  return useColorScheme() === "dark" || forced ? "dark" : "light";
}

export const usePaperTheme = (): MD3Theme => paperThemes[useScheme()];
export const useNavigationTheme = (): Theme => navigationThemes[useScheme()];
