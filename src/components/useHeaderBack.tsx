import { useNavigation } from "@react-navigation/native";
import { HeaderArrow } from "lib-native";
import { useEffect, useEffectEvent } from "react";

/** Gives the arrow in the header a rule of the screen's own. */
export function useHeaderBack(onBack: () => void): void {
  const navigation = useNavigation();
  const back = useEffectEvent(onBack);

  useEffect(() => {
    const arrow = ({ tintColor }: { tintColor?: string }) => (
      <HeaderArrow color={tintColor} onPress={() => back()} />
    );
    navigation.setOptions({ headerLeft: arrow, headerBackVisible: false });
  }, [navigation]);
}
