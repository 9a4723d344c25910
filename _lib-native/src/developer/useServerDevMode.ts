import { useQuery } from "@tanstack/react-query";

import type { ApiEnvelope } from "../request/createHttpClient";

/** Whether the server lets somebody with this code into the developer screen. */
export function useServerDevMode(params: { code?: string }) {
  return useQuery<ApiEnvelope<{ enable?: boolean }>>({
    queryKey: ["/api/v2/public/dev/mode", params],
    enabled: !!params.code,
  });
}
