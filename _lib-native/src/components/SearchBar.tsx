import { Searchbar, type SearchbarProps } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";

/**
 * The kit's search field. While it is empty, the kit only makes its cross transparent: in browsers that
 * would take the taps on the field, and readers would hear of it.
 */
export const SearchBar = (props: SearchbarProps) => (
  <Searchbar
    clearAccessibilityLabel={ownText("clear")}
    right={props.value ? undefined : noCross}
    {...props}
  />
);

const noCross = () => null;
