import {
  addToast,
  FormScroll,
  refreshWhenLost,
  RequireLogin,
  strings,
  useCurrentUserLogin,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Text, TextInput, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { Loading, useBottomInset } from "../../../components";
import { openTab } from "../../../components/openTab";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { dispatchMemberUp, dispatchUserInfo } from "../../../store/actions/user";
import type { UserInfo } from "../../../store/userRecords";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { flushUserInfoQuery } from "../../account/userInfo";
import { flushCardList } from "../cards/cardQueries";
import { flushCreditAndWithdrawInfo } from "../creditQueries";
import { documentKinds } from "./documentKinds";
import { DocumentRow } from "./DocumentRow";
import { LimitSummary } from "./LimitSummary";
import { LineOffer } from "./LineOffer";
import { Refusal } from "./Refusal";
import { useDocumentPhotos } from "./useDocumentPhotos";

const bound = connect(null, { dispatchUserInfo, dispatchMemberUp, dispatchPublicUpload });

type Actions = ConnectedProps<typeof bound>;

export default function AddMaterialsPage() {
  return (
    <RequireLogin>
      <AddMaterials />
    </RequireLogin>
  );
}

/** Papers for a higher credit limit; while none can be sent, how the last ones are doing. */
const AddMaterials = bound(function AddMaterials(props: Actions) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { data, failed, retry } = useVisitData(async () =>
    acceptedPayload(await props.dispatchUserInfo()),
  );

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <FormScroll
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
    >
      {data.showInfo === true ? (
        <MaterialsForm {...props} userInfo={data} />
      ) : (
        <LimitSummary userInfo={data} />
      )}
    </FormScroll>
  );
});

/** Everything that tells how much credit there is, and whether papers are wanted. */
const refresh = () =>
  Promise.all([flushUserInfoQuery(), flushCreditAndWithdrawInfo(), flushCardList()]);

function MaterialsForm({ userInfo, ...props }: Actions & { userInfo: UserInfo }) {
  const user = useCurrentUserLogin().data?.payload;
  const isOpen = useStillOpen();
  const known = userInfo.currentUser?.email;
  const [typed, setTyped] = useState("");
  const email = known || typed;
  const kinds = documentKinds(userInfo.profession);
  const photos = useDocumentPhotos((uri) => props.dispatchPublicUpload(photoForm(uri)));

  const [send, sending] = useOnePress(async (application: Record<string, string>) => {
    const { code } = await refreshWhenLost(props.dispatchMemberUp(application), refresh);
    if (code !== 0) return;
    void refresh();
    if (isOpen()) openTab("Lumora", user);
  });

  const submit = () => {
    if (photos.uploading) return;
    const papers = kinds.map(({ field }) => [field, photos.of(field).addresses] as const);
    if (!email) addToast(strings("limit_email_input"));
    else if (!papers.some(([, addresses]) => addresses)) addToast(strings("limit_upLoads"));
    else void send({ ...Object.fromEntries(papers), email });
  };

  return (
    // What is on its way must stay what is shown.
    <View pointerEvents={sending ? "none" : "auto"} style={styles.form}>
      <Refusal userInfo={userInfo} />
      {kinds.map(({ field, label }) => (
        <DocumentRow
          key={field}
          label={strings(label)}
          photos={photos.of(field)}
          onAdd={(from) => photos.add(field, from)}
        />
      ))}
      <View style={styles.email}>
        <EmailLabel student={userInfo.profession === "STUDENT"} />
        <TextInput
          mode="outlined"
          dense
          value={email}
          editable={!known}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          accessibilityLabel={strings("limit_email")}
          onChangeText={setTyped}
        />
      </View>
      <LineOffer />
      <Button
        mode="contained"
        loading={sending || photos.uploading}
        disabled={photos.uploading}
        style={styles.send}
        contentStyle={styles.button}
        onPress={submit}
      >
        {strings("limit_present")}
      </Button>
    </View>
  );
}

function EmailLabel({ student }: { student: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  const stars = <Text style={{ color: colors.error }}>**</Text>;

  return student ? (
    <Text variant="titleSmall">
      {strings("limit_email")} ({strings("member_add_materials")}
      {stars})
    </Text>
  ) : (
    <Text variant="titleSmall">
      {strings("limit_email")}
      {stars}
    </Text>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  form: { gap: 16 },
  email: { gap: 8 },
  send: { alignSelf: "center", minWidth: 160 },
  button: { height: 48 },
});
