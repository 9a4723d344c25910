/*
 * Lets the member change their own nickname and picture. The fields start from the own roster row,
 * typed text and a new avatar take precedence over it, and saving waits for a running upload
 * before anything is sent. The chat server gets the change first, and only when that request has
 * left is updateUserInfo called.
 */
import { useNavigation } from "@react-navigation/native";
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, TextInput, TouchableRipple, useTheme } from "react-native-paper";

import { Button } from "../../../components/Button";
import { FormScroll } from "../../../components/FormScroll";
import { RosterPicture } from "../../../components/RosterPicture";
import { Spinner } from "../../../components/Spinner";
import { RequireLogin } from "../../../guards/RequireLogin";
import { message } from "../../../i18n/texts";
import { useConnections } from "../../../messenger/connection/connections";
import { getNabriId, useNabriId } from "../../../messenger/connection/mqttData";
import { publish } from "../../../messenger/connection/publish";
import { refreshRoster } from "../../../messenger/requests/refreshRoster";
import { updateInformation } from "../../../messenger/requests/relations";
import { useRosterItemByRosterId } from "../../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../../messenger/rosters/rosterTitle";
import { navigate } from "../../../navigation/navigationRef";
import { useOnePress } from "../../../press/useOnePress";
import { addToast } from "../../../toast/toast";
import { useLeaveWithMember } from "../../../user/useLeaveWithMember";
import { tellWhenOffline } from "../../tellWhenOffline";
import { isReserved, updateUserInfo } from "./ownProfile";
import { useNewAvatar } from "./useNewAvatar";

/**
 * The login guard sits outside, so the hooks of Information run only when it renders its children.
 */
export function InformationScreen() {
  return (
    <RequireLogin>
      <Information />
    </RequireLogin>
  );
}

export default InformationScreen;

/** How the others see the member. */
function Information() {
  const { colors } = useTheme();
  const ownId = useNabriId();
  const connections = useConnections();
  const own = useRosterItemByRosterId(ownId, "P", !!ownId).data;
  // Undefined means untouched, which differs from an emptied field.
  const [typed, setTyped] = useState<string>();
  // Until the first edit the field follows the roster, so a refreshed nick appears by itself.
  // After that the typed text wins, even when it is "", so a late refresh cannot overwrite it and
  // a cleared field does not fill up again.
  const nickname = typed ?? own?.nick ?? "";
  const { avatar, uploading, choose, settled } = useNewAvatar();
  const navigation = useNavigation();
  useLeaveWithMember();

  // Asks for the own row on entry and again whenever connections changes, though the effect does
  // not read that value.
  useEffect(() => refreshRoster(ownId, publish), [ownId, connections]);

  // The checks on the name run before any waiting, so a bad name is told at once and not after the
  // upload. A second press during saving sends nothing more, and takesTime goes with the spinner
  // on the button.
  const [updateUserAvatar, saving] = useOnePress(
    async () => {
      // An emptied field falls back to the nickName of the own row; the member is asked for a name
      // only if that is missing too.
      const name = nickname || own?.nickName;
      if (!name) return addToast(message("2nkXFJ"));
      if (isReserved(nickname)) return addToast(message("6eM52B"));
      // Read before the wait so that it can be compared afterwards. The id from the render would
      // not do for that comparison, as this closure keeps its old value.
      const member = getNabriId();
      const chosen = await settled();
      // The picture did not arrive, and the person knows: they decide whether to go on without it.
      if (chosen === undefined) return;
      // Who has logged in meanwhile must not get this one's name and face.
      if (member && member !== getNabriId()) return;
      // An empty result stands for no new picture, so the present one is sent along again. A
      // member with neither is stopped here, because the request needs both name and picture.
      const picture = chosen || own?.avatar;
      if (!picture) return addToast(message("2WJmno"));
      // When the request did not leave, everything below is skipped and the screen stays with what
      // was entered.
      if (!(await tellWhenOffline(updateInformation(name, picture)))) return;
      refreshRoster(ownId, publish);
      // Not awaited: the member returns to the chats without waiting for this second update.
      void updateUserInfo(name, picture);
      // The member may have gone on to their code while the picture was uploading.
      if (navigation.isFocused()) navigate("ChatList");
    },
    { takesTime: true },
  );

  // The new picture wins over the stored one as soon as there is one, and RosterPicture stands in
  // when there is neither. The own row may still be undefined here, hence the optional reads.
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <View style={styles.row}>
        <View style={styles.picture}>
          {avatar || own?.avatar ? (
            <Image
              source={{ uri: avatar || own?.avatar }}
              style={[styles.image, { backgroundColor: colors.surfaceVariant }]}
            />
          ) : (
            <RosterPicture size={80} name={getRosterTitle(own)} />
          )}
          {uploading && <Spinner size="large" style={styles.uploading} />}
        </View>
        <View style={styles.column}>
          <Text variant="bodyMedium">{`Nabri${message("40tQuu")}:${own?.mobile ?? ""}`}</Text>
          <Button mode="contained" icon="camera" onPress={() => void choose("camera")}>
            {message("uRT8Oa")}
          </Button>
          <Button mode="contained" icon="image" onPress={() => void choose("library")}>
            {message("RHzF7A")}
          </Button>
          <TouchableRipple
            accessibilityRole="button"
            accessibilityLabel={message("YSHObh")}
            onPress={() => navigate("QrCode", { id: ownId, jumpScreen: "PersonalCode" })}
          >
            <View style={styles.code}>
              <Icon source="qrcode" size={28} />
              <Icon source="chevron-right" size={24} />
            </View>
          </TouchableRipple>
        </View>
      </View>
      <TextInput
        mode="outlined"
        label={message("SJr9W6")}
        placeholder={message("2nkXFJ")}
        accessibilityLabel={message("SJr9W6")}
        value={nickname}
        onChangeText={setTyped}
      />
      <Button mode="contained" loading={saving} onPress={() => void updateUserAvatar()}>
        {message("jBG25x")}
      </Button>
    </FormScroll>
  );
}

/**
 * The spinner is positioned absolutely so that it lies over the picture and does not push it aside
 * during an upload.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  row: { flexDirection: "row", gap: 16 },
  picture: { width: 140, height: 140, alignItems: "center", justifyContent: "center" },
  image: { width: 140, height: 140, borderRadius: 12 },
  uploading: { position: "absolute" },
  column: { flex: 1, gap: 8 },
  code: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", height: 44 },
});
