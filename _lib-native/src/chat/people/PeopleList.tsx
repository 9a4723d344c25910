/*
 * Wraps a FlashList so that lists of people share their keys, empty text and tap handling, while
 * the caller supplies the rows.
 */
import { FlashList, type FlashListProps } from "@shopify/flash-list";
import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { RestWhileCovered } from "../../lists/RestWhileCovered";

type PeopleListProps<Person> = Pick<
  FlashListProps<Person>,
  "ListHeaderComponent" | "ListEmptyComponent"
> & {
  people: Person[];
  /**
   * Also goes to the list as extraData: a new function makes it draw the rows again, so changed
   * ticks show although `people` is still the same array.
   */
  row: (person: Person) => ReactElement;
};

/** Draws only the rows in view: a member may have thousands of friends. */
export function PeopleList<Person extends { id: string }>(props: PeopleListProps<Person>) {
  // `parts` is spread after the default empty text, so a caller's own value replaces it, even
  // null.
  const { people, row, ...parts } = props;
  return (
    <RestWhileCovered>
      <FlashList
        ListEmptyComponent={<Text style={styles.empty}>{message("bF4W9Q")}</Text>}
        {...parts}
        data={people}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => row(item)}
        extraData={row}
        keyboardShouldPersistTaps="handled"
      />
    </RestWhileCovered>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 48, textAlign: "center" } });
