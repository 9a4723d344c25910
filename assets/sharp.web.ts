import { PixelRatio, type ImageURISource } from "react-native";

/** The bundle names only the smallest size to a browser, though all are served beside it. */
export function sharp(source: ImageURISource, largest: number): ImageURISource {
  const scale = Math.min(largest, Math.ceil(PixelRatio.get()));
  if (scale === 1) return source;
  return { ...source, uri: source.uri?.replace(/\.\w+$/, `@${scale}x$&`) };
}
