/*
 * Stacks the camera and its controls on one black screen, later children lying over earlier ones.
 * The screen itself reads two settings from the capture module: whether the grid is drawn and
 * whether the settings sheet is open.
 */
import { useFocusEffect } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";

import { cameraStatusInit, useTakingConfig } from "../capture";
import { ButtonBar } from "./ButtonBar";
import { CameraComponent } from "./CameraComponent";
import { GridLines } from "./GridLines";
import { ShortTakingConfigBottomSheet } from "./ShortTakingConfigBottomSheet";
import { SideBar } from "./SideBar";
import { TopBar } from "./TopBar";

/**
 * Stands outside the component to stay the same function: useFocusEffect runs again when its
 * callback changes, which would reset the capture state on every render.
 */
const begin = () => cameraStatusInit();

/** Films a short, or takes one from the album, and goes on to publish it. */
export function ShortPublishScreen() {
  const { gridLine, visible } = useTakingConfig();
  useFocusEffect(begin);

  return (
    <View style={styles.screen}>
      <CameraComponent />
      {gridLine && <GridLines />}
      <ButtonBar />
      <TopBar />
      <SideBar />
      <ShortTakingConfigBottomSheet configSheetVisible={visible} />
    </View>
  );
}

export default ShortPublishScreen;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: "black" } });
