import { useEffect, useEffectEvent, useRef, useState } from "react";

import { onMemberLeft, type ApiEnvelope } from "lib-native";

import { useNewLogin } from "../components/useNewLogin";

/** What an answered request has brought; nothing where the server refused. */
export const acceptedPayload = <Payload>({ code, payload }: ApiEnvelope<Payload>) =>
  code === 0 ? (payload ?? undefined) : undefined;

/**
 * What a page asks for when it opens. The store keeps the replies of former visits and of other
 * pages, too; a page that must not show those draws what comes from here. It is gone with the member
 * whom it belongs to.
 */
export function useVisitData<Data>(load: () => Promise<Data | undefined>) {
  const newest = useRef(0);
  const [data, setData] = useState<Data>();
  const [failed, setFailed] = useState(false);

  const run = (keeps = false) => {
    const number = ++newest.current;
    const accept = (loaded?: Data) => {
      if (number !== newest.current) return true;
      setData((former) => loaded ?? (keeps ? former : undefined));
      setFailed(loaded === undefined);
      return loaded !== undefined;
    };
    // The request layer has told the person what failed on its way.
    return load().then(accept, () => accept());
  };

  const start = useEffectEvent(run);
  useEffect(() => void start(), []);

  useEffect(
    () =>
      onMemberLeft(() => {
        newest.current++;
        setData(undefined);
        setFailed(true);
      }),
    [],
  );

  const retry = () => {
    setFailed(false);
    void run();
  };

  // Whoever had to log in first finds the page there on coming back.
  useNewLogin(data === undefined ? retry : undefined);

  /** Asks again for what is on the page already; that stays, and this says false, when no answer comes. */
  const refresh = () => run(true);

  return { data, failed: failed && data === undefined, retry, refresh };
}
