import { Spinner } from "lib-native";
import { StyleSheet } from "react-native";
import { Surface } from "react-native-paper";

/**
 * Tells at the top of a page that something is on its way, where the button that has sent it is out of
 * sight, or gone.
 */
export const UnderWay = ({ visible }: { visible: boolean }) =>
  visible && (
    <Surface elevation={3} pointerEvents="none" testID="under-way" style={styles.sign}>
      <Spinner />
    </Surface>
  );

const styles = StyleSheet.create({
  sign: {
    position: "absolute",
    top: 12,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    width: 40,
    height: 40,
    borderRadius: 20,
    zIndex: 1,
  },
});
