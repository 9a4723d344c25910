import * as Application from "expo-application";

/** The installed app's own particulars; a browser has no application id. */
export const application = {
  id: Application.applicationId ?? "",
  version: Application.nativeApplicationVersion ?? "",
  build: Application.nativeBuildVersion ?? "",
};
