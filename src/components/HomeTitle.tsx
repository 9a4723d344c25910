/*
 * Draws a section's heading: the title on the left, the caller's content in the middle and, if
 * there is a link, the word for more with an arrow on the right.
 */
import type { ReactNode } from "react";

import { componentsPictures } from "../../assets/components";
import { classStyles } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface HomeTitleProps {
  title?: string;
  /** When not empty, a mark tells that there is more. */
  link?: string;
  children?: ReactNode;
}

/**
 * The link is only compared with the empty text; nothing here opens it, and the mark takes no
 * press of its own.
 */
export function HomeTitle({ title = "", link = "", children }: HomeTitleProps) {
  const _getStyle = useTitleStyles();

  return (
    <View style={_getStyle("comp-home-title")}>
      <Text style={_getStyle("comp-home-title__txt")}>{title}</Text>
      <View style={_getStyle("comp-home-title__content")}>{children}</View>
      {link !== "" && (
        <>
          <Text style={_getStyle("comp-home-title__link-txt")}>更多</Text>
          <Image
            src={componentsPictures.arrowRight}
            style={_getStyle("comp-home-title__link-img")}
          />
        </>
      )}
    </View>
  );
}

/**
 * The middle part takes all the width left over, even without children, and so keeps the mark at
 * the right edge.
 */
const useTitleStyles = classStyles(() => ({
  "comp-home-title": {
    flexDirection: "row",
    alignItems: "center",
    height: scalePx2dp(48),
    paddingHorizontal: scalePx2dp(12),
  },
  "comp-home-title__txt": { fontSize: scalePx2dp(18), fontWeight: "bold", color: "#b78016" },
  "comp-home-title__content": { flex: 1 },
  "comp-home-title__link-txt": { fontSize: scalePx2dp(13), color: "#8A8A8A" },
  "comp-home-title__link-img": { width: scalePx2dp(14), height: scalePx2dp(14) },
}));
