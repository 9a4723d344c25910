/*
 * Brings together the form, the publishing hook and the sheets. The form holds what is told about
 * the short, the sheets and the description write to it, and the hook reads it when the foot bar
 * submits. The hook's status flows down to the foot bar, which may answer with a status of its
 * own. A single state value names the open sheet, and the rows, the sheets and the choice of a
 * permission all work by changing it.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { FormScroll } from "../../components/FormScroll";
import { UnknownMember } from "../../guards/UnknownMember";
import { useLeaveWithMaker } from "../../user/useLeaveWithMember";
import { cameraStatusInit, useRecordResult } from "../capture";
import { TopBar } from "../record/TopBar";
import { NotAccessBottomSheet, PartAccessBottomSheet } from "./accessSheets";
import { DescriptionEdit } from "./DescriptionEdit";
import { ImagePreview } from "./ImagePreview";
import { LabelGroup } from "./LabelGroup";
import { PublishFootBar } from "./PublishFootBar";
import { permissions, usePublishForm, type PermissionItem } from "./publishForm";
import { ShortConfig, ShortPermission } from "./rows";
import { ShortConfigBottomSheet } from "./ShortConfigBottomSheet";
import { ShortPermissionBottomSheet } from "./ShortPermissionBottomSheet";
import { usePublishing } from "./usePublishing";
import { VideoPreview } from "./VideoPreview";

/**
 * One name instead of four booleans means that two sheets cannot be open together.
 */
type Sheet = "permission" | "config" | "part" | "not";

/** The last step of making a short: what it is called, who may see it, and out it goes. */
export function ShortPublishPageScreen() {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const form = usePublishForm();
  const { status, setStatus, publish } = usePublishing(form);
  const recordResult = useRecordResult();
  // Undefined stands for no open sheet.
  const [sheet, setSheet] = useState<Sheet>();
  const { shortsType, visiblePermission } = form.values;
  // The form stores just the key, so the icon and title are looked up here: "PRIVATE" finds the
  // second entry. A key without an entry falls back to the first, which exists because the list is
  // a constant with entries in it.
  const current = permissions.find(({ key }) => key === visiblePermission) ?? permissions[0]!;

  // Nobody publishes what another member has filmed.
  const isUnknown = useLeaveWithMaker(cameraStatusInit);

  // Called during render, this gives back the handler for the press. The keyboard is put away
  // first, as the description may still have the focus and the keyboard would take the room of the
  // sheet.
  const open = (next: Sheet) => () => {
    Keyboard.dismiss();
    setSheet(next);
  };
  const close = () => setSheet(undefined);
  // Setting "part" or "not" replaces "permission" in the same state, so the first sheet closes as
  // the next one opens. A stored choice and a dismissal without an entry both just close.
  const choose = (entry?: PermissionItem) => {
    if (entry?.key === "PARTSHOW") setSheet("part");
    else if (entry?.key === "NOTSHOW") setSheet("not");
    else close();
  };
  // The three sheets share these props and differ in the name that makes them visible.
  const settings = (name: Sheet) => ({
    form,
    configSheetVisible: sheet === name,
    configSheetCallback: close,
  });

  // Takes the place of the whole page, foot bar and sheets included, so nothing can be submitted
  // from it.
  if (isUnknown) return <UnknownMember />;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <FormScroll contentContainerStyle={[styles.column, { paddingTop: Math.max(top, 50) }]}>
        {shortsType === "IMAGE" ? (
          <ImagePreview recordResult={recordResult} />
        ) : (
          <VideoPreview recordResult={recordResult} />
        )}
        <DescriptionEdit form={form} />
        <LabelGroup />
        <View>
          <ShortPermission
            currentPermissionItem={current}
            permissionButtonPress={open("permission")}
          />
          <ShortConfig configButtonPress={open("config")} />
        </View>
      </FormScroll>
      <PublishFootBar
        publishStatus={status}
        publishStatusCallback={setStatus}
        onSubmit={() => void publish()}
      />
      <TopBar opposite />
      <ShortPermissionBottomSheet
        form={form}
        permissionSheetVisible={sheet === "permission"}
        currentPermissionItem={current}
        permissions={permissions}
        callback={choose}
      />
      <ShortConfigBottomSheet {...settings("config")} />
      <PartAccessBottomSheet {...settings("part")} />
      <NotAccessBottomSheet {...settings("not")} />
    </View>
  );
}

export default ShortPublishPageScreen;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { gap: 16, paddingBottom: 24 },
});
