import Ionicons from "@expo/vector-icons/Ionicons";
import { cells, navigate, strings } from "lib-native";
import { IconButton } from "react-native-paper";

import { counselIdAtom } from "../../app/headerCells";

/** In the header of a product's questions. */
export const askButton = () => (
  <IconButton
    icon={({ size, color }) => <Ionicons name="create-outline" size={size} color={color} />}
    accessibilityLabel={strings("product_to_question")}
    onPress={() => navigate("ConsulAddPage", { itemId: cells.get(counselIdAtom) })}
  />
);
