/*
 * Gives two sheets one common body, which differs between them in the list of rows it gets. They
 * take the same props as the config sheet, so the publish page opens and closes all three alike.
 * The button at the bottom and the dismissal lead to the same callback.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { List } from "react-native-paper";

import { Button } from "../../components/Button";
import { SearchBar } from "../../components/SearchBar";
import { BottomSheet } from "../../dialogs/BottomSheet";
import { message } from "../../i18n/texts";
import type { SettingsSheetProps } from "./ShortConfigBottomSheet";

/** Shows the short to chosen people alone. The people are still to come, as is the way here. */
export const PartAccessBottomSheet = (props: SettingsSheetProps) => (
  <AccessSheet {...props} rows={["关注1", "关注2", "关注3", "关注4"]} />
);

/** Hides the short from chosen people; likewise. */
export const NotAccessBottomSheet = (props: SettingsSheetProps) => (
  <AccessSheet {...props} rows={["测试1", "测试2", "测试3", "测试4", "测试5", "测试6"]} />
);

/**
 * Each row is both the title and the React key, so the names within one list must differ.
 */
function AccessSheet(props: SettingsSheetProps & { rows: string[] }) {
  const { configSheetVisible, configSheetCallback, rows } = props;
  // The two sheets are separate instances, so what is typed into one does not appear in the other.
  const [search, setSearch] = useState("");
  return (
    <BottomSheet visible={configSheetVisible} height={400} onDismiss={configSheetCallback}>
      <SearchBar
        value={search}
        placeholder={message("r6acDk")}
        searchAccessibilityLabel={message("r6acDk")}
        style={styles.search}
        onChangeText={setSearch}
      />
      {rows.map((row) => (
        <List.Item key={row} title={row} />
      ))}
      <Button mode="contained" style={styles.done} onPress={configSheetCallback}>
        {message("YKFpnB")}
      </Button>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16 },
  done: { margin: 16 },
});
