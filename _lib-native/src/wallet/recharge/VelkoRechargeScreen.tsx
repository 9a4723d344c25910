/*
 * Shows the account to pay into and takes a picture as proof of the transfer. The slip is held
 * here and lent to `UploadCertificate`, which passes its `upload` function back through `save`.
 * There `prepare` runs the upload and checks the visit, `send` posts the address that came of it,
 * and the later steps empty the slip and lead to the history.
 */
import { useRoute } from "@react-navigation/native";
import { ScrollView, StyleSheet } from "react-native";
import { Divider, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "../../components/Button";
import { LoadingPage } from "../../components/LoadingPage";
import { deviceInfoProxy } from "../../config/edition";
import { message } from "../../i18n/texts";
import { useShownFiles } from "../../media/useShownFiles";
import { navigate } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useWrite } from "../../press/useWrite";
import { addToast } from "../../toast/toast";
import { useMemberState } from "../../user/useMemberState";
import { useThisVisit } from "../../visit/useThisVisit";
import {
  flushVelkoRechargeHistoryPage,
  rechargeRecords,
  saveVelkoRechargeCertificateUrl,
  useBankAndVelkoInfo,
} from "../rechargeRequests";
import { BankInfo } from "./BankInfo";
import { LEAST_RECHARGE } from "./leastRecharge";
import { UploadCertificate, type Certificate } from "./UploadCertificate";

/** Where to transfer money for coins, and how to prove that it was. */
export function VelkoRechargeScreen() {
  // The route may come without params; `position` is then undefined and goes along with the proof
  // as such.
  const { position } = (useRoute().params ?? {}) as { position?: string };
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const { giveTo } = useOwnPlace();
  // `account` has two kinds of nothing: undefined keeps the loading page up, while null counts as
  // an answer and lets the page show with empty fields.
  const { terms: account, onRetry, isSameNow } = useThisVisit(useBankAndVelkoInfo());
  // Kept here, because the rest of the page goes while a login has run out.
  const [certificate, setCertificate, isUnknown] = useMemberState<Certificate | undefined>(
    undefined,
  );
  // Undefined while the slip cannot be told is not the same as a list with an undefined entry,
  // which says that there is no slip.
  useShownFiles(isUnknown ? undefined : [certificate?.slip.uri]);

  // A second write cannot be begun from the page meanwhile: `isSaving` turns off both picture
  // buttons and puts a spinner in place of the send button.
  const [save, isSaving] = useWrite(
    "slip for coins",
    (upload: () => Promise<string | undefined>) => {
      // Belongs to one attempt: `prepare` fills it and `send` reads it, so `send` must come
      // second. A failed upload leaves it empty, and `prepare` then answers false.
      let url = "";
      return {
        prepare: async () => {
          url = (await upload()) ?? "";
          // Asked for in any case: a login that has run out lets no upload through, and this leads to a new one.
          return (await isSameNow()) && !!url;
        },
        send: () => {
          const { business } = deviceInfoProxy;
          return saveVelkoRechargeCertificateUrl({ url, business, platform: "android", position });
        },
        changes: flushVelkoRechargeHistoryPage,
        records: rechargeRecords,
        // Drops the slip together with the address of its upload, so another press finds nothing
        // to hand in a second time.
        spent: () => setCertificate(undefined),
        done: () => message("qFdUrk"),
        next: () => {
          addToast(message("qFdUrk"));
          giveTo("VelkoHistory");
        },
        waits: true,
      };
    },
  );

  // Has to stay below all hooks: a return above one of them would change their number between
  // renders, which React does not allow.
  if (account === undefined) return <LoadingPage onRetry={onRetry} />;
  const { bankLogo, bankName, companyName, bankAccountNumber, velkoRechargeRate } = account ?? {};

  // The bottom padding adds the safe area to the usual 16: an inset of 24 makes it 40, so the last
  // button stays clear of the system's bar.
  return (
    <ScrollView
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}
    >
      <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
        <BankInfo
          bankLogo={bankLogo ?? ""}
          bankName={bankName ?? ""}
          accountName={companyName ?? ""}
          bankAccount={bankAccountNumber ?? ""}
          bankLogoWidth={40}
          bankLogoHeight={40}
        />
        {!!velkoRechargeRate && (
          <Text variant="titleMedium" style={[styles.text, { color: colors.error }]}>
            {message("XHQHj0")}： 1฿ = {velkoRechargeRate}Velko
          </Text>
        )}
        <Divider />
        <Text variant="bodyMedium" style={[styles.text, { color: colors.error }]}>
          {LEAST_RECHARGE}
        </Text>
      </Surface>
      <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
        <Text variant="bodyMedium">{message("jihSuE")}</Text>
        <UploadCertificate
          certificate={certificate}
          onChange={setCertificate}
          sys="velko"
          business="recharge"
          callBackSaveCertificate={save}
          isSaving={isSaving}
        />
      </Surface>
      <Button mode="outlined" onPress={() => navigate("VelkoHistory")}>
        {message("89pf/o")}
      </Button>
    </ScrollView>
  );
}

export default VelkoRechargeScreen;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  text: { textAlign: "center" },
});
