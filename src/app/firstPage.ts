/** The first tab's page, on its way while it is still being asked who is logged in. */
export const firstPage = import("../areas/shop/home/HomePage");
