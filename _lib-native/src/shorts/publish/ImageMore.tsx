/*
 * Shows the pictures of a short in a row that scrolls sideways, beside a button that adds one from
 * the album. The pictures are a single string of paths with commas between, which is split for
 * display and joined again when one is added. The new string goes into the shared record result.
 */
import { Image } from "expo-image";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Icon, useTheme } from "react-native-paper";

import { cells } from "../../cells/cells";
import { message } from "../../i18n/texts";
import { usePermission } from "../../permission/usePermission";
import { pickFromLibrary } from "../../platform/picker";
import { addToast } from "../../toast/toast";
import { recordResultAtom, setRecordResult, thisTake } from "../capture";
import { isPictureTooLarge } from "../record/albumLimits";

/** The pictures of a short, to which more can be added. */
export function ImageMore({ urls }: { urls: string }) {
  const { colors } = useTheme();
  const library = usePermission("library");
  // Splitting an empty string gives one empty entry, which the filter drops.
  const entries = urls.split(",").filter(Boolean);

  const add = async () => {
    // Asked for before the first wait: a picture chosen after the take has changed must not land
    // in the next one.
    const isOn = thisTake();
    if (!library.answer || library.answer.startsWith("refused")) return;
    // Only an undecided permission brings up the question; a refused one has ended the press
    // above.
    if (library.answer === "undecided" && (await library.ask()) !== "granted") return;
    const [picture] = await pickFromLibrary(["images"]);
    if (!picture?.uri || !isOn()) return;
    if (isPictureTooLarge(picture)) return addToast(message("McQzgl"));
    // Read after the album has closed, so changes made meanwhile are kept.
    const now = cells.get(recordResultAtom);
    const tempPath = [now.tempPath, picture.uri].filter(Boolean).join(",");
    // What was uploaded lacks the new picture.
    void setRecordResult({ ...now, tempPath, uploadResult: undefined });
  };

  return (
    <View style={styles.row}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.pictures}
        contentContainerStyle={styles.gap}
      >
        {entries.map((uri, place) => (
          <Image
            key={`${place} ${uri}`}
            source={{ uri }}
            contentFit="cover"
            style={styles.picture}
          />
        ))}
      </ScrollView>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("RHzF7A")}
        hitSlop={4}
        style={[styles.picture, styles.add, { borderColor: colors.primary }]}
        onPress={() => void add().catch(() => undefined)}
      >
        <Icon source="plus" size={20} color={colors.primary} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 40, maxWidth: "90%", flexDirection: "row", gap: 8 },
  pictures: { flexGrow: 0 },
  gap: { gap: 8 },
  picture: { width: 40, height: 40, borderRadius: 4 },
  add: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderStyle: "dashed" },
});
