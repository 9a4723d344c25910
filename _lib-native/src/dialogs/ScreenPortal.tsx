import { NavigationContext, useIsFocused } from "@react-navigation/native";
import { useContext, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Portal } from "react-native-paper";

/**
 * Lies over the whole window, but only over its own screen: when the login page comes forward, it
 * steps aside and keeps what was typed.
 */
export function ScreenPortal({ children }: { children: ReactNode }) {
  const navigation = useContext(NavigationContext);
  const focused = useIsFocused();

  return (
    <Portal>
      <NavigationContext.Provider value={navigation}>
        <View
          aria-hidden={!focused}
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, !focused && styles.aside]}
        >
          {children}
        </View>
      </NavigationContext.Provider>
    </Portal>
  );
}

const styles = StyleSheet.create({ aside: { display: "none" } });
