/*
 * Shows a poster that a tap turns into a share sheet. Poster reads the member's links and the
 * spread period, picks one link at random on a tap and hands it up. ActiveScreen makes a URL and a
 * text of that link and opens NativeShare with both. The poster and its queries lie inside
 * RequireLogin, while the sheet lies beside it and takes what it shows from the state of the
 * screen.
 */
import { Image, type ImageLoadEventData } from "expo-image";
import {
  fitImageWidth,
  LoadingPage,
  message,
  recordsOf,
  RequireLogin,
  strings,
  useRetry,
} from "lib-native";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { NativeShare } from "../../../components/share-sheet/NativeShare";
import { useMemberSpreadPeriod } from "../../account/memberSpreadPeriod";
import { useShareShortLinkInfo, type ShareShortLink } from "../../account/useShareShortLinkInfo";
import { invitationLink } from "./invitationLink";
import { invitationPoster } from "./invitationPoster";

interface ActiveScreenProps {
  route: { params?: { spreadShareFlag?: string } };
}

/** A poster for friends; a tap on it sends them one of the member's links. */
export default function ActiveScreen({ route }: ActiveScreenProps) {
  const [sheet, setSheet] = useState(false);
  // Closing the sheet lowers only its flag, so the last link stays in its props until the next tap
  // replaces it.
  const [chosen, setChosen] = useState({ shareUrl: "", copyText: "" });

  const share = (link: ShareShortLink) => {
    setChosen(invitationLink(link, route.params?.spreadShareFlag));
    setSheet(true);
  };

  return (
    <View style={styles.page}>
      <RequireLogin>
        <Poster onShare={share} />
      </RequireLogin>
      <NativeShare
        visible={sheet}
        title={message("HhPtGa")}
        shareUrl={chosen.shareUrl}
        copyShareUrl={chosen.copyText}
        onClose={() => setSheet(false)}
      />
    </View>
  );
}

function Poster({ onShare }: { onShare: (link: ShareShortLink) => void }) {
  const { right, bottom } = useSafeAreaInsets();
  // Asked for in here, where a member is known: a guest has no links.
  const links = recordsOf(useShareShortLinkInfo().data?.payload);
  const spread = useMemberSpreadPeriod();
  const onRetry = useRetry(spread);
  // Holds the place until the picture has loaded; fit then works out the size from the picture's
  // own width and height.
  const [size, setSize] = useState({ width: 260, height: 160 });
  const period = spread.data?.payload ?? {};

  const fit = ({ source }: ImageLoadEventData) =>
    setSize(fitImageWidth(source.width, source.height, 1));

  const share = () => {
    // Math.random() stays below 1, so the index stays inside the list: with 3 links, 0.99 gives
    // floor(2.97) = 2. With no links the index is 0 and finds undefined, and the tap does nothing.
    const link = links[Math.floor(Math.random() * links.length)];
    if (link) onShare(link);
  };

  // Only the period is waited for, as it decides the poster and the ground; the links may still be
  // on their way when the poster shows.
  if (spread.isLoading) return onRetry ? <LoadingPage onRetry={onRetry} /> : null;
  return (
    <ScrollView
      style={{ backgroundColor: period.spreadPeriodMember ? "#A90201" : "#F7DA3F" }}
      contentContainerStyle={{ flexGrow: 1, paddingRight: right, paddingBottom: bottom }}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings("user_invite")}
        style={styles.poster}
        onPress={share}
      >
        <Image source={invitationPoster(period)} style={size} onLoad={fit} />
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  poster: { flexGrow: 1, alignItems: "center" },
});
