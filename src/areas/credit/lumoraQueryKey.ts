/** The credit index. Nothing reads it by this key at present; it is only let go of. */
export const lumoraQueryKey = "lumora";
