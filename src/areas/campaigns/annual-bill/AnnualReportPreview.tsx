/*
 * Shows a preview of the member's report and offers five ways to send its link. A press on the
 * picture gets the link and opens the sheet; choosing a target closes the sheet and runs the
 * matching entry of a table. Each entry shares in its own way and then tries to collect the Velko,
 * which is skipped once the report says that it was shared. The sheet stands outside the login
 * guard, but only the button inside the guard opens it.
 */
import {
  addToast,
  copyText,
  fitImageWidth,
  message,
  openLink,
  canOpenLink,
  RequireLogin,
  strings,
} from "lib-native";
import { useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { campaignsPictures } from "../../../../assets/campaigns";
import { facebookShare, lineShare, messengerShare } from "../../../components/share-sheet/share";
import { ShareSheetFrame } from "../../../components/share-sheet/ShareSheetFrame";
import { ShareTargets, type ShareTarget } from "../../../components/share-sheet/ShareTargets";
import {
  addAnnualReportVelko,
  flushAnnualBillInfo,
  useAnnualBillInfo,
  useShareActive,
} from "./annualBill";
import { reportLink } from "./reportLink";

/**
 * The sheet gets its targets from this list, and the Record type below demands a handler for each
 * ShareTarget.
 */
const targets: ShareTarget[] = ["Facebook", "LINE", "Messenger", "SMS", "Copy"];

/** What friends will see of the member's year, and the ways to show it to them. */
export default function AnnualReportPreview() {
  const report = useAnnualBillInfo().data?.payload?.memberAnnualReportSelfVo;
  const active = useShareActive();
  const [link, setLink] = useState("");
  const [open, setOpen] = useState(false);

  const openSheet = async () => {
    const known = active.data?.payload;
    // A token already loaded is used at once. Otherwise the press waits for the query, joining a
    // request under way because of cancelRefetch: false.
    const info = known?.urlToken
      ? known
      : (await active.refetch({ cancelRefetch: false })).data?.payload;
    // A link without its token leads nowhere.
    if (!info?.urlToken) return;
    // Set before the sheet opens, because the handlers read the link from state.
    setLink(reportLink(info));
    setOpen(true);
  };

  /** The server gives it once. */
  const receiveVelko = async () => {
    // A report that hasn't loaded yet doesn't stop the request; the server's reply code then
    // decides.
    if (report?.spreadShare) return;
    // A failed request becomes undefined, which has no code 0, so it ends here without a toast and
    // without a rejection.
    const reply = await addAnnualReportVelko().catch(() => undefined);
    if (reply?.code !== 0) return;
    addToast(`Velko${message("jTlrxI")}`);
    flushAnnualBillInfo();
  };

  const shares: Record<ShareTarget, () => Promise<void>> = {
    Facebook: () => {
      // Not awaited: the Velko is asked for at once, whatever comes of the share.
      void facebookShare(link);
      return receiveVelko();
    },
    LINE: () => {
      void lineShare(link);
      return receiveVelko();
    },
    Messenger: async () => {
      // Here the result counts: only a share that reports success asks for the Velko.
      if (await messengerShare(link)) await receiveVelko();
    },
    SMS: async () => {
      await smsShare(link);
      // smsShare catches its own failures, so this line is reached after those too.
      await receiveVelko();
    },
    Copy: async () => {
      // A browser may keep its clipboard to itself.
      const copied = copyText(link).then(() => addToast(message("9ufcus")));
      // Copying and collecting run side by side. The catch keeps a refused clipboard from
      // rejecting the whole, and the toast appears only after a copy that worked.
      await Promise.all([copied.catch(() => undefined), receiveVelko()]);
    },
  };

  return (
    <View style={styles.page}>
      <RequireLogin>
        <SafeAreaView edges={["right", "bottom", "left"]} style={styles.page}>
          <ScrollView>
            <Image source={campaignsPictures.annualReport_share_preview} style={size} />
            <Text numberOfLines={1} style={styles.limit}>
              {report?.accountLimit}
            </Text>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={strings("item_share_it")}
              style={styles.share}
              onPress={() => void openSheet()}
            />
          </ScrollView>
        </SafeAreaView>
      </RequireLogin>
      <ShareSheetFrame visible={open} onClose={() => setOpen(false)}>
        <ShareTargets
          title={message("HhPtGa")}
          targets={targets}
          onPress={(target) => {
            setOpen(false);
            void shares[target]();
          }}
        />
      </ShareSheetFrame>
    </View>
  );
}

/** The link alone, without the shop's advertisement. */
async function smsShare(link: string): Promise<void> {
  // Encoding keeps the link's own "?" and "=" out of the address: "a?b=1" becomes "a%3Fb%3D1".
  const address = `sms:?body=${encodeURIComponent(link)}`;
  try {
    // Where nothing can open the address, the function ends quietly, just as it does after an
    // error.
    if (await canOpenLink(address)) await openLink(address);
  } catch {
    // A phone without messages shares in another way.
  }
}

/**
 * The figure and the place to tap are set by shares of this height, so they move with the picture:
 * at a height of 700 they start at about 156 and 466.
 */
const size = fitImageWidth(375, 700, 1);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#FFF0CF" },
  limit: {
    position: "absolute",
    top: size.height * 0.223,
    left: "40%",
    width: "20%",
    height: 20,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: "700",
    textAlign: "center",
    color: "#5B4300",
  },
  share: {
    position: "absolute",
    top: size.height * 0.665,
    left: "25%",
    width: "50%",
    height: 55,
  },
});
