/*
 * Draws the frame, label, icon and right end around an `InputItem`, whose own props pass through.
 * Only focus and whether a hidden text is shown are kept here; the value stays with the caller.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { ownText } from "lib-native";
import { useState, type ComponentProps, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton, Text, useTheme, type MD3Theme } from "react-native-paper";

import { InputItem } from "../../../components";

/**
 * Props of the input that are not named here reach it through the rest of the parameters.
 */
interface FieldProps extends ComponentProps<typeof InputItem> {
  /** Stands over the field; without one the placeholder says what to type. */
  label?: string;
  required?: boolean;
  icon: ComponentProps<typeof MaterialCommunityIcons>["name"];
  /** At the right end of the frame. */
  end?: ReactNode;
}

/** A framed text field with its picture; a hidden text can be shown to check it. */
export function Field({ label, required = false, icon, end, ...input }: FieldProps) {
  const { colors } = useTheme<MD3Theme>();
  // Starts as false, so a password is hidden whenever the field is mounted anew.
  const [shown, setShown] = useState(false);
  const [focused, setFocused] = useState(false);

  // The order of the props counts. What stands before the spread, the accessibility label, can be
  // replaced by the caller; focus handlers, masking and styles stand after it and win over the
  // caller's. Without a label the placeholder is what gets read out. The room at the right of the
  // text goes while the field is empty or `iconCloses` is false.
  return (
    <View style={styles.field}>
      {label && (
        <Text variant="labelLarge" style={{ color: colors.onSurfaceVariant }}>
          {required && <Text style={{ color: colors.error }}>* </Text>}
          {label}
        </Text>
      )}
      <View
        style={[styles.frame, { borderColor: focused ? colors.primary : colors.outlineVariant }]}
      >
        <MaterialCommunityIcons name={icon} size={20} color={colors.onSurfaceVariant} />
        <View style={styles.input}>
          <InputItem
            accessibilityLabel={label ?? input.placeholder}
            {...input}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            password={input.password && !shown}
            compStyle={styles.bare}
            inputStyle={[styles.text, (!input.value || input.iconCloses === false) && styles.wide]}
          />
        </View>
        {input.password && (
          <IconButton
            size={20}
            icon={shown ? "eye-off-outline" : "eye-outline"}
            accessibilityLabel={ownText(shown ? "hidePassword" : "showPassword")}
            style={styles.eye}
            onPress={() => setShown(!shown)}
          />
        )}
        {end}
      </View>
    </View>
  );
}

/**
 * The input's 46 and the two borders of 1 make up the frame's least height of 48.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  frame: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 48,
    paddingLeft: 12,
    paddingRight: 4,
    borderWidth: 1,
    borderRadius: 12,
  },
  input: { flex: 1 },
  bare: { borderBottomWidth: 0 },
  text: { height: 46 },
  wide: { paddingRight: 0 },
  eye: { margin: 0 },
});
