import { Dimensions } from "react-native";

/** The width of the design that the page-style screens take their lengths from. */
const designWidth = 375;

// Read once: turning the phone changes no length that is already worked out.
export const { width: deviceWidthDp, height: deviceHeightDp } = Dimensions.get("window");

export const scalePx2dp = (length: number) => (length * deviceWidthDp) / designWidth;

export const getWidthDp = () => deviceWidthDp;

/**
 * A scaled length; with a picture's height and width, the height that keeps its proportions at the
 * full width of the window.
 */
export const getHeightDp = (length: number, base = designWidth) => (deviceWidthDp * length) / base;

/** The size of a picture that takes up a part of the window's width. */
export { fitImageWidth, fitImageWidthAndHeightMax as fitImageWidthMax } from "lib-native";
