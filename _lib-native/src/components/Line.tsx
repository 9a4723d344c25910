import { View } from "react-native";

interface LineProps {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  borderColor?: string;
}

/** The thin rule between rows. */
export function Line({ left, right, top, bottom, borderColor = "#d2cfcf" }: LineProps) {
  return (
    <View
      style={{
        height: 0,
        // The margins stand inside the parent's width.
        alignSelf: "stretch",
        borderWidth: 0.3,
        borderColor,
        marginLeft: left,
        marginRight: right,
        marginTop: top,
        marginBottom: bottom,
      }}
    />
  );
}

export default Line;
