import { paperThemes } from "lib-native";
import type { ReactNode } from "react";
import { ThemeProvider } from "react-native-paper";

/** Dark texts for the campaign's light grounds, whatever the phone's scheme. */
export const CampaignTheme = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={paperThemes.light}>{children}</ThemeProvider>
);
