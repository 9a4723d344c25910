/*
 * Draws the form for a new address and sends it once it passes the checks. What is typed lives
 * with the parent in `form`, and each edit goes up through `onChange` as a function of the newest
 * state; the fault on show is the only state held here. The area levels come from `useAreaChoice`,
 * which writes to the same form. Submitting checks the fields, brings the phone number into shape,
 * awaits `onAddAddress` and closes the form on success.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { TextInput } from "react-native-paper";

import { Button } from "../components/Button";
import { message } from "../i18n/texts";
import { addressFault } from "./addressFault";
import { AreaPickers } from "./AreaPickers";
import { ConfirmPortal } from "./ConfirmPortal";
import { useStillOpen } from "../press/useStillOpen";
import { DefaultMark } from "./DefaultMark";
import { formatMobile } from "./formatMobile";
import { getArea, useAddressesChanging, type ReceiverFields } from "./receivers";
import { useAreaChoice, type NewAddress } from "./useAreaChoice";

interface AddressAddPageProps {
  form: NewAddress;
  onChange: (next: (now: NewAddress) => NewAddress) => void;
  /** Resolves true once the address is saved. */
  onAddAddress: (fields: ReceiverFields) => Promise<boolean>;
  onClose: () => void;
}

/** The form for a new address. */
export function AddressAddPage(props: AddressAddPageProps) {
  const { form, onChange, onAddAddress, onClose } = props;
  // With `areas` and `isDefault` taken out, `texts` holds just the text fields, so its keys are
  // the names that `field` accepts and it can be spread into the request.
  const { areas: _, isDefault, ...texts } = form;
  const [fault, setFault] = useState<string>();
  const area = useAreaChoice(getArea, form, onChange);
  const isOpen = useStillOpen();
  const saving = useAddressesChanging();

  const field = (name: keyof typeof texts, label: string, maxLength: number) => ({
    mode: "outlined" as const,
    label,
    accessibilityLabel: label,
    maxLength,
    value: texts[name],
    // Builds on `now` rather than on `form`, so that area options arriving between two drawings
    // are not overwritten by an older copy.
    onChangeText: (text: string) => onChange((now) => ({ ...now, [name]: text })),
  });

  const buttonSubmit = async () => {
    const { areaId } = area;
    const found = addressFault({ ...texts, areaId });
    // `addressFault` already refuses a missing area; the second test narrows the type of `areaId`
    // for the call below.
    if (found || areaId === undefined) return setFault(found);
    // "+66 81 234 5678" goes out as "0812345678".
    const phone = formatMobile(texts.phone) ?? "";
    // After a failure on its way, the form is there for another try.
    const saved = await onAddAddress({ ...texts, phone, isDefault, areaId }).catch(() => false);
    // Whoever went back meanwhile may be filling in the next form.
    if (saved && isOpen()) onClose();
  };

  return (
    <View style={styles.form}>
      <TextInput {...field("consignee", message("qaQFTJ"), 100)} />
      <AreaPickers choice={area} />
      <TextInput {...field("address", message("1gV3ht"), 100)} />
      <TextInput {...field("zipCode", message("PQRVDT"), 6)} keyboardType="numeric" />
      <TextInput {...field("phone", message("XuWTAJ"), 16)} keyboardType="numeric" />
      <DefaultMark
        checked={isDefault}
        label={message("kpb710")}
        onPress={() => onChange((now) => ({ ...now, isDefault: !now.isDefault }))}
      />
      <Button mode="contained" loading={saving} onPress={() => void buttonSubmit()}>
        {message("wahmaP")}
      </Button>
      <Button mode="outlined" onPress={onClose}>
        {message("SmBcVU")}
      </Button>
      <ConfirmPortal
        visible={fault !== undefined}
        confirmModal={{
          title: message("5tNImB"),
          message: fault,
          confirmText: message("7HDCCc"),
          confirm: () => setFault(undefined),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
});
