import { ownText } from "lib-native";
import { useState } from "react";

import { fitImageWidth } from "../../../../components";
import type { AdPositionItem } from "../../../../store/homeRecords";
import { PicturePopup } from "./PicturePopup";

interface AdPopupProps {
  ad?: AdPositionItem;
  /** The picture cannot be shown: a veil without one would only stand in the way. */
  onMissing: () => void;
  onClose: () => void;
  onPress: (ad: AdPositionItem) => void;
}

/** An ad in the proportions of its own picture. */
export function AdPopup({ ad, onMissing, onClose, onPress }: AdPopupProps) {
  const [size, setSize] = useState({ width: 60, height: 60 });

  return (
    <PicturePopup
      visible={!!ad}
      picture={ad?.path ?? ""}
      size={size}
      label={ownText("offer")}
      onLoad={({ source }) => setSize(fitImageWidth(source.width, source.height))}
      onError={onMissing}
      onClose={onClose}
      onPress={() => ad && onPress(ad)}
    />
  );
}
