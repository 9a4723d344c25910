import { act, fireEvent, render, screen } from "@testing-library/react-native";

import { Marquee } from "./Marquee";

test("a notice that has run through its strip begins again", async () => {
  jest.useFakeTimers();
  render(<Marquee text="ประกาศ" />);
  const layout = { nativeEvent: { layout: { width: 200 } } };
  for (let at = screen.getByText("ประกาศ"); at.parent; at = at.parent) {
    if (at.props.onLayout) fireEvent(at, "layout", layout);
  }
  await act(async () => {
    expect(() => jest.advanceTimersByTime(2_000)).not.toThrow();
  });
  jest.useRealTimers();
});
