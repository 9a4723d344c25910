/** What `status` says of an own message; one that has a `serverId` is delivered whatever it says. */
export const UPLOADING = "UpLoading";
export const UPLOADFAIL = "UpLoadFail";
export const UPLOADSUCCESS = "UpLoadSuccess";
export const SENDING = "Sending";
export const SENDSUCCESS = "SendSuccess";
export const SENDTIMEOUT = "SendTimeOut";
