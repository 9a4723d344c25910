import * as Application from "expo-application";
import Constants from "expo-constants";

/** The installed app's own particulars; a browser runs only its scripts, and has no application id. */
export const application = {
  id: Application.applicationId ?? "",
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? "",
  build: Application.nativeBuildVersion ?? "web",
};
