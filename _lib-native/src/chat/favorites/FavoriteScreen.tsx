import { Fragment, useState } from "react";
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { Text, TouchableRipple, useTheme } from "react-native-paper";

import { Line } from "../../components/Line";
import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import { TryAgain } from "../../lists/TryAgain";
import { FullWindow } from "../../dialogs/FullWindow";
import { FavoriteDetail } from "./FavoriteDetail";
import { FavoriteItem } from "./FavoriteItem";
import type { Favorite } from "./favoriteRequests";
import { useFavorites } from "./useFavorites";

/** What the member has kept from chats and from the friends' circle. */
export function FavoriteScreen() {
  const { colors } = useTheme();
  const favorites = useFavorites();
  const [detail, setDetail] = useState<Favorite>();
  const close = () => setDetail(undefined);

  const loadNearEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 1) favorites.loadMore();
  };

  return (
    <>
      <ScrollView
        onScrollEndDrag={loadNearEnd}
        refreshControl={
          <RefreshControl
            refreshing={favorites.refreshing}
            onRefresh={() => void favorites.refresh()}
          />
        }
      >
        {favorites.pages.map(({ data }, page) =>
          data.map((favorite, place) => (
            <Fragment key={`${page} ${favorite.id}`}>
              {place > 0 && <Line left={16} right={16} borderColor={colors.outlineVariant} />}
              <FavoriteItem item={favorite} gotoDetail={setDetail} refresh={favorites.refresh} />
            </Fragment>
          )),
        )}
        {favorites.failed ? <TryAgain onPress={favorites.retry} /> : <Foot {...favorites} />}
      </ScrollView>
      <FullWindow visible={!!detail}>
        {detail && <FavoriteDetail favorite={detail} onBackPress={close} />}
      </FullWindow>
    </>
  );
}

export default FavoriteScreen;

type FootProps = Pick<ReturnType<typeof useFavorites>, "loading" | "isEnd" | "loadMore">;

function Foot({ loading, isEnd, loadMore }: FootProps) {
  if (loading) return <Spinner style={styles.foot} size="large" />;
  if (isEnd) {
    return (
      <View style={styles.foot}>
        <Text variant="bodyMedium">{message("KrlZeg")}</Text>
      </View>
    );
  }
  return (
    <TouchableRipple accessibilityRole="button" style={styles.foot} onPress={loadMore}>
      <Text variant="bodyMedium">{message("/i3ADu")}...</Text>
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  foot: { minHeight: 44, alignItems: "center", justifyContent: "center" },
});
