/*
 * Shows the phone's camera, and through its ref films and takes pictures; where the screen passes
 * the callbacks, it also counts faces and reads QR codes. An effect finds the device and gathers
 * the outputs into `setup`, and nothing is drawn before that. The film output and the watchers
 * stay in refs, apart from the drawing, so that later setups can use them again.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import {
  Camera,
  VisionCamera,
  type CameraDevice,
  type CameraOutput,
  type CameraRef,
  type CameraVideoOutput,
} from "react-native-vision-camera";
import { createBarcodeScannerOutput } from "react-native-vision-camera-barcode-scanner";
import { createFaceDetectorOutput } from "react-native-vision-camera-face-detector";

import { nearestFormat, type CameraViewProps, type Filming } from "./camera";
import { fileAddress, startFilming } from "./filming";
import { cameraFacing } from "./findCamera";

/**
 * A video output together with the settings that decide whether it can be used again.
 */
interface Film {
  output: CameraVideoOutput;
  /** What it was made for. */
  height: number;
  sound: boolean;
}

interface Setup {
  device: CameraDevice;
  output?: CameraVideoOutput;
  outputs: CameraOutput[];
}

/** Small enough to send, and still a good picture: a minute at 720 lines takes some 20 MB. */
const bitRate = ({ width, height }: { width: number; height: number }) => width * height * 3;

/**
 * Hands back `last` itself where height and sound still fit, so that the camera sees no new
 * output. Throws where no format is found.
 */
function makeFilm(device: CameraDevice, wantedHeight: number, sound: boolean, last?: Film): Film {
  const format = nearestFormat(device.getSupportedResolutions("video"), wantedHeight);
  if (!format) throw new Error("The camera offers no format to film in.");
  // The shorter side, whichever way round the format is given: 1920 by 1080 and 1080 by 1920 both
  // give 1080.
  const height = Math.min(format.width, format.height);
  if (last?.height === height && last.sound === sound) return last;
  // For a format of 1280 by 720 the rate is 1280 × 720 × 3 = 2,764,800 bits a second.
  const output = VisionCamera.createVideoOutput({
    targetResolution: format,
    targetBitRate: bitRate(format),
    enableAudio: sound,
    // A take goes on while the camera is turned.
    enablePersistentRecorder: true,
    fileType: "mp4",
  });
  return { output, height, sound };
}

/** The phone's camera, as large as its place. */
export default function CameraView(props: CameraViewProps) {
  const { ref, facing, active, filmHeight, sound = false, torch = false } = props;
  const [setup, setSetup] = useState<Setup>();
  const view = useRef<CameraRef>(null);
  const film = useRef<Film>(undefined);
  const watchers = useRef<CameraOutput[]>(undefined);
  const filming = useRef<Filming>(undefined);

  const tellError = useEffectEvent((error: Error) => props.onError?.(error));
  const tellFaces = useEffectEvent((count: number) => props.onFaces?.(count));
  const tellCode = useEffectEvent((text: string) => props.onCode?.(text));

  // Runs once for a mounted view, at its first setup. Only the callbacks that are there by then
  // get a watcher; one that is passed later adds none.
  const makeWatchers = useEffectEvent(() => {
    const outputs: CameraOutput[] = [];
    if (props.onFaces) {
      outputs.push(
        createFaceDetectorOutput({
          onFacesDetected: (faces) => tellFaces(faces.length),
          onError: tellError,
        }),
      );
    }
    if (props.onCode) {
      outputs.push(
        createBarcodeScannerOutput({
          barcodeFormats: ["qr-code"],
          onBarcodeScanned: (codes) => {
            // Several codes seen together are told one by one, and those without a text are left
            // out.
            for (const { rawValue } of codes) if (rawValue) tellCode(rawValue);
          },
          onError: tellError,
        }),
      );
    }
    return outputs;
  });

  // Every new output sets the camera up anew, which would end a take. So they are made once, and
  // call whatever the screen has last passed.
  useEffect(() => {
    // The cleanup sets this to false, so that a slow search for the former camera neither replaces
    // the newer choice nor reports its error.
    let wanted = true;
    const choose = async () => {
      const device = await cameraFacing(facing);
      if (!wanted) return;
      if (!device) throw new Error(`There is no ${facing} camera.`);
      // While a take runs, its output stays in use even if another height or sound is asked for;
      // only the device changes.
      if (filmHeight && !filming.current) {
        film.current = makeFilm(device, filmHeight, sound, film.current);
      }
      watchers.current ??= makeWatchers();
      const output = film.current?.output;
      setSetup({ device, output, outputs: [...(output ? [output] : []), ...watchers.current] });
    };
    choose().catch((error) => wanted && tellError(error));
    return () => {
      wanted = false;
    };
  }, [facing, filmHeight, sound]);

  // The recorder would go on without a picture.
  useEffect(() => {
    // The cleanup runs when `active` turns false and also when the view goes away. Either way the
    // take is stopped, not cancelled.
    if (active) return () => filming.current?.stop();
  }, [active]);

  useImperativeHandle(ref, () => ({
    film: async () => {
      // Without a film output, or with a take already running, the caller gets a result and no
      // exception.
      if (!setup?.output || filming.current) return { end: "failed" };
      // Set before the wait, so that the two methods below reach the take and a second call is
      // turned away.
      filming.current = startFilming(setup.output);
      const take = await filming.current.take;
      filming.current = undefined;
      return take;
    },
    stopFilming: () => filming.current?.stop(),
    cancelFilming: () => filming.current?.cancel(),
    takePicture: async () => {
      if (!view.current) throw new Error("The camera shows nothing yet.");
      // Taken from the preview, so the camera needs no output of its own for photos.
      const picture = await view.current.takeSnapshot();
      try {
        return fileAddress(await picture.saveToTemporaryFileAsync("jpg", 90));
      } finally {
        // Frees the picture's native memory, also when saving fails. The `await` above matters:
        // without it the picture would be gone before it is written.
        picture.dispose();
      }
    },
  }));

  // Until the device is known there is no camera to refer to, so `takePicture` throws.
  if (!setup) return null;
  const { device, outputs } = setup;
  return (
    <Camera
      ref={view}
      style={StyleSheet.absoluteFill}
      device={device}
      outputs={outputs}
      isActive={active}
      resizeMode="cover"
      // A camera without a light refuses even to put it out.
      torchMode={device.hasTorch ? (torch ? "on" : "off") : undefined}
      onPreviewStarted={props.onStarted}
      onStopped={props.onStopped}
      onError={props.onError}
    />
  );
}
