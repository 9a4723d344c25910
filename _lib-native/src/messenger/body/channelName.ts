/** Names a chat by its type letter and the chat id of the person or group: "P_1001". */
export const getChannelName = (rosterId: string, type: string) => `${type}_${rosterId}`;

export const getChannelType = (channel: string) => channel.slice(0, channel.indexOf("_"));

export const getChannelRosterId = (channel: string) => channel.slice(channel.indexOf("_") + 1);
