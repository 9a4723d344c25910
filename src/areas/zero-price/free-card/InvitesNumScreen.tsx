/*
 * Draws the invite picture in a box of fixed proportions, with two lines of text and a touch band
 * placed over it. The screen fetches nothing: the figures, the link and the waiting flag come in
 * as props, and its one piece of state says whether `OrderShare` is open. A press on the band sets
 * that state, and closing the share view clears it. While `waiting` holds, the band is disabled,
 * so sharing starts from a link that has arrived.
 */
import { Image } from "expo-image";
import { message, Spinner } from "lib-native";
import { useState, type ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Text } from "react-native-paper";

import { zeroPricePictures } from "../../../../assets/zero-price";
import { campaignColors } from "../campaignColors";
import { OrderShare } from "../OrderShare";
import { TouchBand } from "../TouchBand";

interface InvitesNumScreenProps {
  beyondTheNumber: number | string;
  /** How many more friends it takes. */
  quantity?: number;
  /** The order's link. */
  url: string;
  /** The link is still on its way. */
  waiting: boolean;
  /**
   * Drawn after the picture's box and not inside it, so its place does not depend on the picture's
   * size.
   */
  closeButton: ReactNode;
}

/** How many friends it takes, with the way to them. Stands in a layer over the whole page. */
export function InvitesNumScreen(props: InvitesNumScreenProps) {
  const { beyondTheNumber, quantity, url, waiting, closeButton } = props;
  const window = useWindowDimensions();
  // The widest box of 750 to 1334 that fits the window both ways. In a window of 400 by 800 the
  // height would allow 449, so the width stays 400 and the box is about 711 high. In one of 400 by
  // 600 the height decides, and the width shrinks to about 337. The texts stand at percentages of
  // this box, so they keep their place on the picture.
  const width = Math.min(window.width, (window.height * 750) / 1334);
  const [sharing, setSharing] = useState(false);

  return (
    <>
      <View style={{ width, height: (width * 1334) / 750 }}>
        <Image source={zeroPricePictures.step3} contentFit="fill" style={StyleSheet.absoluteFill} />
        <Text numberOfLines={1} style={[styles.text, { top: "10%" }]}>
          คุณได้ชนะผู้ใช้ {beyondTheNumber} คนแล้ว
        </Text>
        <Text numberOfLines={1} style={[styles.text, { top: "17%" }]}>
          เพียงต้องชวนเพื่อน {quantity} คนมาช่วยคุณ
        </Text>
        {waiting && <Spinner color={campaignColors.onGround} style={styles.spinner} />}
        <TouchBand
          label={message("Hnmlym")}
          top="70%"
          height={150}
          disabled={waiting}
          onPress={() => setSharing(true)}
        />
      </View>
      {closeButton}
      <OrderShare visible={sharing} url={url} onClose={() => setSharing(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  text: {
    position: "absolute",
    left: 0,
    right: 0,
    textAlign: "center",
    fontSize: 16,
    lineHeight: 26,
    color: campaignColors.onGround,
  },
  spinner: { position: "absolute", top: "86%", left: 0, right: 0 },
});
