/*
 * Lists the questions about one product, each with its first reply. The product's id, read from
 * the route, drives two things: the loading of the product's record, and counselIdAtom, from which
 * the header's button learns what a new question is about. The atom is written when the page gains
 * focus, so coming back from another product's questions puts this page's id in place again.
 */
import { useFocusEffect } from "@react-navigation/native";
import { cells } from "lib-native";
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { counselIdAtom } from "../../../store/headerCells";
import { dispatchItem } from "../../../store/actions/item";
import type { LegacyState } from "../../../store/legacyStore";
import type { ProductQuestion } from "../../../store/productRecords";
import { productIdOf, type ProductParams } from "../item/productId";
import { RecordList } from "../item/RecordList";
import { useProductRecord } from "../item/useProductRecord";

const bound = connect((state: LegacyState) => ({ itemInfo: state.item.itemInfo }), {
  dispatchItem,
});

interface ItemCounselProps extends ConnectedProps<typeof bound> {
  route: { params?: ProductParams };
}

/** All questions about a product; its header asks another one. */
export default bound(function ItemCounselPage({ route, ...source }: ItemCounselProps) {
  const productId = productIdOf(route.params);
  // What connect adds travels on in source, so the hook gets the stored itemInfo and the action to
  // fill it.
  const { product, onRetry } = useProductRecord({ ...source, productId });

  // The effect runs whenever its function changes, so the function is kept.
  useFocusEffect(useCallback(() => cells.set(counselIdAtom, productId), [productId]));

  // A product without questions still counts as loaded; only a missing product does not.
  return (
    <RecordList
      loaded={product !== undefined}
      records={product?.consultationJsonVos}
      onRetry={onRetry}
      renderRecord={(question) => <Question question={question} />}
    />
  );
});

function Question({ question }: { question: ProductQuestion }) {
  const { colors, dark } = useTheme();
  // Later replies are not shown. Without a reply the answer's line stays, as an empty text.
  const answer = question.replyConsultationJsonVos?.[0];
  const line = { color: dark ? colors.onSurfaceVariant : "#666666" };

  return (
    <>
      <View style={styles.head}>
        <Text variant="titleSmall">{question.maskName}</Text>
        <Text style={{ color: colors.outline }}>{question.createdDateString}</Text>
      </View>
      <Text style={line}>Q: {question.content}</Text>
      <Text style={line}>{answer?.content ? `A: ${answer.content}` : ""}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
});
