/*
 * Opens a sheet of share and action buttons for a film when a shared flag is raised, and places
 * the dialogs for those actions beside it. Buttons and dialogs work on the same `actions` object,
 * so what a button starts can be carried on in a dialog.
 */
import { useIsFocused } from "@react-navigation/native";
import { ScrollView, StyleSheet } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { ShareBar } from "../../shorts/sheet/ShareBar";
import { SheetButtonBar } from "../../shorts/sheet/SheetButtonBar";
import { SheetDialogs } from "../../shorts/sheet/SheetDialogs";
import { useShortActions } from "../../shorts/sheet/useShortActions";
import { setLongPressBottomSheetVisible, useLongPressBottomSheetVisible } from "../feedCells";
import { FilmSheet } from "../player/FilmSheet";
import type { WebShorts } from "../webShorts";

export interface LongPressSheetProps {
  webShorts: WebShorts;
  /** What follows a deletion depends on where it happens. */
  playLocation: "recommend" | "theater";
}

/**
 * Lowers the shared flag, and the sheet disappears with the next render; no copy of it is kept
 * here.
 */
const close = () => void setLongPressBottomSheetVisible(false);

/** What can be done with the film that was pressed. */
export function ShortLongPressBottomSheet({ webShorts, playLocation }: LongPressSheetProps) {
  // The flag does not say which screen it is meant for, so the sheet also asks for focus and opens
  // only where the member is.
  const visible = useLongPressBottomSheetVisible();
  const focused = useIsFocused();
  // Held outside the sheet's condition, so that an action under way, such as a deletion, does not
  // lose its state when the sheet closes.
  const actions = useShortActions(webShorts, playLocation);

  // SheetDialogs is a sibling of the sheet for the same reason: inside it, a dialog would vanish
  // as soon as the sheet did.
  return (
    <>
      {visible && focused && (
        <FilmSheet height={150} backgroundColor="#e4e0e0" onClose={close}>
          <Text variant="labelMedium" style={styles.title}>
            {message("X/wLDf")}
          </Text>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.row}
          >
            <ShareBar sheetMode="LongPress" webShorts={webShorts} />
            <SheetButtonBar
              sheetMode="LongPress"
              webShorts={webShorts}
              isBeingDeleted={actions.isBeingDeleted}
              onPress={(action) => void actions.press(action)}
            />
          </ScrollView>
        </FilmSheet>
      )}
      <SheetDialogs webShorts={webShorts} playLocation={playLocation} actions={actions} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 10, marginLeft: 10, fontWeight: "bold", color: "black" },
  row: { paddingHorizontal: 10, marginVertical: 5, gap: 2 },
});
