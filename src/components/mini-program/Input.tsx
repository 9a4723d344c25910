import { StyleSheet, TextInput, type StyleProp, type TextStyle } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

/** What a field tells of itself, as events of a page do. */
export interface InputEvent {
  detail: { value: string };
  target: { value: string };
}

export interface InputProps {
  value?: string;
  type?: "text" | "idcard" | "number" | "digit";
  password?: boolean;
  placeholder?: string;
  placeholderTextColor?: string;
  /** -1 lifts the limit. */
  maxlength?: number;
  disabled?: boolean;
  /** Only the text "false" turns the correction off. */
  autoCorrect?: string;
  onInput?: (event: InputEvent) => void;
  onFocus?: (event: InputEvent) => void;
  onBlur?: (event: InputEvent) => void;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const eventOf = (value: string): InputEvent => ({ detail: { value }, target: { value } });

export function Input(props: InputProps) {
  const { type = "text", value = "", maxlength = 140, placeholderTextColor, ...rest } = props;
  const { password, disabled, autoCorrect, onInput, onFocus, onBlur, style, ...host } = rest;
  const { colors, fonts } = useTheme<MD3Theme>();

  return (
    <TextInput
      {...host}
      value={value}
      keyboardType={type === "number" || type === "digit" ? "numeric" : "default"}
      secureTextEntry={password}
      placeholderTextColor={placeholderTextColor ?? colors.outline}
      maxLength={maxlength < 0 ? undefined : maxlength}
      editable={!disabled}
      autoCorrect={autoCorrect !== "false"}
      autoCapitalize={autoCorrect === "false" ? "none" : undefined}
      selectionColor={colors.primary}
      underlineColorAndroid="transparent"
      onChangeText={(text) => onInput?.(eventOf(text))}
      onFocus={() => onFocus?.(eventOf(value))}
      onBlur={() => onBlur?.(eventOf(value))}
      style={[styles.input, fonts.default, { color: colors.onSurface }, style]}
    />
  );
}

const styles = StyleSheet.create({
  // A browser draws its frame around the focused field whatever the width, unless the style is set.
  input: { padding: 0, outlineStyle: "solid", outlineWidth: 0 },
});
