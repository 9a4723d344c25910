import {
  ActionSheetPicker,
  addToast,
  Button,
  message,
  openPicker,
  ScreenDialog,
  KeptOnPage,
  useMemberState,
  StandStill,
  useOnePress,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import {
  Dialog,
  Icon,
  Text,
  TextInput,
  TouchableRipple,
  useTheme,
  type MD3Theme,
} from "react-native-paper";

import {
  addMissingEmergencyContact,
  useMissingEmergencyContact,
  type EmergencyContact,
} from "../../account/emergencyContact";

const relations = [
  { value: "PARENT", name: () => message("RVdNxP") },
  { value: "SPOUSE", name: () => message("ZjWNPH") },
  { value: "CHILDREN", name: () => message("KOOxtO") },
  { value: "FRIEND", name: () => message("hT96ub") },
] as const;

interface ContactForm {
  relation?: { value: EmergencyContact["relationType"]; name: string };
  name: string;
  phone: string;
}

const empty: ContactForm = { name: "", phone: "" };
const contact = new KeptOnPage(empty);
const formIsOpen = new KeptOnPage<boolean>(false);

function faultOf({ relation, name, phone }: ContactForm): string | undefined {
  if (!relation) return message("ASEBGZ");
  if (!name) return message("yLbApe");
  if (!phone) return message("3tO7aG");
  return phone.length < 9 ? message("fK+CmV") : undefined;
}

/** Asks for somebody to call, where the server has nobody yet. */
export function EmergencyContactBlock() {
  const { colors } = useTheme<MD3Theme>();
  const required = useMissingEmergencyContact().data?.payload?.emergencyContactsRequired === true;
  const [open, setOpen] = useMemberState(formIsOpen);
  const [form, setForm] = useMemberState(contact);
  const change = (part: Partial<ContactForm>) => setForm((now) => ({ ...now, ...part }));
  const forget = () => {
    setOpen(false);
    setForm(empty);
  };

  const [send, sending] = useOnePress(async (added: EmergencyContact) => {
    const { code, message: refusal } = await addMissingEmergencyContact(added);
    if (code !== 0) {
      if (refusal) addToast(refusal);
      return;
    }
    forget();
    addToast(message("3BiRXc"));
  });

  const confirm = () => {
    const { relation, name, phone } = form;
    const fault = faultOf(form);
    if (fault || !relation) addToast(fault ?? "");
    else void send({ phone, name, relationType: relation.value });
  };

  const label = (text: string) => (
    <Text variant="labelLarge">
      {text}:<Text style={{ color: colors.error }}>*</Text>
    </Text>
  );

  return (
    <>
      {required && (
        <View style={styles.block}>
          <Text variant="titleMedium" style={[styles.text, { color: colors.error }]}>
            {message("hqQDah")}
          </Text>
          <Button mode="contained" onPress={() => setOpen(true)}>
            {message("ioRQfK")}
          </Button>
        </View>
      )}
      <ScreenDialog visible={open} dismissable={false}>
        <Dialog.Title>{message("L6Pucc")}</Dialog.Title>
        <Dialog.Content>
          <StandStill while={sending} style={styles.form}>
            {label(message("qqctTl"))}
            <TouchableRipple
              borderless
              accessibilityRole="button"
              accessibilityLabel={`${message("qqctTl")}: ${form.relation?.name ?? message("sXuBZw")}`}
              style={[styles.relation, { borderColor: colors.outline }]}
              onPress={() => openPicker("relationType")}
            >
              <>
                <Text style={[styles.grow, !form.relation && { color: colors.onSurfaceVariant }]}>
                  {form.relation?.name ?? message("sXuBZw")}
                </Text>
                <Icon source="chevron-right" size={22} color={colors.onSurfaceVariant} />
              </>
            </TouchableRipple>
            {label(message("3defIA"))}
            <TextInput
              mode="outlined"
              dense
              style={styles.input}
              maxLength={50}
              accessibilityLabel={message("3defIA")}
              placeholder={message("4GMYNT")}
              value={form.name}
              onChangeText={(name) => change({ name })}
            />
            {label(message("XYhKCz"))}
            <TextInput
              mode="outlined"
              dense
              style={styles.input}
              maxLength={10}
              keyboardType="numeric"
              accessibilityLabel={message("XYhKCz")}
              placeholder={message("GCbxq6")}
              value={form.phone}
              onChangeText={(phone) => change({ phone })}
            />
          </StandStill>
        </Dialog.Content>
        <Dialog.Actions>
          <Button onPress={() => setOpen(false)}>{message("jxD+iQ")}</Button>
          <Button loading={sending} onPress={confirm}>
            {message("7HDCCc")}
          </Button>
        </Dialog.Actions>
      </ScreenDialog>
      {/* After the dialog, so that it lies above it. */}
      {open && (
        <ActionSheetPicker
          id="relationType"
          label={message("2KKZzL")}
          data={relations.map(({ value, name }) => ({ value, name: name() }))}
          onPick={(relation) => change({ relation })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: "stretch", gap: 8 },
  text: { textAlign: "center" },
  form: { gap: 8 },
  relation: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingLeft: 14,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
  input: { fontSize: 13 },
  grow: { flex: 1 },
});
