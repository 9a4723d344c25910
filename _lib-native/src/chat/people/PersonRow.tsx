import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { List } from "react-native-paper";

import { ChoiceMark } from "../../components/ChoiceMark";
import { RosterPicture } from "../../components/RosterPicture";

const SIZE = 54;

interface PersonRowProps {
  title: string;
  description?: string;
  avatar?: string;
  /** The picture stands for this name; without it there is none. */
  name?: string;
  /** A row that can be ticked has a box in front. */
  ticked?: boolean;
  /** Stands beside the row: what lies in a row that takes no press counts as disabled in browsers. */
  right?: ReactNode;
  onPress?: () => void;
  onLongPress?: () => void;
}

/** A person or a group in a list. */
export function PersonRow(props: PersonRowProps) {
  const { title, description, avatar, name, ticked, right, onPress, onLongPress } = props;
  const hasBox = ticked !== undefined;

  const row = (
    <List.Item
      title={title}
      titleNumberOfLines={1}
      description={description}
      descriptionNumberOfLines={2}
      style={[styles.row, !!right && styles.beside]}
      accessibilityRole={hasBox ? "checkbox" : onPress && "button"}
      accessibilityState={hasBox ? { checked: ticked } : undefined}
      aria-checked={hasBox ? ticked : undefined}
      accessibilityLabel={hasBox ? title : undefined}
      onPress={onPress}
      onLongPress={onLongPress}
      left={() => (
        <View style={styles.left} aria-hidden>
          {hasBox && <ChoiceMark box checked={ticked} />}
          {name !== undefined && <RosterPicture size={SIZE} avatar={avatar} name={name} />}
        </View>
      )}
    />
  );
  if (!right) return row;
  return (
    <View style={styles.line}>
      {row}
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingLeft: 16, paddingRight: 16, paddingVertical: 8 },
  left: { flexDirection: "row", alignItems: "center", gap: 8 },
  line: { flexDirection: "row", alignItems: "center", paddingRight: 16 },
  beside: { flex: 1 },
});
