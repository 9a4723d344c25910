import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/** Whether a drag ended where the list does. */
export const atEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): boolean => {
  const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
  return contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
};
