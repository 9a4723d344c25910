import { loadable } from "lib-native";

/**
 * Products in two columns, thousands of them: it recycles its rows and scrolls by itself. Give it the
 * room that it fills, and what scrolls along as its header and footer; never a scroll view around it.
 * The recycling loads with the first screen that has such a list.
 */
export const ItemList = loadable(() =>
  import("./ProductGrid").then((module) => ({ default: module.ProductGrid })),
);
