import { message, ToHelp } from "lib-native";

/** In the theater's header: the rules of watching. */
export const rulesLink = () => <ToHelp id="1202" title={message("HcjrNp")} />;
