/*
 * Writes the description of a film: for a series one cut-off text that begins with the episode,
 * for anything else a text that can be unfolded and folded again.
 */
import { useState } from "react";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { isSeries, type WebShorts } from "../webShorts";
import { overlayStyles } from "./overlay";

/**
 * The bar belongs to the description and goes with it: "About" adds "|About" after the episode,
 * and a missing or empty description adds nothing.
 */
export const episodeLine = ({ lastWebisode, description }: WebShorts) =>
  `${message("g1iblW", { 0: lastWebisode })}${description ? `|${description}` : ""}`;

export const RecommendRenderDescription = ({ webSeries }: { webSeries: WebShorts }) =>
  isSeries(webSeries) ? (
    <Text numberOfLines={2} style={overlayStyles.description}>
      {episodeLine(webSeries)}
    </Text>
  ) : (
    <ShortDescription text={webSeries.description} />
  );

/** Two lines, until somebody wants to read more. */
export function ShortDescription({ text }: { text?: string }) {
  // Starts folded at each mounting. Without a text neither the lines nor the button are drawn.
  const [expanded, setExpanded] = useState(false);
  if (!text) return null;
  return (
    <>
      <Text numberOfLines={expanded ? undefined : 2} style={overlayStyles.description}>
        {text}
      </Text>
      <Text
        accessibilityRole="button"
        style={overlayStyles.link}
        onPress={() => setExpanded(!expanded)}
      >
        {message(expanded ? "JmYdAN" : "ZGJI/7")}
      </Text>
    </>
  );
}
