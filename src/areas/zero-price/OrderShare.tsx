import { strings } from "lib-native";

import { NativeShare } from "../../components/share-sheet/NativeShare";

interface OrderShareProps {
  visible: boolean;
  /** The order's link. */
  url: string;
  onClose: () => void;
}

/** Sends an order's link to friends, from the bottom of what lies over the whole page. */
export const OrderShare = ({ url, ...sheet }: OrderShareProps) => (
  <NativeShare
    title={strings("zeroYuanPurchase_title")}
    shareUrl={url}
    copyShareUrl={url}
    {...sheet}
  />
);
