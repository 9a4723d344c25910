import { message } from "lib-native";

import type { SpreadLevelStatus } from "./spreadLevel";
import { TipDialog } from "./TipDialog";

interface LevelDialogProps {
  visible: boolean;
  level?: SpreadLevelStatus;
  onClose: () => void;
  /** Goes where the level's own button leads. */
  onFollow: () => void;
}

/** How far the reward for friends is, in the server's words. */
export const LevelDialog = ({ visible, level, onClose, onFollow }: LevelDialogProps) => (
  <TipDialog
    visible={visible}
    text={level?.dialogMessageText}
    buttons={[
      { text: message("jxD+iQ"), press: onClose },
      { text: level?.dialogButtonText, press: onFollow },
    ]}
    onClose={onClose}
  />
);
