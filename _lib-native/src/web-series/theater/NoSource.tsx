/*
 * Tells the member that there is nothing to play and offers a way out, plus a delete button when
 * the server's reply allows it. Leaving and deleting share one exit, since the same leave function
 * is given to useDeletion.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { useShortsNoSourceInfo } from "../../shorts/shortsServices";
import { useDeletion } from "../../shorts/useDeletion";
import { useLeaveTheater } from "./useLeaveTheater";

/** Stands where there is nothing to play; whoever made it can clear it away. */
export function NoSource({ shortsId }: { shortsId: string }) {
  const { data, isPending, isEnabled } = useShortsNoSourceInfo(shortsId);
  const leave = useLeaveTheater();

  const [remove, removing] = useDeletion(shortsId, leave);

  // A disabled query without data stays pending for good, so isPending alone could leave the
  // screen black with no button.
  if (isEnabled && isPending) return <View style={styles.screen} />;
  // Deleting needs both an id and an explicit true in the reply; after a failed request the way
  // out still remains.
  return (
    <View style={styles.screen}>
      <Text variant="bodyLarge" style={styles.text}>
        {message("37wdAg")}
      </Text>
      {!!shortsId && data?.payload?.showDeleteButton === true && (
        <Button
          mode="contained"
          style={styles.width}
          disabled={removing}
          onPress={() => void remove()}
        >
          {message("tGxdbR")}
        </Button>
      )}
      <Button mode="contained" style={styles.width} onPress={leave}>
        {message("SmBcVU")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 20,
    backgroundColor: "#000",
  },
  text: { color: "white" },
  width: { width: 200 },
});
