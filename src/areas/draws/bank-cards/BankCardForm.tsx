import { Button, FormScroll, message, navigate, StandStill, strings } from "lib-native";
import { useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { Field } from "../../account/login/Field";
import { chosenTitle, numberRule, type BankForm } from "./bankForm";
import { BankPicker } from "./BankPicker";
import { OTHER_BANK } from "./banks";

/** The help centre's article on branch codes. */
const branchCodeHelp = 602;

interface BankCardFormProps {
  /** Whose account it must be; the server knows. */
  person?: string;
  form: BankForm;
  onChange: (change: Partial<BankForm>) => void;
  /** Marks what must be filled in, and says what to do where no bank is chosen. */
  isNew?: boolean;
  saving: boolean;
  onSubmit: () => void;
  children?: ReactNode;
}

/** Asks for everything that a payout to a bank account needs. */
export function BankCardForm(props: BankCardFormProps) {
  const { person, form, onChange, isNew = false, saving, onSubmit, children } = props;
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const [picking, setPicking] = useState(false);
  const hint = numberRule(form).message;
  const title = chosenTitle(form) || (isNew ? message("4h2hdb") : "");

  const label = (text: string, required = isNew) => (
    <Text variant="labelLarge" style={[styles.label, { color: colors.onSurfaceVariant }]}>
      {required && <Text style={{ color: colors.error }}>* </Text>}
      {text}
    </Text>
  );

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <FormScroll>
        <StandStill while={saving} style={[styles.content, { paddingBottom: bottom + 24 }]}>
          <View style={[styles.notice, { backgroundColor: colors.secondaryContainer }]}>
            <Text variant="bodySmall" style={{ color: colors.onSecondaryContainer }}>
              {message("eylqnz")}
            </Text>
            <Text
              variant="bodySmall"
              style={[styles.strong, { color: colors.onSecondaryContainer }]}
            >
              {message("eFKm5e")}
            </Text>
          </View>

          <View style={styles.field}>
            {label(strings("withdraw_addbank_person"), false)}
            <Text variant="titleMedium">{person}</Text>
          </View>

          <View style={styles.field}>
            {label(strings("withdraw_addbank_name"))}
            <TouchableRipple
              borderless
              accessibilityRole="button"
              accessibilityLabel={`${strings("withdraw_addbank_name")}: ${title}`}
              style={[styles.bank, { borderColor: colors.outlineVariant }]}
              onPress={() => setPicking(true)}
            >
              <>
                <Text
                  variant="bodyLarge"
                  style={[styles.bankName, !form.bankName && { color: colors.onSurfaceVariant }]}
                >
                  {title}
                </Text>
                <Icon source="chevron-right" size={22} color={colors.onSurfaceVariant} />
              </>
            </TouchableRipple>
            {form.other && (
              <Field
                icon="bank-outline"
                accessibilityLabel={strings("withdraw_addbank_name")}
                placeholder={strings("withdraw_addbank_name")}
                maxLength={60}
                value={form.otherBank}
                // The name counts, also where the card of another bank is still on its way.
                onInput={(otherBank) =>
                  onChange({ otherBank, other: true, bankName: OTHER_BANK.name })
                }
              />
            )}
          </View>

          <View style={styles.field}>
            <View style={styles.head}>
              {label(strings("withdraw_bank_BranchNumber"))}
              <Button compact onPress={() => navigate("Help", { id: branchCodeHelp })}>
                {strings("withdraw_bank_BranchNumberMore")}
              </Button>
            </View>
            <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
              ({strings("withdraw_bank_BranchNumberInfo")})
            </Text>
            <Field
              icon="source-branch"
              type="number"
              accessibilityLabel={strings("withdraw_bank_BranchNumber")}
              placeholder="0000"
              maxLength={4}
              value={form.code}
              onInput={(code) => onChange({ code })}
            />
          </View>

          <View style={styles.field}>
            {label(strings("withdraw_addbank_no"))}
            {!!hint && (
              <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
                {hint}
              </Text>
            )}
            <Field
              icon="credit-card-outline"
              type="number"
              accessibilityLabel={strings("withdraw_addbank_no")}
              maxLength={30}
              value={form.bankNo}
              onInput={(bankNo) => onChange({ bankNo })}
            />
          </View>

          <Button mode="contained" loading={saving} style={styles.submit} onPress={onSubmit}>
            {strings("public_action_confirm")}
          </Button>
        </StandStill>
      </FormScroll>
      <BankPicker
        visible={picking}
        onClose={() => setPicking(false)}
        onPick={({ name }) => {
          onChange({ bankName: name, other: name === OTHER_BANK.name });
          setPicking(false);
        }}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 16, gap: 20 },
  notice: { gap: 8, padding: 12, borderRadius: 12 },
  strong: { fontWeight: "700" },
  field: { gap: 8 },
  label: { flexShrink: 1 },
  head: { flexDirection: "row", alignItems: "center", gap: 4, marginVertical: -8 },
  bank: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 48,
    paddingLeft: 12,
    paddingRight: 8,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 12,
  },
  bankName: { flex: 1 },
  submit: { marginTop: 8 },
});
