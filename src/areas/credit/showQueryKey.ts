/** Whether cash draws are offered to the member. Nothing reads it by this key at present; it is only let go of. */
export const showQueryKey = "withdrawShow";
