/*
 * Fills the sheet in which a variant is chosen: picture and name above, the groups of values from
 * `SpecGroups` below. It keeps no state, so a choice goes up through `onSelect` and comes back as
 * `selected`.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import { Image } from "../../../components/mini-program";
import type { ProductDetail } from "../../../store/productRecords";
import { SpecGroups } from "../../shop/item/SpecGroups";

interface SkuSelectorProps {
  data: ProductDetail;
  /** The chosen value of each group. */
  selected: number[];
  /**
   * Gets the whole new list, not the one value that changed; the parent stores it as it comes.
   */
  onSelect: (selected: number[]) => void;
}

/** Which one to take: there is one for each order, and it has no price. */
export const SkuSelector = ({ data, selected, onSelect }: SkuSelectorProps) => (
  <>
    <View style={styles.header}>
      <Image src={data.thumbnail} mode="aspectFit" style={styles.thumbnail} />
      <Text variant="titleMedium" style={styles.name}>
        {data.name}
      </Text>
    </View>
    <SpecGroups data={data} selected={selected} onSelect={onSelect} />
  </>
);

/**
 * The name takes the room beside the thumbnail, so a long one wraps instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 12 },
  thumbnail: {
    width: scalePx2dp(90),
    height: scalePx2dp(90),
    borderRadius: 8,
    backgroundColor: "#F7F7F7",
  },
  name: { flex: 1 },
});
