/*
 * Leads the member through the slides, then shows the report with its preview dialog and share
 * sheet. A single counter decides what is drawn, while the music button stays over all of it. The
 * last slide and the dialog share one path: get a link, store it, open the sheet. What the member
 * does on the way is reported through one send function, with "check" on arrival and "coupon"
 * passed to afterSharing.
 */
import {
  fitImageWidth,
  LoadingPage,
  message,
  RequireLogin,
  strings,
  useCurrentUserLogin,
  useRetry,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import { NativeShare } from "../../../components/share-sheet/NativeShare";
import {
  afterSharing,
  useAnnualBillInfo,
  useAnnualReportAction,
  useShareActive,
  type ShareActiveInfo,
} from "./annualBill";
import { AnnualReportForm } from "./AnnualReportForm";
import { AudioRender } from "./AudioRender";
import { PictureDialog } from "./PictureDialog";
import { Slide } from "./Slide";

/** The member's year: six pictures with a few figures each, then the whole report. */
export default function AnnualBillScreen() {
  // As the key, the id makes another member start afresh, at slide 1 and without the former
  // member's links.
  const memberId = useCurrentUserLogin().data?.payload?.id;

  return (
    <RequireLogin>
      <AnnualBill key={memberId} />
    </RequireLogin>
  );
}

/**
 * Slides count from 1 to this number; the step to 7 brings the report.
 */
const lastSlide = 6;

/** The invitation link, marked as one from the annual bill. */
function linksOf({ shareUrl, spreadText = "" }: ShareActiveInfo) {
  // The mark begins the query string, so shareUrl has to come without one. The text for copying is
  // this link, two spaces and spreadText, which may be empty.
  const link = `${shareUrl}?spreadShareFlag=annualReport`;
  return { shareUrl: link, copyShareUrl: `${link}  ${spreadText}` };
}

function AnnualBill() {
  const bill = useAnnualBillInfo();
  const { data, isFetching, refetch } = bill;
  const onRetry = useRetry(bill);
  const share = useShareActive();
  const send = useAnnualReportAction();
  const [slide, setSlide] = useState(1);
  const [links, setLinks] = useState({ shareUrl: "", copyShareUrl: "" });
  const [sheetOpen, setSheetOpen] = useState(false);
  const [dialogOpen, setDialogOpen] = useState(false);

  // The effect event reaches the latest send without being a dependency, so the check goes out on
  // mount and not again on each render.
  const check = useEffectEvent(() => void send("check"));
  useEffect(() => check(), []);

  const openSheet = async () => {
    const known = share.data?.payload;
    // A link already loaded opens the sheet without a request. Otherwise the press waits, and
    // cancelRefetch: false joins a request that is under way instead of starting another.
    const info = known?.shareUrl
      ? known
      : (await share.refetch({ cancelRefetch: false })).data?.payload;
    // Without a link there is nothing to share.
    if (!info?.shareUrl) return;
    setLinks(linksOf(info));
    setSheetOpen(true);
  };

  // Slides are drawn even before the bill has come, with an empty report. The report itself needs
  // a payload; until then the loading page stands in, and its retry refetches directly where a
  // reply came without a payload.
  return (
    <View style={styles.page}>
      {slide <= lastSlide && (
        <Slide
          slide={slide}
          report={data?.payload?.memberAnnualReportSelfVo ?? {}}
          onNext={() => setSlide(slide + 1)}
          onCoins={(action) => void send(action)}
          onShare={() => void openSheet()}
        />
      )}
      {slide > lastSlide && data?.payload && (
        <ScrollView>
          <AnnualReportForm
            annualBillInfo={data.payload}
            previewClick={() => setDialogOpen(true)}
          />
        </ScrollView>
      )}
      {slide > lastSlide && !data?.payload && (
        <LoadingPage onRetry={data && !isFetching ? () => void refetch() : onRetry} />
      )}
      <AudioRender />
      <PictureDialog
        visible={dialogOpen}
        picture={campaignsPictures.share_bg}
        size={shareSize}
        gap={15}
        onClose={() => setDialogOpen(false)}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={strings("item_share_it")}
          hitSlop={5}
          style={styles.share}
          onPress={() => {
            // The dialog goes first, so that the sheet doesn't open while it is still meant to be
            // visible.
            setDialogOpen(false);
            void openSheet();
          }}
        />
      </PictureDialog>
      <NativeShare
        visible={sheetOpen}
        title={message("HhPtGa")}
        {...links}
        onClose={() => setSheetOpen(false)}
        onShareCallback={() => afterSharing(() => send("coupon"))}
      />
    </View>
  );
}

const shareSize = fitImageWidth(320, 270, 0.85);

const styles = StyleSheet.create({
  // Like the pictures, so that texts can be read before they come.
  page: { flex: 1, overflow: "hidden", backgroundColor: "#FFF6E3" },
  share: { position: "absolute", top: "40%", left: "20%", width: "60%", height: 35 },
});
