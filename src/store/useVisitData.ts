import { useEffect, useEffectEvent, useState } from "react";

import type { ApiEnvelope } from "lib-native";

/** What an answered request has brought; nothing where the server refused. */
export const acceptedPayload = <Payload>({ code, payload }: ApiEnvelope<Payload>) =>
  code === 0 ? (payload ?? undefined) : undefined;

/**
 * What a page asks for when it opens. The store keeps the replies of former visits and of other
 * pages, too; a page that must not show those draws what comes from here.
 */
export function useVisitData<Data>(load: () => Promise<Data | undefined>) {
  const [data, setData] = useState<Data>();
  const [failed, setFailed] = useState(false);

  const run = () => {
    const accept = (loaded?: Data) => {
      setData(loaded);
      setFailed(loaded === undefined);
    };
    // The request layer has told the person what failed on its way.
    return load().then(accept, () => accept());
  };

  const start = useEffectEvent(run);
  useEffect(() => void start(), []);

  const retry = () => {
    setFailed(false);
    void run();
  };

  return { data, failed, retry };
}
