/** What the chat server writes into `role` of a group's members. */
export const OWNER_ROLE = "O";
export const ADMIN_ROLE = "A";
