/** The image ad of the start page; the app's versions follow in the key. */
export const CUSTOMIZE_KEY = "/api/public/customize";
