/*
 * Shows the photos held in one comma-separated text and offers to add or delete one. It changes
 * nothing itself: the caller alters the text and passes it in again.
 */
import { addToast, message } from "lib-native";

import { CaptureButtons, Photo } from "./PhotoSlot";
import { isFull, type PhotoList } from "./photoList";
import { FormField } from "./StepForm";
import { tellEvent } from "./useStepEvents";

interface UploadComponentsProps {
  title: string;
  /** The field of the application that holds the photos. */
  target: string;
  images: PhotoList;
  isRed: boolean;
  error?: string;
  takePicture: () => void;
  chooseImages: () => void;
  deleteImages: (index: number) => void;
}

/** The photos of one kind of paper, up to five. */
export function UploadComponents(props: UploadComponentsProps) {
  const { title, target, images, isRed, error, takePicture, chooseImages, deleteImages } = props;

  // Wraps a capture so that fullness is judged at the press. A full list ends in a toast, and
  // neither the capture nor the event happens.
  const unlessFull = (event: "take" | "album", capture: () => void) => () => {
    if (isFull(images)) return addToast(message("qCAxtL"));
    capture();
    void tellEvent(event, target);
  };

  // The index counts the pieces of the split text: "a,b," gives a at 0, b at 1 and an empty piece
  // at 2 that draws nothing. Empty pieces are skipped only after numbering, so that deleteImages
  // gets the true place.
  return (
    <FormField label={title} required={isRed} error={error}>
      {(images ?? "")
        .split(",")
        .map((uri, index) =>
          uri ? (
            <Photo
              key={`${index} ${uri}`}
              uri={uri}
              label={title}
              onDelete={() => deleteImages(index)}
            />
          ) : null,
        )}
      <CaptureButtons
        label={title}
        takePicture={unlessFull("take", takePicture)}
        chooseImages={unlessFull("album", chooseImages)}
      />
    </FormField>
  );
}
