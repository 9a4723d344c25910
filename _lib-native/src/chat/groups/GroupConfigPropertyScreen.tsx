/*
 * Shows two rules of a group as switches and sends a change of either one. The displayed values
 * come from the stored group row, so a switch moves for good once the changed settings have
 * arrived there. The hook for changes remembers what was sent last, because each message carries
 * the complete settings and a quick second change must build on the first.
 */
import { useRoute } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Switch, Text } from "react-native-paper";

import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { sendPacket } from "../../messenger/connection/publish";
import { publishGroupConfig } from "../../messenger/groups/groupCommands";
import { readGroupSettings, type GroupSettings } from "../../messenger/groups/groupSettings";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { tellWhenOffline } from "../tellWhenOffline";

export function GroupConfigPropertyScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <GroupConfigProperty />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default GroupConfigPropertyScreen;

/** The order is that in which every phone writes them. */
const settingsText = ({ needApprove, modifySubject, maxMember }: GroupSettings) =>
  JSON.stringify({ needApprove, modifySubject, maxMember });

/** Two rules of the group. The switches show what the server has confirmed. */
export function GroupConfigProperty() {
  const { id = "" } = (useRoute().params ?? {}) as { id?: string };
  const group = useRosterItemByRosterId(id, "G", !!id).data;
  const config = group?.groupConfig;
  const settings = readGroupSettings(config);
  const publishChange = useSettingsChange(id, config);

  // Each change sends all settings, so none may go out before they are known.
  const isUnknown = !group?.status;

  return (
    <View>
      <Row
        text={message("rgB2fi")}
        value={settings.needApprove}
        disabled={isUnknown}
        onChange={(needApprove) => void publishChange({ needApprove })}
      />
      <Row
        text={message("n0Mlbo")}
        value={settings.modifySubject}
        disabled={isUnknown}
        onChange={(modifySubject) => void publishChange({ modifySubject })}
      />
    </View>
  );
}

/** So long an answer may take before a change counts as refused. */
const LONGEST_WAIT = 5000;

/** All settings go out together: a change takes along the one before it, which may have no answer yet. */
function useSettingsChange(groupId: string, config: string | undefined) {
  // The last settings sent and the time until which they count as the base for a further change.
  const unanswered = useRef<{ settings: GroupSettings; until: number }>(undefined);

  useEffect(() => {
    const sent = unanswered.current?.settings;
    // Compared as text, which works because both sides are written in the same order. If the
    // answer to the first of two changes arrives, it differs from the second, which therefore
    // stays remembered.
    if (sent && settingsText(sent) === settingsText(readGroupSettings(config))) {
      unanswered.current = undefined;
    }
  }, [config]);

  return async (change: Partial<GroupSettings>) => {
    const before = unanswered.current;
    const isWaiting = before && Date.now() < before.until;
    // With approval on and the subject open, switching approval off sends false and false.
    // Restricting the subject right after starts from that and sends false and true; started from
    // the stored settings, it would turn approval on again. `maxMember` goes along unchanged.
    const settings = { ...(isWaiting ? before.settings : readGroupSettings(config)), ...change };
    // Noted before anything is awaited, so that a second switch in the same moment already finds
    // it.
    unanswered.current = { settings, until: Date.now() + LONGEST_WAIT };
    const sending = publishGroupConfig(sendPacket, groupId, settingsText(settings));
    // What did not get out must not serve as a base, so the change before it takes its place
    // again.
    if (!(await tellWhenOffline(sending))) unanswered.current = before;
  };
}

interface RowProps {
  text: string;
  value: boolean;
  disabled: boolean;
  onChange: (value: boolean) => void;
}

function Row({ text, value, disabled, onChange }: RowProps) {
  return (
    <>
      <View style={styles.row}>
        <Text variant="bodyLarge" style={styles.text}>
          {text}
        </Text>
        <Switch
          value={value}
          disabled={disabled}
          accessibilityLabel={text}
          onValueChange={onChange}
        />
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 60, padding: 16 },
  text: { width: "85%", paddingRight: 8 },
});
