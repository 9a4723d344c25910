/*
 * Fits the shared search bar with the theme's colour and fixed sizes, and uses the placeholder as
 * its accessible name too. The text lives in the parent: a change goes out through onChange and
 * comes back as `value`, while a search starts from the keyboard's submit key or the icon and
 * carries no text.
 */
import { StyleSheet } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { SearchBar } from "../../components/SearchBar";

interface SearchFieldProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  /** The keyboard's own key and the glass in front. */
  onSearch: () => void;
  onClear?: () => void;
  /**
   * Nothing here holds back onSearch meanwhile, so the caller has to cope with searches that
   * overlap.
   */
  busy?: boolean;
  keyboardType?: "phone-pad";
}

/** Looks for people and groups. */
export function SearchField(props: SearchFieldProps) {
  const { value, placeholder, onChange, onSearch, onClear, busy, keyboardType } = props;
  const { colors } = useTheme<MD3Theme>();
  return (
    <SearchBar
      value={value}
      placeholder={placeholder}
      placeholderTextColor={colors.onSurfaceVariant}
      accessibilityLabel={placeholder}
      searchAccessibilityLabel={`🔍 ${placeholder}`}
      keyboardType={keyboardType}
      loading={busy}
      onChangeText={onChange}
      onSubmitEditing={onSearch}
      onIconPress={onSearch}
      onClearIconPress={onClear}
      style={styles.field}
      inputStyle={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  field: { height: 48, marginHorizontal: 12, marginVertical: 8 },
  input: { minHeight: 48, fontSize: 14 },
});
