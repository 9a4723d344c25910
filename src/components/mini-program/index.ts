/** The elements that the page-style screens are written with. */
export { Button } from "./Button";
export { Checkbox, Label } from "./Checkbox";
export { convertStyle, type PageStyle } from "./convertStyle";
export { Image } from "./Image";
export { Input, type InputEvent } from "./Input";
export { ScrollView } from "./ScrollView";
export { Selector as Picker } from "./Selector";
export { Swiper, SwiperItem } from "./Swiper";
export { Text } from "./Text";
export { View } from "./View";
