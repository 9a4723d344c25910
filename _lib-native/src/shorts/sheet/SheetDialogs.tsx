/*
 * Draws the download and forwarding dialogs from the state that `useShortActions` keeps; each is
 * mounted only while its flag is set.
 */
import type { WebShorts } from "../../web-series/webShorts";
import { DownloadPortal } from "./DownloadPortal";
import { ShortsForward } from "./ShortsForward";
import type { useShortActions } from "./useShortActions";

interface SheetDialogsProps {
  webShorts: WebShorts;
  playLocation: "recommend" | "theater";
  /**
   * Must be the result that the sheet's presses go to: a second call of the hook would have its
   * own state.
   */
  actions: ReturnType<typeof useShortActions>;
}

/** What the sheet's buttons open; the sheet itself has closed by then. */
export const SheetDialogs = ({ webShorts, playLocation, actions }: SheetDialogsProps) => (
  <>
    {actions.saving.visible && (
      <DownloadPortal visible url={actions.saving.url} callback={actions.saving.close} />
    )}
    {actions.isForwarding && <ShortsForward webShorts={webShorts} playLocation={playLocation} />}
  </>
);
