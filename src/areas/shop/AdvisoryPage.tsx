/*
 * Lists the questions a member has asked about products, each with a way to the product and a way
 * to delete the question. The rows come from the advisoryList action through useOwnRows. A row's
 * delete button passes its question to useRemoval, whose callback sends the deletion and then has
 * the same list reload itself.
 */
import { Image } from "expo-image";
import { dateText, navigate, refreshWhenLost, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { shopPictures } from "../../../assets/shop";
import { OwnRows } from "../../components/own-rows/OwnRows";
import { RowButton } from "../../components/own-rows/RowButton";
import { useOwnRows } from "../../components/own-rows/useOwnRows";
import { useRemoval } from "../../components/own-rows/useRemoval";
import { advisoryDelete, advisoryList } from "../../store/actions/advisory";
import { legacyStore } from "../../store/legacyStore";
import type { ConsultationRecord } from "../../store/memberRecords";
import { shopColors } from "./item/shopColors";

/** What the member has asked about products. */
export default function Advisory() {
  const list = useOwnRows(() => legacyStore.dispatch(advisoryList()));
  // The dialog is an element that this page has to render itself, beside the rows; removing is one
  // flag for the whole list, so it disables the delete button of each row.
  const [askRemoval, dialog, removing] = useRemoval(
    strings("public_action_messageTip"),
    async (question: ConsultationRecord) => {
      // Should this reject, the reload below is not reached.
      const { code } = await refreshWhenLost(
        legacyStore.dispatch(advisoryDelete({ id: question.id })),
        list.reload,
      );
      // The question is named to the reload only with code 0. Any other code reloads the list
      // without naming one, so a refused deletion is not passed on as done.
      await list.reload(code === 0 ? question : undefined);
    },
  );

  return (
    <>
      <OwnRows
        list={list}
        emptyPicture={shopPictures.no_reviews}
        renderRow={(question) => (
          <Question question={question} removing={removing} onRemove={() => askRemoval(question)} />
        )}
      />
      {dialog}
    </>
  );
}

interface QuestionProps {
  question: ConsultationRecord;
  /** This one or another. */
  removing: boolean;
  /**
   * Already bound to this row's question by renderRow, so the row passes no arguments.
   */
  onRemove: () => void;
}

/**
 * A question may come without its product: date, content and buttons still show, while picture and
 * name stay empty. The recyclingKey makes expo-image clear the former picture when the view is
 * given another product.
 */
function Question({ question, removing, onRemove }: QuestionProps) {
  const { colors } = useTheme<MD3Theme>();
  const { createdDate, content, product } = question;

  return (
    <>
      <Text style={{ color: colors.onSurfaceVariant }}>
        {strings("order_created")}:{dateText(createdDate, "DD/MM/YYYY")}
      </Text>
      <View style={styles.row}>
        <Image
          source={product?.thumbnail}
          recyclingKey={product?.thumbnail}
          contentFit="cover"
          style={[styles.picture, { borderColor: colors.outlineVariant }]}
        />
        <View style={styles.about}>
          <Text numberOfLines={2} variant="titleSmall">
            {product?.name}
          </Text>
          <View style={styles.question}>
            <Text variant="labelSmall" style={styles.badge}>
              {strings("advisory_question")}
            </Text>
            <Text style={[styles.content, { color: colors.onSurfaceVariant }]}>{content}</Text>
          </View>
        </View>
      </View>
      <View style={styles.buttons}>
        <RowButton
          text={strings("public_action_view")}
          onPress={() => navigate("ItemPage", { itemId: product?.id })}
        />
        <RowButton text={strings("public_action_delete")} disabled={removing} onPress={onRemove} />
      </View>
    </>
  );
}

/**
 * The about column takes the width that the picture leaves, so that long names and questions wrap
 * inside the row. The badge needs overflow hidden for its rounded corners, as iOS does not clip a
 * text's background otherwise.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12 },
  picture: { width: 60, height: 60, borderWidth: StyleSheet.hairlineWidth, borderRadius: 8 },
  about: { flex: 1, gap: 8 },
  question: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: "hidden",
    color: "#FFFFFF",
    backgroundColor: shopColors.tag,
  },
  content: { flex: 1 },
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 8 },
});
