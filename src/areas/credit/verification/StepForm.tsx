/*
 * Supplies the parts that the step forms share: titles, labelled fields with their fault, inputs,
 * the block of fields and the buttons below. TextField brings its own FormField, while ChoiceField
 * is put inside one by its caller. None of them keeps state: values, faults and the busy flag come
 * in as props, and presses go out through callbacks.
 */
import { Button, message, StandStill } from "lib-native";
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import {
  Icon,
  Text,
  TextInput,
  TouchableRipple,
  useTheme,
  type MD3Theme,
} from "react-native-paper";

export const SectionTitle = ({ text }: { text: string }) => (
  <Text variant="titleMedium" style={styles.section}>
    {text}
  </Text>
);

interface FormFieldProps {
  label: string;
  /**
   * Only draws the star and checks nothing. Left out it counts as true, so an optional field has
   * to pass false.
   */
  required?: boolean;
  /** What the member has to mend. */
  error?: string;
  children: ReactNode;
}

/** A label over its control, and what is wrong with it below. */
export function FormField({ label, required = true, error, children }: FormFieldProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.field}>
      <Text variant="labelLarge">
        {required && <Text style={{ color: colors.error }}>* </Text>}
        {label}
      </Text>
      {children}
      {!!error && (
        <Text variant="bodySmall" accessibilityLiveRegion="polite" style={{ color: colors.error }}>
          {error}
        </Text>
      )}
    </View>
  );
}

/**
 * Here error is a text, while TextInput takes a boolean, and the label is drawn above the input.
 * Both are therefore removed from the props of TextInput before the types are joined.
 */
type TextFieldProps = FieldTexts & Omit<ComponentProps<typeof TextInput>, "error" | "label">;
type FieldTexts = Omit<FormFieldProps, "children">;

export function TextField({ label, required, error, ...input }: TextFieldProps) {
  // The caller's props are spread last and win: a style passed in replaces the transparent
  // background instead of adding to it.
  return (
    <FormField label={label} required={required} error={error}>
      <TextInput
        mode="outlined"
        dense
        autoCorrect={false}
        accessibilityLabel={label}
        error={!!error}
        style={styles.input}
        {...input}
      />
    </FormField>
  );
}

interface ChoiceFieldProps {
  /** What it is read out as. */
  label: string;
  /**
   * Undefined while nothing is chosen. An empty text would not bring up the placeholder, because
   * ?? lets it through.
   */
  chosen?: string;
  placeholder: string;
  /** Several stand side by side: each needs its room for what was chosen. */
  tight?: boolean;
  onPress: () => void;
}

/** Shows what was chosen and opens the list to choose from. */
export function ChoiceField(props: ChoiceFieldProps) {
  const { label, chosen, placeholder, tight, onPress } = props;
  const { colors } = useTheme<MD3Theme>();

  // The ripple takes one child, hence the fragment around text and icon. The spoken name joins the
  // label and the choice, as the visible label stands outside this control.
  return (
    <TouchableRipple
      borderless
      accessibilityRole="button"
      accessibilityLabel={`${label} ${chosen ?? placeholder}`}
      style={[styles.choice, tight && styles.tight, { borderColor: colors.outline }]}
      onPress={onPress}
    >
      <>
        <Text
          variant="bodyLarge"
          numberOfLines={1}
          style={[styles.chosen, !chosen && { color: colors.onSurfaceVariant }]}
        >
          {chosen ?? placeholder}
        </Text>
        <Icon source="chevron-down" size={20} color={colors.onSurfaceVariant} />
      </>
    </TouchableRipple>
  );
}

/** What spares the member a second review. */
export function Footnote() {
  const { colors } = useTheme();
  return (
    <Text variant="bodySmall" style={{ color: colors.error }}>
      * {message("Zx8Iuk")}
    </Text>
  );
}

/**
 * Holds the fields alone. The buttons stay outside and are governed by their own busy flag.
 */
export const StepFields = ({ saving, children }: { saving: boolean; children: ReactNode }) => (
  <StandStill while={saving} style={styles.fields}>
    {children}
  </StandStill>
);

interface StepButtonsProps {
  /**
   * Without it no back button is drawn, as in the first step. It stays usable while busy; saves
   * are queued in authInfo, so going back and on again cannot let a later one overtake an earlier
   * one.
   */
  onPrevious?: () => void;
  onNext: () => void;
  /**
   * Blocks next and shows the spinner. The first step also sets it during uploads, since a save
   * before the address arrives would go out without that photo.
   */
  busy: boolean;
}

export function StepButtons({ onPrevious, onNext, busy }: StepButtonsProps) {
  return (
    <View style={styles.buttons}>
      {onPrevious && (
        <Button mode="outlined" style={styles.button} onPress={onPrevious}>
          {message("pu0x8w")}
        </Button>
      )}
      <Button
        mode="contained"
        loading={busy}
        disabled={busy}
        style={styles.button}
        onPress={onNext}
      >
        {message("4uRyNg")}
      </Button>
    </View>
  );
}

/**
 * With flex 1 a lone next button fills the row, and two buttons share it equally.
 */
const styles = StyleSheet.create({
  fields: { gap: 16 },
  section: { marginTop: 8 },
  field: { gap: 8 },
  input: { backgroundColor: "transparent" },
  choice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
  },
  tight: { gap: 0, paddingHorizontal: 6 },
  chosen: { flex: 1 },
  buttons: { flexDirection: "row", gap: 12, marginTop: 8 },
  button: { flex: 1 },
});
