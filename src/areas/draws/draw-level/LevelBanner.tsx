import { strings } from "lib-native";
import { Image, StyleSheet } from "react-native";

import { drawsPictures } from "../../../../assets/draws";

const banners = {
  E: drawsPictures.level_e,
  D: drawsPictures.level_d,
  C: drawsPictures.level_c,
  B: drawsPictures.level_b,
  A: drawsPictures.level_a,
  S: drawsPictures.level_s,
};

/** The picture of a draw level, as wide as its place; nothing for what is no level. */
export function LevelBanner({ level = "", height }: { level?: string; height: number }) {
  if (!Object.hasOwn(banners, level)) return null;
  return (
    <Image
      source={banners[level as keyof typeof banners]}
      accessibilityLabel={`${strings("withdraw_level_level")} ${level}`}
      resizeMode="cover"
      style={[styles.banner, { height }]}
    />
  );
}

const styles = StyleSheet.create({ banner: { width: "100%" } });
