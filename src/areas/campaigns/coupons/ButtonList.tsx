import { message, navigate, ScreenDialog } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

import type { CouponType } from "../freeCoupons";

interface ButtonListProps {
  /** Why nothing can be bought just now. */
  errorMessage?: string;
}

/** The ways to get coupons. */
export function ButtonList({ errorMessage }: ButtonListProps) {
  const [couponType, setCouponType] = useState<CouponType>("IMMEDIATELY");
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);

  const buy = (type: CouponType) => {
    setCouponType(type);
    if (errorMessage) setVisible(true);
    else navigate("BuyCouponPage", { couponType: type });
  };

  return (
    <View style={styles.buttons}>
      <Button mode="contained" contentStyle={styles.button} onPress={() => buy("IMMEDIATELY")}>
        {message("OLQhR0")}
      </Button>
      <Button mode="contained" contentStyle={styles.button} onPress={() => buy("PRE_SALE")}>
        {message("qOQcXW")}
      </Button>
      <Button
        mode="contained"
        contentStyle={styles.button}
        onPress={() => navigate("BonusRedemption")}
      >
        {message("21lX0v")}
      </Button>
      <ScreenDialog visible={visible} onDismiss={close}>
        <Dialog.Title>{message("5tNImB")}</Dialog.Title>
        <Dialog.Content>
          <Text variant="bodyMedium">{errorMessage}</Text>
        </Dialog.Content>
        <Dialog.Actions>
          <Button contentStyle={styles.action} onPress={close}>
            {message("jxD+iQ")}
          </Button>
          <Button
            contentStyle={styles.action}
            onPress={() => {
              close();
              navigate("BuyCouponPage", { couponType });
            }}
          >
            {message("7HDCCc")}
          </Button>
        </Dialog.Actions>
      </ScreenDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, marginBottom: 4 },
  button: { height: 48 },
  action: { height: 44 },
});
