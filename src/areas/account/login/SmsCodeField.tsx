/*
 * Draws the field for a code from an SMS and the box that asks for one. The caller puts the box,
 * or another element, into the field as its child and keeps both the typed code and the wait.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { Field } from "./Field";

interface SmsCodeFieldProps {
  label?: string;
  required?: boolean;
  placeholder: string;
  value: string;
  onInput: (text: string) => void;
  /** The box at the right end. */
  children: ReactNode;
}

/**
 * The fixed props stand after the spread and so hold for each use: digits from the number
 * keyboard, six at most.
 */
export function SmsCodeField({ children, ...input }: SmsCodeFieldProps) {
  return (
    <Field
      {...input}
      icon="message-processing-outline"
      type="number"
      maxLength={6}
      iconCloses={false}
      end={children}
    />
  );
}

/** Asks for a code by SMS; without `onPress` it only tells how long the wait still is. */
export function SmsCodeBox({ text, onPress }: { text: string; onPress?: () => void }) {
  const { colors } = useTheme<MD3Theme>();

  // One prop decides the whole look: with `onPress` the box has a border and is a button; without
  // it, it is grey, disabled and no longer announced as one.
  return (
    <TouchableRipple
      borderless
      accessibilityRole={onPress ? "button" : undefined}
      disabled={!onPress}
      onPress={onPress}
      hitSlop={8}
      style={[
        styles.box,
        onPress ? { borderColor: "#B78016" } : { backgroundColor: colors.surfaceVariant },
      ]}
    >
      <Text
        variant="labelMedium"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{ color: onPress ? colors.primary : colors.onSurfaceVariant }}
      >
        {text}
      </Text>
    </TouchableRipple>
  );
}

/**
 * The border is transparent, not absent, so the box keeps its size when its colour comes and goes.
 */
const styles = StyleSheet.create({
  box: {
    minWidth: 76,
    height: 32,
    marginRight: 4,
    paddingHorizontal: 8,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: "transparent",
    borderRadius: 8,
  },
});
