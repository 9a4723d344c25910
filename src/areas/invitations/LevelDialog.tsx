import { message, QuestionDialog } from "lib-native";

import type { SpreadLevelStatus } from "./spreadLevel";

interface LevelDialogProps {
  visible: boolean;
  level?: SpreadLevelStatus;
  onClose: () => void;
  /** Goes where the level's own button leads. */
  onFollow: () => void;
}

/** How far the reward for friends is, in the server's words. */
export const LevelDialog = ({ visible, level, onClose, onFollow }: LevelDialogProps) => (
  <QuestionDialog
    visible={visible}
    title={message("5tNImB")}
    text={level?.dialogMessageText}
    answers={[{ text: message("jxD+iQ") }, { text: level?.dialogButtonText, act: onFollow }]}
    onClose={onClose}
  />
);
