import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Asset } from "expo-asset";

/**
 * Told of a font only when the first icon stands, the browser would work out the whole page's styles
 * anew, and every icon would be drawn a second time once its font is seen to be there.
 */
const style = document.createElement("style");
// Where the icons look for fonts that the page has already.
style.id = "expo-generated-fonts";
style.textContent = Object.entries({ ...Ionicons.font, ...MaterialCommunityIcons.font })
  .map(([name, file]) => {
    const { uri } = Asset.fromModule(file as number);
    return `@font-face{font-family:"${name}";src:url("${uri}");font-display:block}`;
  })
  .join("");
document.head.append(style);
