import { replaceEqualDeep } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { afterWrites } from "../press/useWrite";
import type { ApiEnvelope } from "../request/createHttpClient";
import { onMemberLeft } from "../user/currentUser";
import { useNewLogin } from "./useNewLogin";
import { useRetry, type Retry } from "./useRetry";
import { useTerms, type Agreed } from "./useTerms";

/** What an answered request has brought; nothing where the server refused. */
export const acceptedPayload = <Payload>({ code, payload }: ApiEnvelope<Payload>) =>
  code === 0 ? (payload ?? undefined) : undefined;

interface VisitSettings<Data> extends Agreed<Data> {
  /** For a page that shows something to whoever is not logged in: it begins anew after a login. */
  asksAfterLogin?: boolean;
  /** For such a page, too: tells a refusal, which never takes the place of what is shown already. */
  isRefusal?: (data: Data) => boolean;
  /** For a question that may do something: nobody but the person asks it again. */
  asksOnce?: boolean;
}

/**
 * What a page asks for when it opens. The store keeps the replies of former visits and of other
 * pages, too; a page that must not show those draws what comes from here. It is gone with the member
 * whom it belongs to.
 */
export function useVisitData<Data>(
  load: () => Promise<Data | undefined>,
  {
    asksAfterLogin = false,
    isRefusal = () => false,
    asksOnce = false,
    ...agreed
  }: VisitSettings<Data> = {},
) {
  const newest = useRef(0);
  const [data, setData] = useState<Data>();
  const [failed, setFailed] = useState(false);

  /** `keeps` what is shown where nothing better comes. Gives what the server has told. */
  const run = (keeps = false) => {
    const number = ++newest.current;
    const accept = (loaded?: Data) => {
      const answer = loaded && keeps && isRefusal(loaded) ? undefined : loaded;
      if (number !== newest.current) return answer;
      setData((former) => {
        // The same answer is no news: nothing on the page begins anew for it.
        if (answer) return replaceEqualDeep(former, answer);
        return keeps ? (former ?? loaded) : undefined;
      });
      setFailed(loaded === undefined);
      return answer;
    };
    // The request layer has told the person what failed on its way.
    return load().then(accept, () => accept());
  };

  const start = useEffectEvent(run);
  useEffect(() => {
    void start();
    // What was under way as the page opened may change what it shows.
    return asksOnce ? undefined : afterWrites(() => void start(true));
  }, [asksOnce]);

  useEffect(
    () =>
      onMemberLeft(() => {
        newest.current++;
        setData(undefined);
        setFailed(true);
      }),
    [],
  );

  const askAgain = () => {
    setFailed(false);
    void run();
  };
  const onRetry = useRetry({ data, isError: failed, refetch: askAgain });
  const retry: Retry = onRetry ?? askAgain;

  // Whoever had to log in first finds the page there on coming back.
  useNewLogin(data === undefined || asksAfterLogin || isRefusal(data) ? retry : undefined);

  /** Asks again for what is on the page already; that stays, and this says false, when no answer comes. */
  const refresh = async () => (await run(true)) !== undefined;

  /** Takes over what another page has read for this one. */
  const show = (read: Data) => {
    newest.current++;
    setData(read);
    setFailed(false);
  };

  return {
    data,
    /** The answer got lost, or lets the page wait for long: it can be asked for again. */
    failed: onRetry !== undefined,
    retry,
    refresh,
    show,
    ...useTerms(data, () => run(true), agreed),
  };
}
