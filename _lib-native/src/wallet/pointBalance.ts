import { defaultQueryClient } from "../query/queryClient";

export const pointBalanceKey = "/api/public/user/point/getBalancePoint";

/** Lets every screen that shows the member's coins ask for them again. */
export const flushPointBalanceQuery = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [pointBalanceKey] });
