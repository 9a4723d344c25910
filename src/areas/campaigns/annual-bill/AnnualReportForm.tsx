/*
 * Stacks pictures into one long sheet and writes the member's figures over them. The bands in the
 * middle come from a table that gives each its height and figures, and the position of every
 * figure is worked out from that height. The end of the sheet depends on whether the member is
 * long overdue: two picture buttons, one of which opens the recovery dialog, or a single picture
 * with a place to tap.
 */
import { fitImageWidth, fullScreenWidthDp, navigate, strings } from "lib-native";
import { useState, type ReactNode } from "react";
import { Image, Pressable, StyleSheet, View, type ImageSourcePropType } from "react-native";
import { Text } from "react-native-paper";

import { campaignsPictures } from "../../../../assets/campaigns";
import { isLongOverdue, type AnnualReportInfo } from "./annualBill";
import { RecoveryDialog } from "./RecoveryDialog";
import { figureText, reportBands, reportPictures } from "./reportBands";
import { useInk } from "./useInk";

/**
 * Without previewClick the sheet is for reading: the invitation doesn't navigate, and the single
 * picture at the end gets no place to tap.
 */
interface AnnualReportFormProps {
  annualBillInfo: AnnualReportInfo;
  /** Opens the way to share the year. */
  previewClick?: () => void;
}

/** The whole year on one sheet: pictures with labels, and the member's figures beside them. */
export function AnnualReportForm({ annualBillInfo, previewClick }: AnnualReportFormProps) {
  const ink = useInk();
  const [recovering, setRecovering] = useState(false);
  // A bill without a report still draws every band; figureText then gets an empty record.
  const report = annualBillInfo.memberAnnualReportSelfVo ?? {};

  // Picture 0 stands above the table, so the band at place 0 takes picture 1. A figure's "at" is a
  // percentage of the band's height: at 30 in a band of 200 the text starts at 60 + 20 = 80, or at
  // 78 for the name. It is the key as well, so no two figures of a band may share it. The
  // invitation lies on the last band only.
  return (
    <View>
      <Band picture={campaignsPictures.annualReport_self0} height={290} />
      {reportBands.map(({ height, figures }, place) => (
        <Band key={place} picture={reportPictures[place + 1]!} height={height}>
          {figures.map((figure) => (
            <Text
              key={figure.at}
              numberOfLines={1}
              style={[
                styles.figure,
                {
                  color: ink,
                  top: (height * figure.at) / 100 + (figure.field === "name" ? 18 : 20),
                },
              ]}
            >
              {figureText(report, figure)}
            </Text>
          ))}
          {place === reportBands.length - 1 && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={strings("user_invite_rewards_title")}
              hitSlop={7}
              style={styles.invitation}
              onPress={() => previewClick && navigate("CashcollectionPage")}
            />
          )}
        </Band>
      ))}
      <Band picture={campaignsPictures.annualReport_self8} height={80} />
      {isLongOverdue(report) ? (
        <View style={styles.row}>
          <PictureButton
            picture={campaignsPictures.annualReport_self9_1}
            label={strings("item_share_it")}
            onPress={previewClick}
          />
          <PictureButton
            picture={campaignsPictures.annualReport_self9_2}
            label={strings("credit_withdraw")}
            onPress={() => setRecovering(true)}
          />
        </View>
      ) : (
        <Band picture={campaignsPictures.annualReport_self9} height={70}>
          {previewClick && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={strings("item_share_it")}
              style={styles.preview}
              onPress={previewClick}
            />
          )}
        </Band>
      )}
      <Band picture={campaignsPictures.annualReport_self10} height={320} />
      <RecoveryDialog visible={recovering} onClose={() => setRecovering(false)} />
    </View>
  );
}

/**
 * Children are drawn after the picture and so lie over it; absolute ones are placed within the
 * band's height.
 */
interface BandProps {
  picture: ImageSourcePropType;
  height: number;
  children?: ReactNode;
}

/** The picture stretches with the window: cropped, its labels would part from the figures. */
const Band = ({ picture, height, children }: BandProps) => (
  <View style={{ height }}>
    <Image source={picture} resizeMode="stretch" style={{ width: fullScreenWidthDp, height }} />
    {children}
  </View>
);

interface PictureButtonProps {
  picture: ImageSourcePropType;
  label: string;
  onPress?: () => void;
}

/**
 * Without onPress the picture is still shown, and a press does nothing.
 */
const PictureButton = ({ picture, label, onPress }: PictureButtonProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    <Image source={picture} style={half} />
  </Pressable>
);

/**
 * Half of both sides keeps the proportions and lets two buttons fill one row: a whole of 376 by
 * 140 gives two of 188 by 70.
 */
const whole = fitImageWidth(188, 70, 1);
const half = { width: whole.width / 2, height: whole.height / 2 };

/**
 * Places given in percent refer to the band around them, so they hold only while the picture fills
 * that band exactly.
 */
const styles = StyleSheet.create({
  figure: {
    position: "absolute",
    left: "55%",
    right: 20,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: "500",
  },
  row: { flexDirection: "row" },
  invitation: { position: "absolute", top: "84%", left: "40%", width: "20%", height: 30 },
  preview: { position: "absolute", top: "20%", left: "27.5%", width: "45%", height: 45 },
});
