import { LoadingPage } from "../../components/LoadingPage";
import { loadable } from "../../guards/loadable";
import { updates } from "../../platform/updates";
import { useRetry } from "../../visit/useRetry";
import { RealmWrapper } from "./RealmWrapper";

/**
 * Stands in for a member's chats until their database is open. The engine's script may have got lost at
 * the start: it is asked for once more, and the screen around this offers to try again.
 */
export const DatabaseOpening = loadable(async () => {
  await import("./engine");
  return { default: LateDatabase };
});

function LateDatabase() {
  const onRetry = useRetry({ data: undefined, isError: false, refetch: loadAppAnew });
  return (
    <RealmWrapper>
      <LoadingPage onRetry={onRetry} />
    </RealmWrapper>
  );
}

/** A browser loads what opens its databases once a page. Without a network, the page stays as it is. */
const loadAppAnew = () =>
  updates
    .isWaiting()
    .then(() => updates.installNow())
    .catch(() => undefined);
