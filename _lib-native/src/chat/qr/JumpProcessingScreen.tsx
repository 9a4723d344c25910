/*
 * Takes a group's id from the route's params and shows the panel for joining it, inside the
 * guards. Params that are absent count as empty, so they lead to the not-found page like a missing
 * id.
 */
import { useRoute } from "@react-navigation/native";

import { NotFoundScreen } from "../../components/NotFoundScreen";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { RealmWrapper } from "../../messenger/lifecycle/RealmWrapper";
import { JoinGroup } from "./JoinGroup";

/** The way into a group from its card or from a link. */
export function JumpProcessingScreen() {
  return (
    <RealmWrapper>
      <AuthWrapper>
        <DatabaseWrapper>
          <JumpProcessing />
        </DatabaseWrapper>
      </AuthWrapper>
    </RealmWrapper>
  );
}

export default JumpProcessingScreen;

export function JumpProcessing() {
  const { business, parameterId, expirationDate } = (useRoute().params ?? {}) as {
    business?: string;
    parameterId?: string;
    expirationDate?: string;
  };
  if (!parameterId) return <NotFoundScreen />;
  // The key starts a fresh panel for another group; only "joingroup" makes the panel ask the
  // server about it.
  return (
    <JoinGroup
      key={parameterId}
      groupId={parameterId}
      expirationDate={expirationDate}
      hasInfo={business === "joingroup"}
    />
  );
}
