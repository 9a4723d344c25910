import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { message, Spinner, strings, useWrite } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { IconButton, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { dispatchDeleteBank } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { WithdrawBankCard } from "../../../store/withdrawRecords";
import { bankTitle } from "./banks";
import { bankCardRecords, tellChangedCard } from "./changedCards";

interface BankCardRowProps {
  card: WithdrawBankCard;
  /** Whether the whole number shows. */
  revealed: boolean;
  onReveal: () => void;
  onChoose: () => void;
  onEdit: () => void;
  /** Asks first; `remove` then deletes it. */
  onDelete: (remove: () => void) => void;
}

const green = "#4C8562";

export function BankCardRow(props: BankCardRowProps) {
  const { card, revealed, onReveal, onChoose, onEdit, onDelete } = props;
  const { colors } = useTheme<MD3Theme>();
  const { id, transferResult, selected } = card;
  const [remove, changing] = useWrite(`bank card ${id}`, () => ({
    send: () => legacyStore.dispatch(dispatchDeleteBank({ id })),
    changes: async () => tellChangedCard(),
    records: bankCardRecords,
    spent: () => undefined,
    done: () => message("jIr08o"),
  }));

  return (
    <View style={styles.row}>
      <Surface elevation={1} style={[styles.face, selected && styles.selected]}>
        <Pressable accessibilityRole="button" style={styles.choose} onPress={onChoose}>
          <Text variant="titleSmall" style={styles.title}>
            {bankTitle(card.bankName)}
          </Text>
          <Text variant="titleMedium" style={styles.number}>
            {revealed ? card.bankNo : card.maskBankNo}
          </Text>
        </Pressable>
        {(transferResult === "SUCCESS" || transferResult === "ERROR") && (
          <View testID={`transfer-${transferResult}`} style={styles.badge}>
            <MaterialCommunityIcons
              name={transferResult === "SUCCESS" ? "check-circle" : "alert-circle"}
              size={20}
              color={transferResult === "SUCCESS" ? green : colors.error}
            />
          </View>
        )}
        <IconButton
          size={20}
          icon={revealed ? "eye-outline" : "eye-off-outline"}
          accessibilityRole="switch"
          accessibilityLabel={`${strings("withdraw_addbank_no")} ${card.maskBankNo ?? ""}`}
          accessibilityState={{ checked: revealed }}
          aria-checked={revealed}
          style={styles.eye}
          onPress={onReveal}
        />
      </Surface>
      {String(card.id) !== "0" && (
        <View style={styles.actions}>
          <Pressable
            accessibilityRole="button"
            style={[styles.action, { backgroundColor: colors.secondaryContainer }]}
            onPress={onEdit}
          >
            <Text variant="labelLarge" style={{ color: colors.onSecondaryContainer }}>
              {strings("public_action_edit")}
            </Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings("public_action_delete")}
            style={[styles.action, { backgroundColor: colors.error }]}
            onPress={changing ? undefined : () => onDelete(() => void remove())}
          >
            {changing ? (
              <Spinner color={colors.onError} />
            ) : (
              <Text variant="labelLarge" style={{ color: colors.onError }}>
                {strings("public_action_delete")}
              </Text>
            )}
          </Pressable>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  face: { flex: 1, borderRadius: 12, borderWidth: 2, borderColor: "transparent" },
  selected: { borderColor: green },
  choose: { minHeight: 96, justifyContent: "space-between", gap: 8, padding: 16, paddingRight: 40 },
  title: { flexShrink: 1 },
  number: { letterSpacing: 1 },
  badge: { position: "absolute", top: 12, right: 12 },
  eye: { position: "absolute", right: 0, bottom: 0, width: 44, height: 44, margin: 0 },
  actions: { width: 64, gap: 8 },
  action: {
    flex: 1,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
  },
});
