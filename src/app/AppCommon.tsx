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
    <CrashBoundary>
      <TextsProvider>
        <QueryClientProvider client={defaultQueryClient}>
          <StoreProvider store={legacyStore}>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <ThemeProvider theme={theme}>
                {/* Dialogs are drawn beside the screens, out of reach of the screens' own boundaries. */}
                <CrashBoundary>
                  {/* Dialogs and viewers follow gestures, too. */}
                  <GestureRoot style={styles.root}>
                    <PaperProvider theme={theme}>
                      <AppInit />
                    </PaperProvider>
                  </GestureRoot>
                </CrashBoundary>
              </ThemeProvider>
            </SafeAreaProvider>
          </StoreProvider>
        </QueryClientProvider>
      </TextsProvider>
    </CrashBoundary>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
