/*
 * Shows the member's favourites as a list that grows page by page, with a window over it for the
 * one that was tapped. The pages, their loading and the refresh come from useFavorites; the screen
 * itself holds only the open favourite. Each row gets the same refresh, so that a deletion can
 * load the list anew.
 */
import { Fragment, useState } from "react";
import { useTheme } from "react-native-paper";

import { Line } from "../../components/Line";
import { FullWindow } from "../../dialogs/FullWindow";
import { PagedScroll } from "../../lists/PagedScroll";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { FavoriteDetail } from "./FavoriteDetail";
import { FavoriteItem } from "./FavoriteItem";
import type { Favorite } from "./favoriteRequests";
import { useFavorites } from "./useFavorites";

/** What the member has kept from chats and from the friends' circle. */
export function FavoriteScreen() {
  const { colors } = useTheme();
  const favorites = useFavorites();
  // Holds the favourite itself, not its id or place, so the open window keeps its content when a
  // refresh changes the list. Undefined means closed.
  const [detail, setDetail] = useState<Favorite>();
  const close = () => setDetail(undefined);
  useLeaveWithMember();

  return (
    <>
      <PagedScroll
        loading={favorites.loading}
        isEnd={favorites.isEnd}
        loadMore={favorites.loadMore}
        refreshing={favorites.refreshing}
        refresh={() => void favorites.refresh()}
        onRetry={favorites.failed ? favorites.retry : undefined}
      >
        {favorites.pages.map(({ data }, page) =>
          data.map((favorite, place) => (
            <Fragment key={`${page} ${favorite.id}`}>
              {place > 0 && <Line left={16} right={16} borderColor={colors.outlineVariant} />}
              <FavoriteItem item={favorite} gotoDetail={setDetail} refresh={favorites.refresh} />
            </Fragment>
          )),
        )}
      </PagedScroll>
      <FullWindow visible={!!detail}>
        {detail && <FavoriteDetail favorite={detail} onBackPress={close} />}
      </FullWindow>
    </>
  );
}

export default FavoriteScreen;
