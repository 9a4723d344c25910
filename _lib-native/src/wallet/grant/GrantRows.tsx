/*
 * Holds the rows from which the red packet form is built: amounts, choices, the receiver's name
 * and the greeting. They keep no values of their own. What is typed goes up as raw text through
 * onType, and what shows is the value that comes back down, so the caller can cut or refuse an
 * entry and the field follows.
 */
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, TextInput, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { RosterPicture } from "../../components/RosterPicture";
import { message } from "../../i18n/texts";
import { getNativeImages } from "../../images/nativeImages";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";

interface AmountRowProps {
  label: string;
  /** Nothing shows in the place of 0. */
  value: number;
  /**
   * Gets the text as typed, which may be empty or no number; checking it is left to the caller.
   */
  onType: (text: string) => void;
  /**
   * Counts characters, not coins: 5 lets through up to 99999. Like onFocus, it reaches the text
   * field through the remaining props.
   */
  maxLength: number;
  placeholder?: string;
  /** Closed, nothing can be typed. */
  isOpen: boolean;
  withPacket?: boolean;
  onFocus?: () => void;
}

export function AmountRow(props: AmountRowProps) {
  const { label, value, onType, placeholder = "0", isOpen, withPacket, ...input } = props;
  const { colors } = useTheme<MD3Theme>();

  // A value of 0 becomes an empty text, so that the placeholder shows and nobody has to delete a
  // zero before typing. Other values show as the caller has kept them: if "12." is kept as 12, the
  // field reads "12".
  return (
    <View style={[styles.row, { backgroundColor: colors.surface }]}>
      {withPacket && (
        <Image source={getNativeImages()?.redPacketMenuIconImage} style={styles.packet} />
      )}
      <Text variant="bodyLarge" style={styles.label}>
        {label}
      </Text>
      <TextInput
        {...input}
        accessibilityLabel={label}
        editable={isOpen}
        inputMode="numeric"
        placeholder={placeholder}
        placeholderTextColor={colors.outline}
        value={value === 0 ? "" : String(value)}
        onChangeText={onType}
        style={[styles.input, styles.amount, { color: colors.onSurface }]}
      />
    </View>
  );
}

interface ChoiceRowProps {
  label: string;
  icon: string;
  onPress: () => void;
  /** What has been chosen. */
  children?: ReactNode;
}

export function ChoiceRow({ label, icon, onPress, children }: ChoiceRowProps) {
  const { colors } = useTheme<MD3Theme>();

  // The choice stands between label and icon. The label takes up the free room and so pushes both
  // to the right edge.
  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.row, { backgroundColor: colors.surface }]}
      onPress={onPress}
    >
      <Text variant="bodyLarge" style={styles.label}>
        {label}
      </Text>
      {children}
      <Icon source={icon} size={24} color={colors.onSurfaceVariant} />
    </Pressable>
  );
}

/** Somebody as the group knows them. */
export function ReceiverName(props: { receiver: Roster; members?: GroupMembership[] }) {
  // The members may not have been read yet; with an empty list the name falls back to the title of
  // the receiver.
  const { receiver, members = [] } = props;
  // The receiver comes from the roster and the nickname from the group, so they are matched by
  // rosterId and memberId. An empty nickname counts as none.
  const member = members.find(({ memberId }) => memberId === receiver.rosterId);

  return (
    <View style={styles.receiver}>
      <RosterPicture size={24} avatar={receiver.avatar} name={getRosterTitle(receiver)} />
      <Text variant="bodyLarge" numberOfLines={1} style={styles.name}>
        {member?.groupNick || getRosterTitle(receiver)}
      </Text>
    </View>
  );
}

export function MessageRow({ value, onType }: { value: string; onType: (text: string) => void }) {
  const { colors } = useTheme<MD3Theme>();
  // The greeting is only a placeholder: while nothing is typed the value stays empty, and whoever
  // needs a text must put in the greeting themselves, as the cover preview does.
  const greeting = message("YVyVmW");

  return (
    <View style={[styles.row, { backgroundColor: colors.surface }]}>
      <TextInput
        accessibilityLabel={greeting}
        placeholder={greeting}
        placeholderTextColor={colors.outline}
        maxLength={40}
        value={value}
        onChangeText={onType}
        style={[styles.input, styles.greeting, { color: colors.onSurface }]}
      />
    </View>
  );
}

/**
 * A receiver takes at most half of the row, and the name shrinks within that to one cut line, so a
 * long name can't push the label away.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    borderRadius: 12,
  },
  packet: { width: 24, height: 24 },
  label: { flexShrink: 1, flexGrow: 1 },
  input: { height: 52, fontSize: 16, outlineStyle: "solid", outlineWidth: 0 },
  amount: { width: 88, textAlign: "right" },
  greeting: { flex: 1 },
  receiver: { flexDirection: "row", alignItems: "center", gap: 8, maxWidth: "50%" },
  name: { flexShrink: 1 },
});
