export const APP_VERSION = "3.1.2";
export const APP_ID = "Lumora";
export const APP_SCHEME = "lumora";
/** The number of the script bundle; it rises with every one that is published. */
export const APP_DIST = "542";
export const APP_RELEASE = `${APP_ID}@${APP_VERSION}+${APP_DIST}`;
