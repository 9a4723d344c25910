import { FilmStage } from "../player/FilmStage";
import {
  recommendNext,
  recommendNextShortsOrWebisode,
  recommendPrevious,
  useRecommendProps,
} from "../recommended";
import { RecommendRenderContent } from "./RecommendRenderContent";

/** The feed's item: swipes lead to other items, the end of an episode to the next one. */
export function RecommendRenderItem() {
  const item = useRecommendProps().data;
  if (!item) return null;
  return (
    <FilmStage
      item={item}
      position="recommend"
      least={15}
      onEnd={() => void recommendNextShortsOrWebisode()}
      onSwipe={(direction) => void (direction === "next" ? recommendNext() : recommendPrevious())}
    >
      <RecommendRenderContent />
    </FilmStage>
  );
}
