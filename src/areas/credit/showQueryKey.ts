/** Whether cash draws are offered to the member. */
export const showQueryKey = "withdrawShow";
