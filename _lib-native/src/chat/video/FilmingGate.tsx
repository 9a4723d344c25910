/*
 * Holds back its children until camera and microphone are both granted, and shows a loading page
 * or the permission page until then.
 */
import type { ReactNode } from "react";

import { LoadingPage } from "../../components/LoadingPage";
import { usePermission } from "../../permission/usePermission";
import { VideoRecordPermission } from "./VideoRecordPermission";

interface FilmingGateProps {
  onBackPress: () => void;
  children: ReactNode;
}

/** Lets a recorder show once it may see and hear. */
export function FilmingGate({ onBackPress, children }: FilmingGateProps) {
  const camera = usePermission("camera");
  const microphone = usePermission("microphone");

  // Waits for both answers, or somebody who has long allowed filming would briefly see the
  // permission page.
  if (!camera.answer || !microphone.answer) return <LoadingPage />;
  // One grant is not enough: the films have sound.
  if (camera.answer === "granted" && microphone.answer === "granted") return children;
  return (
    <VideoRecordPermission
      cameraPermission={camera}
      requestCameraPermission={camera.ask}
      microphonePermission={microphone}
      requestMicrophonePermission={microphone.ask}
      onBackPress={onBackPress}
    />
  );
}
