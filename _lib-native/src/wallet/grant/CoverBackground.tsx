/*
 * Draws the front of a red packet: picture, sender, message, and below them a round button and
 * links where the caller allows them. It keeps no state and decides nothing about the packet
 * itself; flags say what shows, and the handler beside each flag is called on a press. The sheet
 * for choosing a cover uses it without flags, as a mere preview.
 */
import { Image } from "expo-image";
import {
  Pressable,
  StyleSheet,
  Text as PlainText,
  View,
  type ImageSourcePropType,
} from "react-native";

import { RosterPicture } from "../../components/RosterPicture";
import { Spinner } from "../../components/Spinner";
import { message as textOf } from "../../i18n/texts";
import { getScale } from "../../media/fitImage";
import type { Roster } from "../../messenger/database/rows";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";

interface CoverBackgroundProps {
  /**
   * Without a picture nothing at all is drawn, neither the letters nor the button.
   */
  sourceImage?: ImageSourcePropType;
  /** Whose packet it is. */
  roster: Roster | null | undefined;
  message?: string;
  /** What the round button says, which shows where there is something to do. */
  buttonTitle?: string;
  /**
   * Decides whether the round button is there at all. While isProcessing is set the button stays,
   * but is disabled, so `process` can't be called a second time by a press.
   */
  canProcess?: boolean;
  /** It is being done: a sign stands in the place of the title. */
  isProcessing?: boolean;
  process?: () => void;
  /**
   * Goes together with gotoDetail: the flag alone would show a link that does nothing.
   */
  showDetails?: boolean;
  gotoDetail?: () => void;
  /**
   * Goes together with returnWallet in the same way, and does not depend on showDetails; both
   * links can stand side by side.
   */
  canReturned?: boolean;
  returnWallet?: () => void;
}

/** The front of a red packet. */
export function CoverBackground(props: CoverBackgroundProps) {
  const { sourceImage, roster, message, buttonTitle, canProcess, isProcessing, process } = props;
  const { showDetails, gotoDetail, canReturned, returnWallet } = props;
  if (!sourceImage) return null;

  // The picture comes first and fills the cover, so that the rest is painted over it. In the round
  // button a title of up to three characters is set in size 30 and a longer one in 20, before
  // scaling; if that is still too wide for one line, the text shrinks to fit.
  return (
    <View style={styles.cover}>
      <Image source={sourceImage} contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.from}>
        <RosterPicture size={scaled(20)} avatar={roster?.avatar} name={getRosterTitle(roster)} />
        <PlainText numberOfLines={1} style={[styles.text, styles.name]}>
          {getRosterTitle(roster)} {textOf("QMC1EQ")}
        </PlainText>
      </View>
      <PlainText style={[styles.text, styles.message]}>{message}</PlainText>
      {!!canProcess && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={buttonTitle}
          aria-busy={isProcessing}
          disabled={isProcessing}
          style={styles.button}
          onPress={process}
        >
          {isProcessing ? (
            <Spinner size="large" color={BROWN} />
          ) : (
            <PlainText
              adjustsFontSizeToFit
              numberOfLines={1}
              style={[
                styles.buttonText,
                { fontSize: scaled((buttonTitle?.length ?? 0) > 3 ? 20 : 30) },
              ]}
            >
              {buttonTitle}
            </PlainText>
          )}
        </Pressable>
      )}
      <View style={styles.links}>
        {!!showDetails && <Link text={textOf("xf5qOw")} onPress={gotoDetail} />}
        {!!canReturned && <Link text={textOf("YmuCAF")} onPress={returnWallet} />}
      </View>
    </View>
  );
}

/**
 * The handler may be missing; the link then still shows, but a press has no effect.
 */
const Link = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.link} onPress={onPress}>
    <PlainText style={[styles.text, styles.underlined]}>{text}</PlainText>
  </Pressable>
);

/**
 * Turns a length of the design into one for this screen. Width, padding and letters of the cover
 * go through the same factor and so keep their proportions. It has to stand above the styles,
 * which call it while the module loads; those lengths are then fixed, whereas sizes worked out
 * during a render are computed anew.
 */
const scaled = (length: number) => length * getScale(375);

/**
 * Shared by the title of the round button and the spinner that takes its place, and needed by the
 * styles below as they are built.
 */
const BROWN = "#5B4300";

// The covers are red in every scheme, and so are the letters on them.
const styles = StyleSheet.create({
  cover: {
    width: scaled(280),
    height: scaled(470),
    borderRadius: 12,
    overflow: "hidden",
    alignItems: "center",
    paddingTop: scaled(112),
    paddingHorizontal: scaled(20),
    // The letters can be read before the picture is there.
    backgroundColor: "#A8382A",
  },
  from: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { color: "#FFF0CF", fontSize: scaled(14), lineHeight: scaled(20) },
  name: { flexShrink: 1 },
  message: {
    marginTop: scaled(12),
    textAlign: "center",
    fontSize: scaled(22),
    lineHeight: scaled(32),
    fontWeight: "700",
  },
  button: {
    width: scaled(84),
    height: scaled(84),
    marginTop: scaled(16),
    borderRadius: scaled(42),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#F1C048",
  },
  buttonText: { color: BROWN, fontWeight: "700" },
  links: { flexDirection: "row", gap: scaled(16) },
  link: { minHeight: 44, justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
});
