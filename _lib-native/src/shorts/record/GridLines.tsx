import { StyleSheet, View, type DimensionValue } from "react-native";

const rows: DimensionValue[] = ["20%", "40%", "60%", "80%"];
const columns: DimensionValue[] = ["25%", "50%", "75%"];

/** Five bands by four columns over the camera's picture. */
export const GridLines = () => (
  <View pointerEvents="none" testID="grid-lines" style={StyleSheet.absoluteFill}>
    {rows.map((top) => (
      <View key={`row ${top}`} style={[styles.row, { top }]}>
        <View style={styles.dashes} />
      </View>
    ))}
    {columns.map((left) => (
      <View key={`column ${left}`} style={[styles.column, { left }]}>
        <View style={styles.dashes} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // Phones dash only whole frames, so each line is the one side of a frame that its window shows.
  row: { position: "absolute", left: 0, right: 0, height: 1, overflow: "hidden" },
  column: { position: "absolute", top: 0, bottom: 0, width: 1, overflow: "hidden" },
  dashes: {
    width: "100%",
    height: "100%",
    minWidth: 4,
    minHeight: 4,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: "white",
  },
});
