import { useColorScheme as useSystemColorScheme } from "react-native";

const colors = {
  light: { background: "#FFFFFF", text: "#1F1B16" },
  dark: { background: "#17130B", text: "#EBE1D4" },
};

/** The phone's own setting, whatever theme the app is forced to. */
export const useColorScheme = useSystemColorScheme;

interface SchemeColors {
  light?: string;
  dark?: string;
}

/** The caller's colour for the phone's scheme, or the table's. */
export function useThemeColor(own: SchemeColors, name: keyof typeof colors.light): string {
  const scheme = useColorScheme() === "dark" ? "dark" : "light";
  return own[scheme] ?? colors[scheme][name];
}
