import { Button, StandStill, strings } from "lib-native";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from "react-native";

import type { Slip } from "./useSlip";

interface SlipFormProps {
  slip: Slip;
  sending: boolean;
  confirmText?: string;
  style?: StyleProp<ViewStyle>;
  onConfirm: () => void;
  children: ReactNode;
}

/** The form around a slip: it stands still while it is sent, and its button waits for the picture. */
export function SlipForm(props: SlipFormProps) {
  const { slip, sending, confirmText, style, onConfirm, children } = props;
  return (
    <ScrollView>
      <StandStill while={sending} style={[styles.content, style]}>
        {children}
        <Button mode="contained" loading={sending} disabled={slip.uploading} onPress={onConfirm}>
          {confirmText ?? strings("public_action_confirm")}
        </Button>
      </StandStill>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
});
