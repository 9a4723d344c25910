/*
 * Loads one article by the id in the route and shows its rich text, while an effect hands the
 * title to the header. The id picks the cache entry and the request. What the query holds then
 * decides between three views: the notice that there is nothing, the loading page with its retry,
 * and the article.
 */
import { useNavigation } from "@react-navigation/native";
import type { NativeStackNavigationProp } from "@react-navigation/native-stack";
import { useQuery } from "@tanstack/react-query";
import { LoadingPage, ownText, pathValue, strings, useRetry, WebViewHtml } from "lib-native";
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { httpGet } from "../../store/shopClient";

interface Article {
  title?: string;
  /** Rich text. */
  content?: string;
}

const helpQueryKey = "help";

/**
 * A null payload becomes `{}`, so an article that is gone counts as an answer and leads to the
 * notice. A failed request leaves `data` undefined instead, which leads to the loading page.
 */
const helpQueryFn = async (id: number | string): Promise<Article> =>
  (await httpGet<Article | null>(`/api/public/helpCenter/${pathValue(id)}`)).payload ?? {};

/** One article of the help centre, which also gives the header its title. */
export default function Help({ route }: { route: { params?: { id?: number | string } } }) {
  const id = route.params?.id;
  const navigation = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>();
  const { bottom } = useSafeAreaInsets();
  const article = useQuery({
    queryKey: [helpQueryKey, id],
    // The `!` holds because `enabled` keeps the query from starting without an id.
    queryFn: () => helpQueryFn(id!),
    enabled: !!id,
  });
  const { data } = article;
  const onRetry = useRetry(article);
  // A link may name no article, or one that is gone.
  const nothing = !id || (data && !data.content);
  // An article without content still shows its own title above the notice. While loading the title
  // is empty.
  const title = data?.title || (nothing ? strings("user_my_service") : "");

  // Options of the navigator are set after drawing, since setting them changes the state of
  // another component.
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  // This has to come before the check for `data`: without an id nothing is fetched, and the
  // loading page would never end.
  if (nothing) {
    return <Text style={styles.nothing}>{ownText("nothingYet")}</Text>;
  }
  if (!data) return <LoadingPage onRetry={onRetry} />;
  return (
    <ScrollView
      style={[styles.page, styles.white]}
      contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 10, paddingBottom: 20 + bottom }}
    >
      <WebViewHtml html={data.content ?? ""} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  nothing: { padding: 48, textAlign: "center" },
  page: { flex: 1 },
  // The articles are written for a light ground, whatever the phone's scheme.
  white: { backgroundColor: "#FFFFFF" },
});
