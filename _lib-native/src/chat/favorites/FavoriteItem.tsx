/*
 * Draws one kept favourite as a row: a tap hands it to gotoDetail, and a long press opens a menu
 * to forward or delete it. What stands in the row depends on favoriteSource, and a foot with the
 * writer and the date follows either way. Forwarding turns the favourite into messages and takes
 * them along to the TransferUser route. Deleting goes to the server first and then loads the list
 * anew through refresh, so the row keeps no state of its own.
 */
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { useActionMenu } from "../../dialogs/useActionMenu";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { refreshWhenLost } from "../../query/refreshWhenLost";
import { addToast } from "../../toast/toast";
import { substrText } from "../kinds/shorten";
import { MessageMedia, Pictures, picturesOf, Video } from "./FavoriteContent";
import { favoriteMessages } from "./favoriteMessages";
import { deleteFavoritePost, type Favorite } from "./favoriteRequests";
import { RosterName } from "./RosterName";

interface FavoriteItemProps {
  item: Favorite;
  gotoDetail: (favorite: Favorite) => void;
  /** Loads the list anew. */
  refresh: () => Promise<void>;
}

export function FavoriteItem({ item, gotoDetail, refresh }: FavoriteItemProps) {
  const openMenu = useActionMenu();

  const transferMessage = () =>
    navigate("TransferUser", {
      option: { transferTarget: "MESSAGE", messages: favoriteMessages(item) },
    });
  // Nothing is taken out of the list by hand: the row goes when the list has been loaded anew
  // after code 0. Any other code shows the words that came with the answer and leaves the list
  // alone.
  const deleteFavorite = async () => {
    try {
      // The answer's message is renamed, as under its own name it would hide the message() that
      // looks up the texts below.
      const { code, message: refusal } = await refreshWhenLost(
        deleteFavoritePost(item.id),
        refresh,
      );
      addToast(code === 0 ? message("B9we9a") : refusal);
      if (code === 0) await refresh();
    } catch {
      // The client has told the person.
    }
  };

  return (
    <TouchableRipple
      accessibilityRole="button"
      style={styles.row}
      onPress={() => gotoDetail(item)}
      onLongPress={() =>
        openMenu([
          { title: message("XrWvpw"), run: transferMessage },
          { title: message("tGxdbR"), run: deleteFavorite },
        ])
      }
    >
      <>
        {item.favoriteSource === "MOMENT" ? (
          <Moment favorite={item} />
        ) : (
          <Message favorite={item} />
        )}
        <FavoriteFoot favorite={item} />
      </>
    </TouchableRipple>
  );
}

/**
 * Whatever is not a text goes to MessageMedia, a voice message included.
 */
function Message({ favorite }: { favorite: Favorite }) {
  return favorite.favoriteType === "TEXT" ? (
    <Text style={styles.text}>{substrText(favorite.textContent, 60)}</Text>
  ) : (
    <MessageMedia favorite={favorite} size={60} />
  );
}

/**
 * The type decides what stands beside the text: a video, the first picture alone, or nothing. With
 * no pictures slice gives an empty list, not an error.
 */
function Moment({ favorite }: { favorite: Favorite }) {
  const { favoriteType, videoPosition, textContent } = favorite;
  return (
    <View style={styles.moment}>
      {favoriteType === "VIDEO" && <Video url={videoPosition} />}
      {favoriteType === "IMAGE" && <Pictures urls={picturesOf(favorite).slice(0, 1)} size={60} />}
      <Text variant="bodyLarge" style={styles.momentText}>
        {substrText(textContent, 100)}
      </Text>
    </View>
  );
}

/** Who wrote it, and when it was kept. */
export function FavoriteFoot({ favorite }: { favorite: Favorite }) {
  const { colors } = useTheme<MD3Theme>();
  return (
    <View style={styles.foot}>
      <RosterName rosterId={favorite.fromMemberId} />
      <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
        {favorite.favoriteDateString}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 12 },
  text: { fontSize: 18, lineHeight: 27 },
  moment: { flexDirection: "row", gap: 12 },
  momentText: { flex: 1 },
  foot: { flexDirection: "row", justifyContent: "space-between", marginTop: 8 },
});
