/*
 * Resolves the key from a link as soon as it is mounted, then shows the expired message, the group
 * to join, or the loading page while neither is known. A member's card leads away from here within
 * useCodeTarget.
 */
import { useRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import { LoadingPage } from "../../components/LoadingPage";
import { RequireLogin } from "../../guards/RequireLogin";
import { useRetry } from "../../visit/useRetry";
import { ExpiredCode } from "./ExpiredCode";
import { JoinGroup } from "./JoinGroup";
import { useCodeTarget } from "./useCodeTarget";

/** A code that was followed as a link. Only members can see whom it stands for, or join. */
export function QrScreen() {
  const { qrId = "" } = (useRoute().params ?? {}) as { qrId?: string };
  return (
    <RequireLogin>
      <Qr key={qrId} qrId={qrId} />
    </RequireLogin>
  );
}

export default QrScreen;

export function Qr({ qrId }: { qrId: string }) {
  const [{ isExpired, groupId, expirationDate, hasFailed }, resolve] = useCodeTarget();
  const open = useEffectEvent(() => void resolve(qrId));
  // Runs once per mount; another key in the route still gets resolved, because QrScreen's `key`
  // mounts a new Qr for it.
  useEffect(() => open(), []);
  const onRetry = useRetry({
    data: groupId,
    isError: !!hasFailed,
    // A retry asks for the same key again.
    refetch: () => resolve(qrId),
  });

  if (isExpired) return <ExpiredCode />;
  if (groupId) return <JoinGroup groupId={groupId} expirationDate={expirationDate} />;
  return <LoadingPage onRetry={onRetry} />;
}
