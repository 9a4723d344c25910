import { ActionSheetProvider } from "@expo/react-native-action-sheet";
import { QueryClientProvider } from "@tanstack/react-query";
import { CrashBoundary, defaultQueryClient, usePaperTheme } from "lib-native";
import { StyleSheet } from "react-native";
import { PaperProvider, ThemeProvider } from "react-native-paper";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";

import { legacyStore } from "../store/legacyStore";
import { AppInit } from "./AppInit";
import { GestureRoot } from "./GestureRoot";
import { TextsProvider } from "./TextsProvider";

/** Everything that all screens share, around the gate that lets them show. */
export function AppCommon() {
  const theme = usePaperTheme();

  return (
    <TextsProvider>
      <QueryClientProvider client={defaultQueryClient}>
        <StoreProvider store={legacyStore}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <ThemeProvider theme={theme}>
              {/* Dialogs are drawn beside the screens, out of reach of the screens' own boundaries. */}
              <CrashBoundary>
                <PaperProvider theme={theme}>
                  <GestureRoot style={styles.root}>
                    <ActionSheetProvider>
                      <AppInit />
                    </ActionSheetProvider>
                  </GestureRoot>
                </PaperProvider>
              </CrashBoundary>
            </ThemeProvider>
          </SafeAreaProvider>
        </StoreProvider>
      </QueryClientProvider>
    </TextsProvider>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
