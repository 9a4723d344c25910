/** What the kit needs of a screen's navigation. */
export interface ScreenNavigation {
  navigate(name: string, params?: object, options?: { pop?: boolean }): void;
}
