import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { addToast, navigate, strings } from "lib-native";

/** The way out of a page whose product the server does not have. */
export function useLeaveProduct(): () => void {
  const navigation = useNavigation();
  const { key: source } = useRoute();

  return () => {
    addToast(strings("system_exception"));
    const { key, index } = navigation.getState()!;
    // This page alone goes: the login page may have opened over it.
    if (index > 0) navigation.dispatch({ ...StackActions.pop(), source, target: key });
    else navigate("Root");
  };
}
