import { useNavigation } from "@react-navigation/native";
import { useEffectEvent, useLayoutEffect } from "react";

import { Button } from "../components/Button";

/** Gives the screen its title and a button with a text at the other end of the header. */
export function useHeaderButton(title: string, label: string, onPress: () => void): void {
  const navigation = useNavigation();
  const press = useEffectEvent(onPress);

  useLayoutEffect(() => {
    const headerRight = () => (
      <Button compact onPress={() => press()}>
        {label}
      </Button>
    );
    navigation.setOptions({ title, headerRight });
  }, [navigation, title, label]);
}
