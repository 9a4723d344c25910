import Ionicons from "@expo/vector-icons/Ionicons";
import { useAtomValue } from "jotai";
import { navigate, strings } from "lib-native";
import { IconButton } from "react-native-paper";

import { counselIdAtom } from "../../../store/headerCells";

/** In the header of a product's questions. */
export const askButton = () => <AskButton />;

function AskButton() {
  const itemId = useAtomValue(counselIdAtom);

  // The header is there before its page, which tells what the question is about.
  if (itemId === "") return null;
  return (
    <IconButton
      icon={({ size, color }) => <Ionicons name="create-outline" size={size} color={color} />}
      accessibilityLabel={strings("product_to_question")}
      onPress={() => navigate("ConsulAddPage", { itemId })}
    />
  );
}
