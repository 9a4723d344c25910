import { QuestionDialog } from "../dialogs/QuestionDialog";

interface ConfirmModal {
  title?: string;
  message?: string;
  cancelText?: string;
  confirmText?: string;
  /** A button shows only where there is something for it to do. */
  cancel?: () => unknown;
  confirm?: () => unknown;
}

interface ConfirmPortalProps {
  visible: boolean;
  confirmModal: ConfirmModal;
}

/** A question of the address book. Its buttons see to closing it. */
export function ConfirmPortal({ visible, confirmModal }: ConfirmPortalProps) {
  const { title, message, cancelText, confirmText, cancel, confirm } = confirmModal;
  const answers = [
    { text: cancelText, act: cancel },
    { text: confirmText, act: confirm },
  ];
  return (
    <QuestionDialog
      visible={visible}
      dismissable={false}
      title={title}
      text={message}
      answers={answers.filter(({ act }) => act)}
      onClose={() => undefined}
    />
  );
}
