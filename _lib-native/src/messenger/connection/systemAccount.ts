/** The system sender and the service accounts have negative chat ids. */
export const isSystemAccount = (chatId: string | undefined): boolean => Number(chatId || 0) < 0;
