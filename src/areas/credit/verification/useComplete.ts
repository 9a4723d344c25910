import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { fbLogSubmitApplication } from "lib-native";

/**
 * The application is handed in: the closing page takes the place of the steps, so that nobody comes
 * back to them. Pages that lie over the steps stay, and a member who has left stays away.
 */
export function useComplete(): () => void {
  const navigation = useNavigation();
  const { key: source } = useRoute();

  return () => {
    fbLogSubmitApplication();
    const state = navigation.getState();
    if (!state?.routes.some(({ key }) => key === source)) return;
    navigation.dispatch({ ...StackActions.replace("AuthSuccess"), source, target: state.key });
  };
}
