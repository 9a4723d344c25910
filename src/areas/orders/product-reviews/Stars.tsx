import { staysPressed, strings } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, useTheme, type MD3Theme } from "react-native-paper";

interface StarsProps {
  /** None are lit without it. */
  score?: number;
  onChange: (score: number) => void;
}

export function Stars({ score = 0, onChange }: StarsProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.row}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Pressable
          key={star}
          accessibilityRole="button"
          accessibilityLabel={`${strings("product_reviewsP")} ${star}`}
          {...staysPressed(star <= score)}
          style={styles.star}
          onPress={() => onChange(star)}
        >
          <Icon
            size={30}
            source={star <= score ? "star" : "star-outline"}
            color={star <= score ? "#E0A21B" : colors.outline}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  star: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
