/*
 * Sizes pictures by the window as it measured when this module was loaded; turning the phone later
 * does not change the numbers.
 */
import { Dimensions } from "react-native";

const screen = Dimensions.get("window");

export const fullScreenWidthDp = screen.width;
export const fullScreenHeightDp = screen.height;

export interface Size {
  width: number;
  height: number;
}

export const getScale = (size: number, target = fullScreenWidthDp) => target / size;

/** A box so much of the window wide, in the picture's proportion. */
const fitTo =
  (usual: number) =>
  (width = fullScreenWidthDp, height = fullScreenHeightDp, fraction = usual): Size => {
    const fitted = fullScreenWidthDp * fraction;
    // In a window 400 wide, an 800 by 600 picture at 0.75 becomes 300 wide and 600 * 300 / 800 =
    // 225 high.
    return { width: fitted, height: (height * fitted) / width };
  };

export const fitImageWidth = fitTo(0.75);
export const fitImageWidthAndHeightMax = fitTo(0.85);
export const fitImageWidthAndHeightScreen = fitTo(1);
