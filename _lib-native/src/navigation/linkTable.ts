/** A path, or the inner names of a route that holds others. */
export interface LinkTable {
  initialRouteName: string;
  screens: LinkScreens;
}

export interface LinkScreens {
  [route: string]: string | { screens: LinkScreens };
}
