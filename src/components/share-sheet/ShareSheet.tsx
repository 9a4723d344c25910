import { copyShare, facebookShare, lineShare, messengerShare, smsShare } from "./share";
import { ShareTargets, type ShareTarget } from "./ShareTargets";

export interface ShareSheetProps {
  title: string;
  /** The bare link. */
  shareUrl: string;
  /** What LINE and the clipboard get, where it is more than the link. */
  copyShareUrl?: string;
  /** Called once for each close; the host hides the sheet in it. */
  onClose: () => void;
  showFB?: boolean;
  showLine?: boolean;
  showMessenger?: boolean;
  showSms?: boolean;
  showCP?: boolean;
  /** Called first, whatever the target. */
  onShareCallback?: () => void;
}

/** Where a link can go. */
export function ShareSheet(props: ShareSheetProps) {
  const { title, shareUrl, copyShareUrl, onClose, onShareCallback } = props;
  const { showFB, showLine, showMessenger, showSms, showCP } = props;
  const text = copyShareUrl || shareUrl;

  const shares: Record<ShareTarget, [show: boolean | undefined, share: () => Promise<unknown>]> = {
    Facebook: [showFB, () => facebookShare(shareUrl)],
    LINE: [showLine, () => lineShare(text)],
    Messenger: [showMessenger, () => messengerShare(shareUrl)],
    SMS: [showSms, () => smsShare(shareUrl)],
    Copy: [showCP, () => copyShare(text)],
  };
  const targets = Object.keys(shares) as ShareTarget[];

  return (
    <ShareTargets
      title={title}
      targets={targets.filter((target) => shares[target][0] !== false)}
      onPress={(target) => {
        onShareCallback?.();
        void shares[target][1]();
        onClose();
      }}
    />
  );
}
