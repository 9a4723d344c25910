/*
 * Draws a text field with the picture to copy at its right end. It keeps nothing itself: a tap on
 * the picture only calls `onRenew`, and a changed `captchaId` gives the picture another address,
 * so that another one is loaded.
 */
import { ownText } from "lib-native";
import { StyleSheet } from "react-native";

import { Image, View } from "../../../components/mini-program";
import { Field } from "./Field";
import { captchaPicture } from "./pictureCaptcha";

interface CaptchaFieldProps {
  label: string;
  required?: boolean;
  /**
   * Stands in the picture's address. The form has to send this same number with the typed
   * characters, or the two do not belong together.
   */
  captchaId: number;
  value: string;
  onInput: (text: string) => void;
  /** The picture was tapped for another one. */
  onRenew: () => void;
}

/** The characters of a picture that the server draws, to be copied. */
export function CaptchaField(props: CaptchaFieldProps) {
  const { label, required, captchaId, value, onInput, onRenew } = props;

  return (
    <Field
      label={label}
      required={required}
      icon="shield-check-outline"
      value={value}
      onInput={onInput}
      maxLength={4}
      autoCorrect="false"
      iconCloses={false}
      end={
        <View
          accessibilityRole="button"
          accessibilityLabel={ownText("newPicture")}
          style={styles.frame}
          onClick={onRenew}
        >
          <Image testID="captcha-picture" src={captchaPicture(captchaId)} style={styles.picture} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  frame: { height: 44, justifyContent: "center", paddingRight: 2 },
  picture: { width: 100, height: 32, borderRadius: 6 },
});
