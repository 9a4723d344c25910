import { Text, useTheme, type MD3Theme } from "react-native-paper";

/** Members with credit are told, in Thai whatever the language, to keep to one account. */
export function AccountsWarning({ strong = false }: { strong?: boolean }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Text variant="bodySmall" style={{ color: strong ? colors.error : colors.outline }}>
      🚫 ห้ามใช้เกิน 2 บัญชีในเครื่องเดียว วงเงินอาจถูกระงับ
    </Text>
  );
}
