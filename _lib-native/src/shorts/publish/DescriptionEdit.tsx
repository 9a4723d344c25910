/*
 * Draws the title and description fields of a short over a form that is kept elsewhere. The fields
 * hold no state of their own: each shows the form's value and hands an edit to change under the
 * name of its field, so a text stays only if the form takes it. The title is a single line of up
 * to 100 characters, the description may run over several lines and up to 300.
 */
import { StyleSheet, TextInput, View, type TextInputProps } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { PublishForm } from "./publishForm";

/** People write as they like: names and slang are no mistakes. */
const asTyped: TextInputProps = {
  autoComplete: "off",
  autoCorrect: false,
  spellCheck: false,
  autoCapitalize: "none",
};

/** Title and description of a short. */
export function DescriptionEdit({ form: { values, change } }: { form: PublishForm }) {
  const { colors } = useTheme<MD3Theme>();
  const colouring = { color: colors.onBackground, borderColor: colors.outlineVariant };
  return (
    <View style={styles.fields}>
      <TextInput
        {...asTyped}
        value={values.title}
        maxLength={100}
        placeholder={message("L2Uy1P")}
        placeholderTextColor={colors.onSurfaceVariant}
        accessibilityLabel={message("L2Uy1P")}
        style={[styles.field, styles.title, colouring]}
        onChangeText={(title) => change("title", title)}
      />
      <TextInput
        {...asTyped}
        value={values.description}
        multiline
        maxLength={300}
        placeholder={message("cV7VyN")}
        placeholderTextColor={colors.onSurfaceVariant}
        accessibilityLabel={message("cV7VyN")}
        style={[styles.field, styles.description, colouring]}
        onChangeText={(description) => change("description", description)}
      />
    </View>
  );
}

/**
 * Without textAlignVertical, Android would centre a short description in the field's height of
 * 120.
 */
const styles = StyleSheet.create({
  fields: { gap: 12, paddingHorizontal: 16 },
  field: { paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
  title: { height: 48, fontSize: 16, fontWeight: "bold" },
  description: { height: 120, paddingVertical: 12, fontSize: 14, textAlignVertical: "top" },
});
