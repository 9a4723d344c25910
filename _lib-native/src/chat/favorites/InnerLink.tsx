import { Text, useTheme } from "react-native-paper";

import { openLink } from "../../platform/openLink";
import { favouriteParts } from "../kinds/linkedText";

/** A text that can be selected, with its links. */
export function InnerLink({ content }: { content?: string | null }) {
  const { colors } = useTheme();
  return (
    <Text selectable allowFontScaling={false} style={{ fontSize: 18, lineHeight: 27 }}>
      {favouriteParts(content ?? "").map(({ kind, text, target }, place) =>
        kind === "plain" ? (
          text
        ) : (
          <Text
            key={place}
            accessibilityRole="link"
            allowFontScaling={false}
            style={[
              { color: colors.primary },
              kind === "web" ? { textDecorationLine: "underline" } : { fontWeight: "bold" },
            ]}
            // The app's own links come back into it through the system.
            onPress={() => void openLink(target)}
          >
            {text}
          </Text>
        ),
      )}
    </Text>
  );
}
