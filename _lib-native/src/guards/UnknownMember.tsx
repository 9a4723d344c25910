import { LoadingPage } from "../components/LoadingPage";
import { useCurrentUserLogin } from "../user/currentUser";
import { useRetry } from "../visit/useRetry";

/**
 * Stands in for a form after a login, until it is known whether whoever filled it in is back: what they
 * typed anew meanwhile would take the place of that.
 */
export function UnknownMember() {
  const { isError, refetch } = useCurrentUserLogin();
  // A record that is there is a former one.
  return <LoadingPage onRetry={useRetry({ data: undefined, isError, refetch })} />;
}
