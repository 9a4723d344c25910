import { FullWindow, LoadingPage } from "lib-native";

/** Lies over a page while something is exchanged there, one thing at a time. The back button leads out. */
export const LoadingCover = ({ visible }: { visible: boolean }) => (
  <FullWindow visible={visible}>
    <LoadingPage />
  </FullWindow>
);
