import { StyleSheet } from "react-native";

import { Button } from "../../components/Button";

interface BottomButtonProps {
  text: string;
  icon?: string;
  disabled?: boolean;
  onPress: () => void;
}

/** What is done with the people of the list above. */
export const BottomButton = ({ text, ...props }: BottomButtonProps) => (
  <Button mode="contained" style={styles.place} {...props}>
    {text}
  </Button>
);

const styles = StyleSheet.create({
  place: { marginHorizontal: 16, marginVertical: 8 },
});
