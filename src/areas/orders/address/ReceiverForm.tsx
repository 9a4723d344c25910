/*
 * Draws the address form and hands its fields to the caller's `onSubmit`. The text inputs, the
 * area pickers and the default mark work on one record, which comes from a holder outside the
 * component. A press on the button looks for gaps first, then passes the fields on together with a
 * function that blanks the form, which the caller runs after saving.
 */
import {
  addToast,
  AreaPickers,
  blankAddress,
  DefaultMark,
  FormScroll,
  type ReceiverFields,
  recordsOf,
  strings,
  UnknownMember,
  useAreaChoice,
  KeptOnPage,
  useMemberState,
} from "lib-native";

import { MainButton, classStyles, InputItem, scalePx2dp } from "../../../components";
import { View } from "../../../components/mini-program";
import { addGetarea } from "../../../store/actions/address";
import { legacyStore } from "../../../store/legacyStore";

interface ReceiverFormProps {
  /**
   * Limits what can be typed, not what is sent: with 10, a number of nine digits still passes
   * `submit`.
   */
  phoneMaxLength?: number;
  submitText: string;
  submitting?: boolean;
  /** Calls `forget` once the address is saved: whoever finds it here again would save a second one. */
  onSubmit: (fields: ReceiverFields, forget: () => void) => void;
}

/**
 * Created once for the module, so each form drawn gets the same holder.
 */
const newReceiver = new KeptOnPage(blankAddress);

/** Asks for everything that an address needs; whether it is right, the server decides. */
export function ReceiverForm(props: ReceiverFormProps) {
  const _getStyle = useFormStyles();
  const [form, setForm, isUnknown] = useMemberState(newReceiver);
  // `areas` and `isDefault` are split off so that `texts` can be searched for empty strings and
  // serve `field`.
  const { areas: _, isDefault, ...texts } = form;
  const area = useAreaChoice(loadAreas, form, setForm);

  const field = (name: keyof typeof texts, placeholder: string) => ({
    placeholder,
    accessibilityLabel: placeholder,
    value: texts[name],
    // Merges into the newest state, so that two quick changes do not undo each other.
    onInput: (text: string) => setForm((now) => ({ ...now, [name]: text })),
  });

  const submit = () => {
    const { areaId } = area;
    // Only an exactly empty text counts as missing; a single space gets through. The picked
    // `areaId` goes in last and wins over one from `texts`.
    if (!areaId || Object.values(texts).includes("")) addToast(strings("public_empty_tip"));
    else props.onSubmit({ ...texts, isDefault, areaId }, () => setForm(blankAddress));
  };

  // Stands below the hooks, which must run in the same order on each draw.
  if (isUnknown) return <UnknownMember />;
  return (
    <FormScroll contentContainerStyle={_getStyle("form")}>
      <InputItem {...field("consignee", strings("receive_add_people"))} />
      <AreaPickers choice={area} placeholder={strings("public_choose")} />
      <InputItem {...field("address", strings("receive_add_detailaddress"))} />
      <InputItem
        {...field("zipCode", strings("receive_add_zipCode"))}
        type="number"
        maxLength={6}
      />
      <InputItem
        {...field("phone", strings("receive_add_phone"))}
        type="number"
        maxLength={props.phoneMaxLength}
      />
      <DefaultMark
        checked={isDefault}
        label={strings("receive_set_default")}
        onPress={() => setForm((now) => ({ ...now, isDefault: !now.isDefault }))}
      />
      <View style={_getStyle("submit")}>
        <MainButton
          text={props.submitText}
          loading={props.submitting}
          compStyle={_getStyle("submit-bar")}
          onClick={submit}
        />
      </View>
    </FormScroll>
  );
}

async function loadAreas(parentId?: number | string) {
  // Compared with undefined and not by truth, so a parent id of 0 would still be passed on.
  const { payload } = await legacyStore.dispatch(
    addGetarea(parentId === undefined ? undefined : { parentId }),
  );
  return recordsOf(payload);
}

const useFormStyles = classStyles((colors) => ({
  form: {
    flexGrow: 1,
    gap: scalePx2dp(12),
    padding: scalePx2dp(16),
    backgroundColor: colors.surface,
  },
  submit: { flexGrow: 1, justifyContent: "flex-end" },
  "submit-bar": { height: scalePx2dp(48), borderRadius: scalePx2dp(24) },
}));
