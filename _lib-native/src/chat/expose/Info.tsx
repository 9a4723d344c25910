/*
 * Shows the reported message, gathers evidence and words, and sends the report, if wanted after
 * putting the writer on the black list. `getMessageExposeObject` settles what kind of message it
 * is, and the same object decides what the page draws and what is sent. Uploads add addresses to
 * `attachments`, which go out with the text. Two flags guard the sending buttons: `uploading`
 * while evidence is on its way and `disabled` while a black-listing and its report run. `Images`
 * and the video button pass what was tapped up to the screen.
 */
import { Image } from "expo-image";
import { useState, type ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import {
  HelperText,
  IconButton,
  Text,
  TextInput,
  useTheme,
  type MD3Theme,
} from "react-native-paper";

import { Button } from "../../components/Button";
import { FormScroll } from "../../components/FormScroll";
import { Line } from "../../components/Line";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { getChooseImagesUploadUrl } from "../../media/pickAndUpload";
import { getNabriId } from "../../messenger/connection/mqttData";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import { addBlack } from "../../messenger/requests/relations";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { addToast } from "../../toast/toast";
import { AudioRender } from "../kinds/MessageAudio";
import { tellWhenOffline } from "../tellWhenOffline";
import {
  exposeSubmit,
  getMessageExposeObject,
  readReason,
  type ExposeOption,
} from "./exposeRequests";
import type { Preview } from "./ExposeScreen";

/**
 * Limits the field itself and is the second number of the counter below it, as in "12/100".
 */
const MAX_LENGTH = 100;
/** The server's column for the addresses of all pictures. */
const EVIDENCE_LENGTH = 500;

/**
 * `exposeType` is the whole reason as the server gave it, not its code alone, because the label is
 * drawn here too.
 */
interface InfoProps {
  exposeType: string;
  option: ExposeOption;
  setStep: (step: "ONE") => void;
  goBack: () => void;
  preview: (shown: Preview) => void;
}

/** What is reported, with evidence and a few words, to the house alone or with a place on the black list. */
export default function Info({ exposeType, option, setStep, goBack, preview }: InfoProps) {
  const { colors } = useTheme<MD3Theme>();
  // "SPAM|ads" gives the code "SPAM", which is sent, and the label "ads", which is shown.
  const { code, label } = readReason(exposeType);
  const { message: reported, chatUserId, isGroup } = option;
  const target = getMessageExposeObject(option, code);
  // Stays undefined until something is typed; the field then shows "" and the counter 0.
  const [exposeText, setExposeText] = useState<string>();
  const [attachments, setAttachments] = useState<string[]>([]);
  const [uploading, setUploading] = useState(false);
  const [disabled, setDisabled] = useState(false);
  /** Whom a place on the black list would hit: in a group whoever wrote the message. */
  const suspect = isGroup ? reported.fromId : chatUserId;
  // Turns off the button that also black-lists, as nobody can put themselves on their own list.
  // The plain report stays possible.
  const isSelf = suspect === getNabriId();

  // `started` is handed over rather than called here, so `uploading` is not set by the tap itself.
  // A failure becomes "", which lets the next line clear the flag and adds no address.
  const addEvidence = async () => {
    const started = () => setUploading(true);
    const address = await getChooseImagesUploadUrl(addToast, started).catch(() => "");
    setUploading(false);
    // Appends to the list as it is when the upload ends, not as it was when the upload began.
    if (address) setAttachments((all) => [...all, address]);
  };
  const exposeProcess = async () => {
    // A group's chat id goes out a second time as `muc`; for a person's chat it stays undefined.
    const muc = isGroup ? chatUserId : undefined;
    try {
      const { code: answer } = await exposeSubmit(target, { exposeText, attachments, muc });
      // Any code but 0 keeps the page open with all that was entered. `finally` still runs on this
      // return.
      if (answer !== 0) return;
      addToast(message("3BiRXc"));
      goBack();
    } catch {
      // The client has told the person.
    } finally {
      // Runs after success, refusal and a lost reply alike. It also takes back the
      // `setDisabled(true)` of `exposeProcessAddBlack`, so that the report can be sent again after
      // a failure.
      setDisabled(false);
    }
  };
  // The black list comes first, and the report follows if `addBlack` went through. Should the
  // report then fail, the person is already listed and the plain report is enough for another try.
  // A system account gets just a toast: neither request goes out.
  const exposeProcessAddBlack = async () => {
    // Looked up at the tap and before the buttons are turned off, so the return below leaves them
    // usable.
    const person = queryRosterItemByRosterId(suspect);
    if (!person) return;
    // Set before the first `await`, so that a second tap finds both sending buttons off while the
    // requests are under way.
    setDisabled(true);
    if (isSystemAccount(person.rosterId)) addToast(message("/fCn+V"));
    else if (await tellWhenOffline(addBlack(person))) await exposeProcess();
    else setDisabled(false);
  };

  // The branches follow `target.messageType`, of which exactly one applies. Audio is played from
  // `reported.audio` as it stands, while the report carries the part after the mark. Evidence is
  // joined by "," because `Images` takes one string and splits it again.
  return (
    <>
      <FormScroll contentContainerStyle={styles.page}>
        <Text variant="bodyLarge">{`${message("7SbFJV")}: ${label}`}</Text>
        <Line borderColor={colors.outlineVariant} />
        <Labelled label={message("G689Lb")}>
          {target.messageType === "TEXT" && (
            <Text variant="bodyLarge" style={styles.text}>
              {target.messageContent}
            </Text>
          )}
          {target.messageType === "IMAGE" && (
            <Images urls={target.messageContent} width={32} height={32} preview={preview} />
          )}
          {target.messageType === "VIDEO" && (
            <IconButton
              icon="video"
              size={40}
              accessibilityLabel={ownText("playVideo")}
              onPress={() => preview({ kind: "VIDEO", address: reported.video ?? "" })}
            />
          )}
          {target.messageType === "AUDIO" && (
            <AudioRender chatMessage={{ A: reported.audio, L: reported.L }} />
          )}
        </Labelled>
        <Line borderColor={colors.outlineVariant} />
        <Labelled label={message("3fDvYb")}>
          <Images urls={attachments.join(",")} width={32} height={32} preview={preview} />
          {attachments.join(",").length <= EVIDENCE_LENGTH && (
            <IconButton
              icon="plus"
              mode="contained-tonal"
              loading={uploading}
              disabled={uploading}
              accessibilityLabel={`+ ${message("3fDvYb")}`}
              onPress={() => void addEvidence()}
            />
          )}
        </Labelled>
        <Line borderColor={colors.outlineVariant} />
        <View>
          <TextInput
            mode="outlined"
            multiline
            numberOfLines={5}
            maxLength={MAX_LENGTH}
            placeholder={message("rEZGD7")}
            accessibilityLabel={message("rEZGD7")}
            value={exposeText ?? ""}
            onChangeText={setExposeText}
            style={styles.field}
          />
          <HelperText type="info" style={styles.count}>
            {`${exposeText?.length ?? 0}/${MAX_LENGTH}`}
          </HelperText>
        </View>
      </FormScroll>
      <View style={styles.buttons}>
        <Action text={message("pu0x8w")} onPress={() => setStep("ONE")} />
        <Action
          text={message("6kNR/H")}
          disabled={disabled || uploading}
          onPress={() => void exposeProcess()}
        />
        <Action
          text={message("SzGZFa")}
          disabled={disabled || uploading || isSelf}
          onPress={() => void exposeProcessAddBlack()}
        />
      </View>
    </>
  );
}

const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.labelled}>
    <Text variant="bodyLarge">{label}: </Text>
    {children}
  </View>
);

