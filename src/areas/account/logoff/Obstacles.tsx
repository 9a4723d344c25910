/*
 * Draws the first step from what the server says about the account: a plea to stay if it may go,
 * the warnings with links to where they can be settled, and the buttons back and onward. It keeps
 * no state; everything follows from info and isCredit.
 */
import { message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { gotoLink, warningsOf, type LogoffInfo } from "./logoffInfo";
import { StepButtons } from "./StepButtons";

interface ObstaclesProps {
  info: LogoffInfo;
  /**
   * Chooses the words of the plea and, through warningsOf, which warnings show. Those keep their
   * numbers from the server's list, so a single box may well bear the number 3.
   */
  isCredit: boolean;
  onBack: () => void;
  /**
   * Can be reached only when canLogoff is true, as the button is disabled otherwise.
   */
  onNext: () => void;
}

/** Whether the account may go, and what stands in the way or is lost with it. */
export function Obstacles({ info, isCredit, onBack, onNext }: ObstaclesProps) {
  const { colors, dark } = useTheme<MD3Theme>();
  // Before the first answer canLogoff is missing and counts as false. warnMessages may be null,
  // which the check on its length lets pass.
  const { canLogoff = false, warnMessages } = info;
  const link = { color: dark ? "#9CC2FF" : "#1A56C4" };

  return (
    <>
      {canLogoff && (
        <Text variant="bodyLarge" style={styles.plea}>
          {message(isCredit ? "6KPr6V" : "ED83Ms")}
        </Text>
      )}
      {!!warnMessages?.length && (
        <Text variant="titleMedium">{message(canLogoff ? "oQgKcJ" : "CaG0On")}:</Text>
      )}
      {warningsOf(info, isCredit).map(({ number, code, text, hasLink }) => (
        <View key={number} style={[styles.warning, { backgroundColor: colors.elevation.level2 }]}>
          <Text style={styles.text}>
            {number}.{text}
            {hasLink && (
              <Text
                accessibilityRole="link"
                style={[styles.link, link]}
                onPress={() => gotoLink(code)}
              >
                {" ตรวจสอบทันที "}
              </Text>
            )}
          </Text>
        </View>
      ))}
      <StepButtons
        left={message("v8pSIf")}
        right={message("PGp/J1")}
        disabled={!canLogoff}
        onLeft={onBack}
        onRight={onNext}
      />
    </>
  );
}

const styles = StyleSheet.create({
  plea: { textAlign: "center" },
  warning: { padding: 12, borderRadius: 12 },
  text: { lineHeight: 28 },
  link: { textDecorationLine: "underline" },
});
