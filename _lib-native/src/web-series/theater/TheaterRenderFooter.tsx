/*
 * Reuses the feed's footer in the theater, with a handler that opens the shared sheet on its
 * episodes page by writing the atom the sheet reads.
 */
import { cells } from "../../cells/cells";
import { FilmFooter } from "../feed/RecommendRenderFooter";
import { descriptionEpisodesBottomSheetAtom } from "../theaterState";
import type { WebShorts } from "../webShorts";

const openEpisodes = () =>
  cells.set(descriptionEpisodesBottomSheetAtom, { visible: true, sheetValue: "episodes" });

/** Under the theater's film: all episodes in a sheet. */
export const TheaterRenderFooter = ({ webSeries }: { webSeries: WebShorts }) => (
  <FilmFooter webSeries={webSeries} onEpisodes={openEpisodes} />
);
