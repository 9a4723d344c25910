/** The kit of the page-style screens. Their elements (`View`, `Text`, `Picker`, …): "./mini-program". */
export { ButtonItem } from "./ButtonItem";
export { CheckboxItem } from "./CheckboxItem";
export { _getClassName, classStyles, getCls, type ClassValue } from "./classStyles";
export { HomeClass, type HomeNavigationEntry } from "./HomeClass";
export { HomeTitle } from "./HomeTitle";
export { InputItem } from "./InputItem";
export { InputNumber } from "./InputNumber";
export { ItemList } from "./ItemList";
export { Loading } from "./Loading";
export { MainButton } from "./MainButton";
export { Navbar } from "./Navbar";
export { Nodata } from "./Nodata";
export { Popup } from "./Popup";
export { ProductCard } from "./ProductCard";
export * from "./scaling";
export type { ScreenNavigation } from "./screenNavigation";
export { useBarColors } from "./useBarColors";
export { useBottomInset } from "./useBottomInset";
