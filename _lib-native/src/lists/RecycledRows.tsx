import { FlashList, type FlashListProps } from "@shopify/flash-list";
import type { ReactElement } from "react";
import { View } from "react-native";

import { RestWhileCovered } from "./RestWhileCovered";

type RecycledRowsProps<Row> = Omit<
  FlashListProps<Row>,
  "data" | "renderItem" | "keyExtractor" | "maintainVisibleContentPosition"
> & {
  rows: readonly Row[];
  renderRow: (row: Row) => ReactElement;
};

/** What `WholeList` draws. */
export function RecycledRows<Row>({ rows, renderRow, ...props }: RecycledRowsProps<Row>) {
  return (
    <RestWhileCovered>
      <FlashList
        ItemSeparatorComponent={Gap}
        {...props}
        // Rows are told apart by their places: two with the same id, or none, are still two.
        data={rows}
        renderItem={({ item }) => renderRow(item)}
        // A new row at the top comes in there, not above the window.
        maintainVisibleContentPosition={{ disabled: true }}
      />
    </RestWhileCovered>
  );
}

const Gap = () => <View style={{ height: 12 }} />;
