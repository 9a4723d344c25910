import { useNavigation } from "@react-navigation/native";
import { ownText } from "lib-native";
import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import { IconButton } from "react-native-paper";

/** Gives the arrow in the header a rule of the screen's own. */
export function useHeaderBack(onBack: () => void): void {
  const navigation = useNavigation();
  const back = useEffectEvent(onBack);

  useEffect(() => {
    const arrow = ({ tintColor }: { tintColor?: string }) => (
      <IconButton
        icon="arrow-left"
        iconColor={tintColor}
        accessibilityLabel={ownText("back")}
        style={styles.arrow}
        onPress={() => back()}
      />
    );
    navigation.setOptions({ headerLeft: arrow, headerBackVisible: false });
  }, [navigation]);
}

const styles = StyleSheet.create({ arrow: { marginLeft: 0 } });
