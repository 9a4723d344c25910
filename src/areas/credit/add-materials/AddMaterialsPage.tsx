/*
 * Lets a member send papers for a higher credit limit, or shows how the last application stands.
 * AddMaterialsPage holds the typed address and the photos, and hands them down through the login
 * check to AddMaterials, which reads the member's record at each visit and chooses between form
 * and summary. MaterialsForm sends everything as one application through useWrite, then has the
 * record read again, so that the server's answer decides what is shown next.
 */
import {
  acceptedPayload,
  addToast,
  Button,
  FormScroll,
  openTab,
  RequireLogin,
  StandStill,
  strings,
  UnknownMember,
  useCurrentUserLogin,
  useMemberState,
  useVisitData,
  useWrite,
  type Records,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, TextInput, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, useBottomInset } from "../../../components";
import { UnderWay } from "../../../components/UnderWay";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { dispatchMemberUp, dispatchUserInfo } from "../../../store/actions/user";
import { legacyStore } from "../../../store/legacyStore";
import type { UserInfo } from "../../../store/userRecords";
import { flushUserInfoQuery } from "../../account/userInfo";
import { flushCardList } from "../cards/cardQueries";
import { flushCreditAndWithdrawInfo } from "../creditQueries";
import { documentKinds } from "./documentKinds";
import { DocumentRow } from "./DocumentRow";
import { LimitSummary } from "./LimitSummary";
import { LineOffer } from "./LineOffer";
import { Refusal } from "./Refusal";
import { useDocumentPhotos, type DocumentPhotos } from "./useDocumentPhotos";

/** Papers under review stand in place of the form, which is read at each visit. */
const paperRecords: Records = {
  title: () => strings("limit_materialsTitle"),
  forget: () => undefined,
};

/**
 * What the member has entered so far. It belongs to the page and is only lent to the form, which
 * may be taken down and drawn again.
 */
interface Papers {
  email: string;
  setEmail: (typed: string) => void;
  photos: DocumentPhotos;
}

export default function AddMaterialsPage() {
  // Kept here, because the form goes while a login has run out.
  const [email, setEmail, isUnknown] = useMemberState("");
  // Each photo is uploaded as soon as it is added; the application later carries only the
  // addresses.
  const photos = useDocumentPhotos((uri) =>
    legacyStore.dispatch(dispatchPublicUpload(photoForm(uri))),
  );

  // Comes after the hooks above, which have to run in the same order at every drawing.
  if (isUnknown) return <UnknownMember />;
  return (
    <RequireLogin>
      <AddMaterials email={email} setEmail={setEmail} photos={photos} />
    </RequireLogin>
  );
}

/** Papers for a higher credit limit; while none can be sent, how the last ones are doing. */
function AddMaterials(papers: Papers) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const info = acceptedPayload(await legacyStore.dispatch(dispatchUserInfo()));
    // Where the login has run out, the answer is a guest's: it must not take the place of the form.
    return info?.currentUser ? info : undefined;
  });

  // No data means that the first reading still runs, has failed, or brought a guest's answer; only
  // a failure offers a retry.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  // Only an explicit true opens the form. Where showInfo is missing, the member sees the summary
  // and cannot send.
  return (
    <FormScroll
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
    >
      {data.showInfo === true ? (
        <MaterialsForm userInfo={data} reload={refresh} {...papers} />
      ) : (
        <LimitSummary userInfo={data} />
      )}
    </FormScroll>
  );
}

interface MaterialsFormProps extends Papers {
  userInfo: UserInfo;
  reload: () => Promise<unknown>;
}

function MaterialsForm({ userInfo, reload, photos, ...typed }: MaterialsFormProps) {
  const user = useCurrentUserLogin().data?.payload;
  const known = userInfo.currentUser?.email;
  // An address on record wins over a typed one, and its field is locked. An empty one on record
  // counts as none, so the member can type.
  const email = known || typed.email;
  // The profession decides which kinds of paper are asked for, and so which fields the application
  // has.
  const kinds = documentKinds(userInfo.profession);

  const [send, sending] = useWrite("papers", (application: Record<string, string>) => ({
    send: () => legacyStore.dispatch(dispatchMemberUp(application)),
    // Besides the cached queries, the page's own reading is renewed. It comes from useVisitData,
    // so flushing the queries alone would leave an old showInfo and the form in place.
    changes: () =>
      Promise.all([flushUserInfoQuery(), flushCreditAndWithdrawInfo(), flushCardList(), reload()]),
    records: paperRecords,
    // Photos and address live above the form and would outlast it, so they are emptied here;
    // otherwise the next application would begin with papers already used.
    spent: () => {
      photos.clear();
      typed.setEmail("");
    },
    done: () => strings("limit_wait"),
    next: () => openTab("Lumora", user),
  }));

  const submit = () => {
    // A photo still uploading has no address yet and would be left out without a word.
    if (photos.uploading) return;
    // One pair for each kind, such as ["certificateHonorImg", "a,b,"] and ["creditCardImg", ""]. A
    // single kind with addresses is enough to send, and the empty ones go along, so the server
    // gets every field that this profession has.
    const papers = kinds.map(({ field }) => [field, photos.of(field).addresses] as const);
    if (!email) addToast(strings("limit_email_input"));
    else if (!papers.some(([, addresses]) => addresses)) addToast(strings("limit_upLoads"));
    else void send({ ...Object.fromEntries(papers), email });
  };

  // Holds the whole form still while the application is sent, so that photos and address cannot
  // change under way.
  return (
    <StandStill while={sending} style={styles.form}>
      <UnderWay visible={sending} />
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
          onChangeText={typed.setEmail}
        />
      </View>
      <LineOffer />
      <Button
        mode="contained"
        loading={sending || photos.uploading}
        disabled={photos.uploading}
        style={styles.send}
        onPress={submit}
      >
        {strings("limit_present")}
      </Button>
    </StandStill>
  );
}

/**
 * Students get an added note in brackets, with the stars inside it; for others the stars follow
 * the label directly. This changes the label only: submit asks everybody for an address.
 */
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
});
