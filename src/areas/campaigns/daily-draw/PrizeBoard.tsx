/*
 * Draws the prize board: the picture of the board, one picture per entry of `cells`, and the draw
 * button on top. Positions come in board units from `board.ts`, and one scale turns them all into
 * screen units, so everything stays aligned. The component holds no draw state: `lit` and `waits`
 * come in, a press goes out through `onDraw`.
 */
import { fullScreenWidthDp, getScale, message, Spinner } from "lib-native";
import { useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import { boardSide, buttonPlace, cells, cellSize, type BoardPrize } from "./board";

interface PrizeBoardProps {
  /**
   * Missing while no cell is lit; the cell that matches drops to an opacity of 0.8.
   */
  lit?: BoardPrize;
  /** The servers are asked: for today's terms, or for the prize. */
  waits: boolean;
  /**
   * `waits` only changes how the button looks and is announced. A press still arrives here, so the
   * caller decides whether a draw may start.
   */
  onDraw: () => void;
}

/** The ten prizes, with the button that starts a draw among them. */
export function PrizeBoard({ lit, waits, onDraw }: PrizeBoardProps) {
  // Computed on the first render only; the state keeps it for as long as the board is mounted.
  const [scale] = useState(() => getScale(boardSide, fullScreenWidthDp - 60));
  const side = boardSide * scale;
  // Multiplies each value, so only board units may go in. The cell in column 1 has left 41 + 334 =
  // 375, which is 112.5 at a scale of 0.3.
  const scaled = (place: Record<string, number>) =>
    Object.fromEntries(Object.entries(place).map(([name, units]) => [name, units * scale]));

  // The border of 1 on each side counts towards the frame's width and height, hence the 2 more
  // than the picture needs.
  return (
    <View style={[styles.frame, { width: side + 2, height: side + 2 }]}>
      <Image source={campaignsPictures.lottery_board} style={{ width: side, height: side }} />
      {cells.map(({ prize, left, top }) => (
        <Image
          key={prize}
          source={campaignsPictures[`lottery_${prize}`]}
          style={[
            styles.cell,
            scaled({ left, top, ...cellSize }),
            { opacity: prize === lit ? 0.8 : 1 },
          ]}
        />
      ))}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("S46S1q")}
        accessibilityState={{ busy: waits }}
        style={({ pressed }) => [styles.place, scaled(buttonPlace), pressed && styles.pressed]}
        onPress={onDraw}
      >
        <Image
          source={campaignsPictures.lottery_button}
          style={[styles.button, waits && styles.faint]}
        />
        {waits && <Spinner size="large" color="#FFFBF5" style={StyleSheet.absoluteFill} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: "#FFFFFF", borderRadius: 13, overflow: "hidden" },
  place: { position: "absolute" },
  cell: { position: "absolute", borderWidth: 1, borderColor: "#FFFFFF", borderRadius: 5 },
  button: { width: "100%", height: "100%" },
  faint: { opacity: 0.4 },
  pressed: { opacity: 0.85 },
});
