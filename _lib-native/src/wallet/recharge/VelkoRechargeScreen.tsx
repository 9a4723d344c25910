import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button, Divider, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { LoadingPage } from "../../components/LoadingPage";
import { deviceInfoProxy } from "../../config/edition";
import { message } from "../../i18n/texts";
import type { Attachment } from "../../media/attachment";
import { navigate, navigationRef } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { refreshAll } from "../../query/refreshAll";
import { addToast } from "../../toast/toast";
import {
  flushVelkoRechargeHistoryPage,
  useBankAndVelkoInfo,
  useSaveVelkoRechargeCertificateUrl,
} from "../rechargeRequests";
import { BankInfo } from "./BankInfo";
import { LEAST_RECHARGE } from "./leastRecharge";
import { UploadCertificate } from "./UploadCertificate";

/** Where to transfer money for coins, and how to prove that it was. */
export function VelkoRechargeScreen() {
  const { position } = (useRoute().params ?? {}) as { position?: string };
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const { giveTo, leave } = useOwnPlace();
  const account = useBankAndVelkoInfo();
  const [opened] = useState(Date.now);
  const { mutateAsync: save } = useSaveVelkoRechargeCertificateUrl();

  // What a former visit has left may name an account that is none any more. A later read that fails must
  // not take the page away, and with it the picture or an upload.
  if (!account.data || account.dataUpdatedAt < opened) {
    const lost = account.isError && !account.isFetching;
    return <LoadingPage onRetry={lost ? () => void account.refetch() : undefined} />;
  }
  const { bankLogo, bankName, companyName, bankAccountNumber, velkoRechargeRate } =
    account.data.payload ?? {};

  const handIn = async ({ url }: Attachment) => {
    const { business } = deviceInfoProxy;
    const { code } = await save({ url, business, platform: "android", position });
    if (code !== 0) return;
    addToast(message("qFdUrk"));
    await refreshAll(flushVelkoRechargeHistoryPage());
    // Whoever is looking at the history already must not find a second one on the way back.
    if (navigationRef.getCurrentRoute()?.name === "VelkoHistory") leave();
    else giveTo("VelkoHistory");
  };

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
        <UploadCertificate sys="velko" business="recharge" callBackSaveCertificate={handIn} />
      </Surface>
      <Button mode="outlined" contentStyle={styles.button} onPress={() => navigate("VelkoHistory")}>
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
  button: { height: 48 },
});
