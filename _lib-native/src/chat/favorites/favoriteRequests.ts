import { recordsOf } from "../../json/parseJson";
import { httpGet, httpPost } from "../../request/httpClient";
import { getUrl } from "../../request/formEncoding";

export const favoriteListQueryKey = "favoriteListQueryKey";

export type FavoriteType = "TEXT" | "IMAGE" | "VIDEO" | "AUDIO";

/** What a member has kept, as the server lists it. */
export interface Favorite {
  id: number | string;
  /** A chat message, or a post of the friends' circle. */
  favoriteSource: "MESSAGE" | "MOMENT";
  favoriteType: FavoriteType;
  /** The text; of a voice message, its length in seconds. */
  textContent?: string | null;
  /** A post's pictures may have videos among them. */
  imagesUrls?: string[] | null;
  videoPosition?: string | null;
  audioPosition?: string | null;
  fromMemberId?: string | null;
  /** When it was kept, ready to be shown. */
  favoriteDateString?: string;
  /** Who published a post. */
  publishChatUser?: { nickname?: string } | null;
}

/** A favourite on its way to the server. */
export interface NewFavorite {
  favoriteSource: "MESSAGE";
  favoriteType: FavoriteType;
  newSystemRefId: string;
  textContent?: string | number;
  videoPosition?: string;
  imagesUrls: string[];
  audioPosition?: string;
  fromMemberId: string;
  fromOwnerId?: string;
}

export interface FavoritePage {
  data: Favorite[];
  nextPage: number;
  /** The server counts nothing: the first empty page is the end. */
  hasNext: boolean;
}

export async function favoriteListQueryFn({ pageParam = 0 }): Promise<FavoritePage> {
  const { payload } = await httpGet<{ content?: Favorite[] | null }>(
    getUrl("/api/v2/member/favorite/newSystemPage", { pageNumber: pageParam }),
  );
  const list = payload?.content;
  return { data: recordsOf(list), nextPage: pageParam + 1, hasNext: !!list?.length };
}

export const favoritePost = (favorite: NewFavorite) =>
  httpPost("/api/v2/member/favorite/favorite", { ...favorite });

export const deleteFavoritePost = (id: Favorite["id"]) =>
  httpPost("/api/v2/member/favorite/delete", { id });
