/*
 * Draws a box that is pressable only when it is given a tap handler, and wraps loose strings and
 * numbers among its children in the themed text.
 */
import { Children, type ReactNode } from "react";
import { View as HostView, Pressable, type ViewProps as HostViewProps } from "react-native";

import { Text } from "./Text";

interface ViewProps extends HostViewProps {
  onClick?: () => void;
}

export function View({ onClick, children, style, ...props }: ViewProps) {
  const content = withTexts(children);
  if (!onClick) {
    return (
      <HostView {...props} style={style}>
        {content}
      </HostView>
    );
  }
  return (
    <Pressable
      {...props}
      onPress={onClick}
      style={({ pressed }) => [style, pressed && { opacity: 0.7 }]}
    >
      {content}
    </Pressable>
  );
}

/** The host draws texts only inside a text; neighbours such as `{price}฿` stay one line. */
function withTexts(children: ReactNode): ReactNode[] {
  const drawn: ReactNode[] = [];
  let run = "";
  const endRun = () => {
    // `{1290}฿` arrives as 1290 and "฿" and leaves as one text "1290฿". An empty run adds nothing.
    if (run) drawn.push(<Text key={`text-${drawn.length}`}>{run}</Text>);
    run = "";
  };
  for (const child of Children.toArray(children)) {
    if (typeof child === "string" || typeof child === "number") {
      run += child;
    } else {
      endRun();
      drawn.push(child);
    }
  }
  // Text at the end has no element after it to close its run.
  endRun();
  return drawn;
}
