import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { shopPictures } from "../../../assets/shop";
import { copyShare, facebookShare, lineShare, messengerShare, smsShare } from "./share";

export interface ShareSheetProps {
  title: string;
  /** The bare link. */
  shareUrl: string;
  /** What LINE and the clipboard get, where it is more than the link. */
  copyShareUrl?: string;
  /** Called once for each close; the host hides the sheet in it. */
  onClose: () => void;
  showFB?: boolean;
  showLine?: boolean;
  showMessenger?: boolean;
  showSms?: boolean;
  showCP?: boolean;
  /** Called first, whatever the target. */
  onShareCallback?: () => void;
}

/** Where a link can go. */
export function ShareSheet(props: ShareSheetProps) {
  const { title, shareUrl, copyShareUrl, onClose, onShareCallback } = props;
  const { showFB, showLine, showMessenger, showSms, showCP } = props;
  const text = copyShareUrl || shareUrl;

  const targets = [
    { name: "Facebook", picture: "share_facebook", show: showFB, share: facebookShare, shareUrl },
    { name: "LINE", picture: "share_line", show: showLine, share: lineShare, shareUrl: text },
    {
      name: "Messenger",
      picture: "share_messenger",
      show: showMessenger,
      share: messengerShare,
      shareUrl,
    },
    { name: "SMS", picture: "share_sms", show: showSms, share: smsShare, shareUrl },
    { name: "Copy", picture: "share_copy", show: showCP, share: copyShare, shareUrl: text },
  ] as const;

  const press = ({ share, shareUrl: link }: (typeof targets)[number]) => {
    onShareCallback?.();
    void share(link);
    onClose();
  };

  return (
    <View style={styles.content}>
      <View style={styles.handle} />
      <Text style={styles.title}>{title}</Text>
      <View style={styles.targets}>
        {targets
          .filter(({ show }) => show !== false)
          .map((target) => (
            <Pressable
              key={target.name}
              accessibilityRole="button"
              accessibilityLabel={target.name}
              hitSlop={4}
              onPress={() => press(target)}
              style={styles.target}
            >
              <Image source={shopPictures[target.picture]} style={styles.picture} />
            </Pressable>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 10, paddingBottom: 12 },
  handle: {
    alignSelf: "center",
    width: 40,
    height: 4,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: "#ece9e9",
  },
  title: { margin: 10, fontSize: 14, color: "#000000" },
  targets: { flexDirection: "row", gap: 10, paddingHorizontal: "5%" },
  target: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
  picture: { width: 30, height: 30 },
});
