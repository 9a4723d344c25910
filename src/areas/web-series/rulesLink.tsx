import { message, ToHelp } from "lib-native";
import { StyleSheet, View } from "react-native";

/** In the theater's header: the rules of watching. */
export const rulesLink = () => (
  <View style={styles.link}>
    <ToHelp id="1202" title={message("HcjrNp")} />
  </View>
);

const styles = StyleSheet.create({ link: { marginRight: 16 } });