interface ActionProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `props` comes last and carries `disabled` and `onPress` to the button; `text` is taken out, as
 * it is drawn as the child.
 */
const Action = ({ text, ...props }: ActionProps) => (
  <Button mode="contained" compact style={styles.action} labelStyle={styles.label} {...props}>
    {text}
  </Button>
);

interface ImagesProps {
  /** Addresses joined by ",". */
  urls?: string;
  /**
   * At the 32 by 32 used on this page, the `hitSlop` of 6 on each side makes 32 + 12 = 44 to tap.
   */
  width: number;
  height: number;
  preview: InfoProps["preview"];
}

/** Small pictures, each of which a tap shows in full. */
export function Images({ urls = "", width, height, preview }: ImagesProps) {
  // An empty string splits into one empty part, which the filter drops, so no address means no
  // picture. An address must not contain a comma itself, or it would fall apart into two. The
  // place serves as key, since the same address may occur twice.
  return urls
    .split(",")
    .filter(Boolean)
    .map((address, place) => (
      <Pressable
        key={place}
        accessibilityRole="button"
        accessibilityLabel={ownText("viewPicture")}
        hitSlop={6}
        onPress={() => preview({ kind: "IMAGE", address })}
      >
        <Image source={{ uri: address }} style={{ width, height, borderRadius: 4 }} />
      </Pressable>
    ));
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  labelled: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, minHeight: 44 },
  text: { flexShrink: 1 },
  field: { minHeight: 120 },
  count: { textAlign: "right" },
  buttons: { flexDirection: "row", gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  action: { flex: 1, justifyContent: "center", minHeight: 44 },
  label: { fontSize: 10, marginHorizontal: 4 },
});
