import { navigationReplace } from "lib-native";
import { useEffect } from "react";

import { Loading } from "./Loading";

interface BeginAtProps {
  page: "WithRepaymentPage" | "WithWithdrewPage";
}

/** In place of a page that lacks what the way to it brings: the member begins that way anew. */
export function BeginAt({ page }: BeginAtProps) {
  useEffect(() => navigationReplace(page), [page]);
  return <Loading />;
}
