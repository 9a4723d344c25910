import {
  LoadingPage,
  RequireCameraPermissionScreen,
  RequireMicrophonePermissionScreen,
  useRequireCameraPermission,
  useRequireMicrophonePermission,
} from "lib-native";
import { useEffect } from "react";

import { tellEvent } from "./useStepEvents";
import { VideoRecordPage } from "./VideoRecordPage";

interface VideoRecordProps {
  setStepView: (step: number) => void;
}

/** The last step: a short clip shows that the face belongs to the papers. */
export function VideoRecord(props: VideoRecordProps) {
  useEffect(() => void tellEvent("open", "PrepareFragment"), []);

  const granted = useRequireCameraPermission();
  if (granted === undefined) return <LoadingPage />;
  return granted ? <WithMicrophone {...props} /> : <RequireCameraPermissionScreen />;
}

/** Asks only after the camera: phones show one question at a time. */
function WithMicrophone(props: VideoRecordProps) {
  const granted = useRequireMicrophonePermission();
  if (granted === undefined) return <LoadingPage />;
  return granted ? <VideoRecordPage {...props} /> : <RequireMicrophonePermissionScreen />;
}
