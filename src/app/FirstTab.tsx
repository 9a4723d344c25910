import { use, type ComponentProps } from "react";

import { firstPage } from "./firstPage";

type Page = Awaited<typeof firstPage>["default"];

/** Draws the page at once. A lazy screen would show a waiting tab first, even with its page there. */
export function FirstTab(props: ComponentProps<Page>) {
  const { default: Page } = use(firstPage);
  return <Page {...props} />;
}
