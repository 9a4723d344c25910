/** The credit index. */
export const lumoraQueryKey = "lumora";
