import { ownText, playSound, stopSound, toggleSound, useSound } from "lib-native";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { IconButton } from "react-native-paper";

import { annualBillPlay } from "../../../../assets/campaigns/annualBillPlay";
import { useInk } from "./useInk";

/** The tune of the annual bill, from the opening on, with the button that stops it. */
export function AudioRender() {
  const playing = !!useSound(annualBillPlay)?.playing;

  useEffect(() => {
    void playSound(annualBillPlay, { loop: true });
    return () => stopSound();
  }, []);

  return (
    <IconButton
      icon={playing ? "volume-high" : "volume-off"}
      iconColor={useInk()}
      // Labels of the report pass under it.
      containerColor="rgba(255, 251, 245, 0.9)"
      size={30}
      accessibilityLabel={ownText(playing ? "soundOff" : "soundOn")}
      style={styles.button}
      onPress={() => void toggleSound(annualBillPlay, { loop: true })}
    />
  );
}

const styles = StyleSheet.create({
  button: { position: "absolute", top: 10, left: 10, margin: 0, zIndex: 5 },
});
