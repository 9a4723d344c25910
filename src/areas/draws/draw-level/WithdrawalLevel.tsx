import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { useWthdrawalLevelPrivilege } from "../../credit/drawQueries";
import { LevelBanner } from "./LevelBanner";

const height = 60;

/** The member's draw level; an empty box before it is known. */
export function WithdrawalLevel() {
  const { colors } = useTheme<MD3Theme>();
  const level = useWthdrawalLevelPrivilege().data?.payload?.currentLevel;

  return (
    <View style={[styles.box, { backgroundColor: colors.surface }]}>
      <LevelBanner level={level} height={height} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { height } });
