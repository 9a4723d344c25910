/*
 * Draws one card or application as a row, with its details on the left and a badge on the right.
 * Both halves read the same status and beOverdue, so a change to the meaning of either has to be
 * made in MemberCard and in StatusBadge.
 */
import { message, openTab, useCurrentUserLogin } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import type { WithdrawalCard } from "../../../../store/cardRecords";
import { cardSourceName, cardTypeName } from "../cardWords";

/** One card, or the application for one, and how it stands. */
export function MemberCard({ card }: { card: WithdrawalCard }) {
  const { colors } = useTheme<MD3Theme>();
  const { status, beOverdue, nextAmount, cardType, refuseReasonThText } = card;
  // The dates need only SUCCESS; the line with nextAmount needs beOverdue as well. Together the
  // two mark a card in effect, whatever the field's name suggests.
  const held = status === "SUCCESS";

  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      <View style={styles.info}>
        {status === "PENDING_REVIEW" && <Text variant="labelLarge">{message("yiYp+N")}</Text>}
        {held && !!beOverdue && (
          <Text variant="labelLarge" style={{ color: colors.primary }}>
            {message("oSPnUf", { 0: nextAmount })}
          </Text>
        )}
        <Text variant="titleMedium">{cardTypeName(cardType)}</Text>
        {held && (
          <Text variant="bodySmall">
            {message("ksmvM/")}:{card.validBeginDateTH} - {card.validEndDateTH}
          </Text>
        )}
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {message("UmULII")}: {cardSourceName(card)}
        </Text>
        {status === "REJECT" && (
          <Text variant="bodySmall" style={{ color: colors.error }}>
            {refuseReasonThText}
          </Text>
        )}
      </View>
      <StatusBadge card={card} />
    </Surface>
  );
}

function StatusBadge({ card: { status, beOverdue } }: { card: WithdrawalCard }) {
  const { colors } = useTheme<MD3Theme>();
  // Read before the first return, since React needs the same hooks in the same order at each
  // drawing. It is undefined until the login data has come.
  const user = useCurrentUserLogin().data?.payload;

  // Has to come before the table below, which also knows SUCCESS and would give such a card the
  // plain badge that cannot be pressed.
  if (status === "SUCCESS" && beOverdue) {
    return (
      <Pressable
        accessibilityRole="button"
        style={[styles.badge, styles.inEffect]}
        onPress={() => openTab("Lumora", user)}
      >
        <Text variant="labelLarge" style={styles.white}>
          {message("CQv59k")}
        </Text>
      </Pressable>
    );
  }
  const text = { PENDING_REVIEW: "yiYp+N", REJECT: "5BDDMm", SUCCESS: "69pa1B" } as const;
  // A status that the table does not list gets no badge. Object.hasOwn also turns away inherited
  // names such as "toString", which a plain lookup would find.
  if (!status || !Object.hasOwn(text, status)) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors.outline }]}>
      <Text variant="labelLarge" style={[styles.white, { color: colors.surface }]}>
        {message(text[status])}
      </Text>
    </View>
  );
}

/**
 * Used under two style names, spread in from an object of their own so that TypeScript does not
 * object to unknown properties. The solid colour beside them shows where neither name is
 * understood.
 */
const gradient = "linear-gradient(135deg, #2F80ED, #1B4F9C)";

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "stretch", borderRadius: 12, overflow: "hidden" },
  info: { flex: 1, gap: 4, padding: 16 },
  badge: { width: 112, alignItems: "center", justifyContent: "center", padding: 4 },
  inEffect: {
    backgroundColor: "#2563C9",
    // Phones know the gradient by the first name, browsers by the second.
    ...{ experimental_backgroundImage: gradient, backgroundImage: gradient },
  },
  white: { color: "#FFFFFF", textAlign: "center" },
});
