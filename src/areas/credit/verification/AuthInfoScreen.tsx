/*
 * Loads the member's verification record and leads the member through four form steps, with one
 * step mounted at a time. A loading page stands in until the record carries a member id; then the
 * steps take over and hold the current step number, the choices made in step three and the flag
 * for the question on leaving. Each step is given the setter, so it can move on or back with it.
 * The header and the back button share one handler, which goes back a step or, on the first,
 * leaves or asks before leaving.
 */
import { useNavigation } from "@react-navigation/native";
import {
  defaultQueryClient,
  FloatServiceButtons,
  FormScroll,
  goBack,
  LoadingPage,
  message,
  showWithdraw,
  useBackButton,
  useCurrentUserLogin,
  useRetry,
  useServiceRoom,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

import { useHeaderBack } from "../../../components/useHeaderBack";
import { unApplyAuthDialogQuerykey } from "../../account/memberQueries";
import { useAuthInfo, type MaritalStatus, type MemberAuthInfo, type Relation } from "./authInfo";
import { monthsOfBirth, yearsOfBirth } from "./birthday";
import { ContacInfo, type ContactChoices } from "./ContacInfo";
import { FillEmailDialog } from "./FillEmailDialog";
import { IdentityInfo } from "./IdentityInfo";
import { OccupationAndIncome } from "./OccupationAndIncome";
import { RejectReason } from "./RejectReason";
import { VideoRecord } from "./VideoRecord";

const marriageData = (): { value: MaritalStatus; name: string }[] => [
  { value: "SINGLE", name: message("7aW6Qy") },
  { value: "MARRIED", name: message("DqXErp") },
  { value: "DIVORCED", name: message("EipldV") },
];

const relationTypeData = (): { value: Relation; name: string }[] => [
  { value: "PARENT", name: message("RVdNxP") },
  { value: "SPOUSE", name: message("ZjWNPH") },
  { value: "CHILDREN", name: message("KOOxtO") },
  { value: "FRIEND", name: message("hT96ub") },
];

/** Where a member proves who they are, step by step, and so opens the credit account. */
export default function AuthInfoScreen() {
  const { data, isFetching, failureCount, refetch } = useAuthInfo();
  const record = data?.data;
  // An empty or zero id counts as none, so such a record keeps the loading page instead of opening
  // the steps.
  const id = record?.member?.id || undefined;
  // One failed attempt already counts as an error, even while another is running. So does the end
  // of fetching: if an answer comes without an id, data stays undefined and there is nothing more
  // to wait for.
  const onRetry = useRetry({ data: id, isError: !isFetching || failureCount > 0, refetch });

  if (!record || !id) return <Loading onRetry={onRetry} />;
  // What was chosen and typed belongs to one member.
  return <Steps key={id} authInfo={record} />;
}

function Loading({ onRetry }: { onRetry?: () => void }) {
  useHeaderBack(goBack);
  return <LoadingPage onRetry={onRetry} />;
}

function Steps({ authInfo }: { authInfo: MemberAuthInfo }) {
  const navigation = useNavigation();
  const hasCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  const [step, setStep] = useState(1);
  const [leaving, setLeaving] = useState(false);
  // Kept here because a change of step unmounts ContacInfo, and its own state goes with it.
  const [choices, setChoices] = useState<ContactChoices>({});
  // React calls the function once, on mount, so the list of years stays the same array between
  // renders.
  const [years] = useState(yearsOfBirth);
  const paddingBottom = useServiceRoom();

  // The step is also the key of the scroll view, so a change mounts a new form and drops what the
  // old one kept in its own state. Clearing the flag matters while the answer is still on its way:
  // it would otherwise open the dialog over the next step.
  const setStepView = (next: number) => {
    setStep(next);
    // Whoever goes on is not asked any more, unless the question is there already.
    if (!defaultQueryClient.getQueryData([unApplyAuthDialogQuerykey])) setLeaving(false);
  };

  const leave = () => {
    // Another page may lie over this one by now.
    if (navigation.isFocused()) goBack();
  };

  // From step 3 a press leads to step 2. On step 1 a member without credit leaves at once; with
  // credit the first press sets the flag, and a second one while it is set leaves.
  const back = () => {
    if (step > 1) setStepView(step - 1);
    // Whoever presses again does not wait for the question.
    else if (!hasCredit || leaving) leave();
    else setLeaving(true);
  };
  useHeaderBack(back);
  useBackButton(back, hasCredit);

  return (
    <View style={styles.screen}>
      <FormScroll key={step} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <RejectReason />
        {step === 1 && <OccupationAndIncome setStepView={setStepView} authInfo={authInfo} />}
        {step === 2 && (
          <IdentityInfo
            setStepView={setStepView}
            authInfo={authInfo}
            monthOfBirthData={monthsOfBirth()}
            yearOfBirthData={years}
          />
        )}
        {step === 3 && (
          <ContacInfo
            setStepView={setStepView}
            authInfo={authInfo}
            choices={choices}
            setChoices={setChoices}
            marriageData={marriageData()}
            relationTypeData={relationTypeData()}
          />
        )}
        {step === 4 && <VideoRecord setStepView={setStepView} />}
      </FormScroll>
      <FillEmailDialog
        visible={leaving}
        showCancelBtn
        showOtherHomeAdModal={leave}
        closeMainDialog={() => setLeaving(false)}
      />
      <FloatServiceButtons />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, padding: 16, gap: 16 },
});
