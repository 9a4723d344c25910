/*
 * Draws two rows for a parcel, the carrier and the tracking number. Where the carrier has a link,
 * a tap opens it; where there is a number, a tap copies it and a toast tells how that went. Both
 * use Row, in which the chip decides whether there is anything to tap.
 */
import { addToast, copyText, message, openLink, readClipboard, strings } from "lib-native";
import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { OrderShipping } from "../../../store/orderRecords";
import { Fact } from "./Fact";

/** Who brings a parcel, and the number to ask for it by. */
export function Parcel({ parcel }: { parcel: OrderShipping }) {
  const { deliveryCorp, deliveryCorpUrl, trackingNo } = parcel;

  return (
    <>
      <Row
        chip={deliveryCorpUrl ? message("VG/mWc") : undefined}
        onPress={() => void (deliveryCorpUrl && openLink(deliveryCorpUrl))}
      >
        <Fact label={`${message("6hNdgi")}: `}>{deliveryCorp}</Fact>
      </Row>
      <Row
        chip={trackingNo ? message("/5d3Sf") : undefined}
        onPress={() => void copyNumber(trackingNo)}
      >
        <Fact label={`${message("w77RCo")}: `}>{trackingNo}</Fact>
      </Row>
    </>
  );
}

/** Some phones keep their clipboard shut without a word, so what stands there is looked at. */
async function copyNumber(trackingNo = ""): Promise<void> {
  try {
    // The copy must be finished before the clipboard is read, or the check would see what stood
    // there earlier.
    await copyText(trackingNo);
    addToast(strings((await readClipboard()) ? "order_copysuccess" : "order_copyfail"));
  } catch (error) {
    // A failure of either call ends here as a toast, so the row can drop the promise with void.
    addToast((error as Error).message);
  }
}

interface RowProps {
  /** What a tap on the row does; without it there is nothing to do. */
  chip?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Without a chip the row is disabled and has no button role, so onPress is required but can't be
 * reached by a tap.
 */
function Row({ chip, onPress, children }: RowProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Pressable
      accessibilityRole={chip ? "button" : undefined}
      accessibilityLabel={chip}
      disabled={!chip}
      style={styles.row}
      onPress={onPress}
    >
      {children}
      {chip && (
        <Text variant="labelMedium" style={[styles.chip, { color: colors.primary }]}>
          {chip}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The automatic left margin pushes the chip to the far edge, whatever the length of the fact
 * before it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 8,
    minHeight: 44,
  },
  chip: {
    marginLeft: "auto",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: "#C98F00",
  },
});
