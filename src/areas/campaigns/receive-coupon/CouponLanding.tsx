import type { UseQueryResult } from "@tanstack/react-query";
import { Image } from "expo-image";
import {
  addToast,
  type ApiEnvelope,
  failAfter,
  LoadingPage,
  message,
  navigate,
  ownText,
  type Records,
  Spinner,
  useCurrentUserLogin,
  useOnePress,
  useQuestion,
  useRetry,
  useStillOpen,
  useWrite,
} from "lib-native";
import { useEffect, useEffectEvent, useRef } from "react";
import { Pressable, StyleSheet, type ImageSourcePropType } from "react-native";

import { useVerification } from "../../credit/verification/useVerification";
import type { CouponReceiveState } from "../freeCoupons";

type Reply = ApiEnvelope<CouponReceiveState | null | undefined>;

interface CouponLandingProps {
  /** How the member stands with the coupon. */
  state: UseQueryResult<Reply>;
  /** The picture of the app, where the campaign has none. */
  picture: ImageSourcePropType;
  label: string;
  receive: (state: CouponReceiveState) => Promise<Reply>;
  /** Where the coupon ends up. */
  records: Records;
  /** After a receipt, and when its answer got lost. */
  refresh: () => Promise<unknown>;
  /** Only members who have been verified may have it. */
  asksForVerification?: boolean;
  /** Where a received coupon is used. */
  use: { text: string; open: () => void };
}

/** So long a tap waits to hear how the member stands. */
const patience = 30_000;

/** One picture, one tap: the member has the coupon, or reads what is missing. */
export function CouponLanding(props: CouponLandingProps) {
  const { state, picture, label, receive, records, refresh, asksForVerification, use } = props;
  const user = useCurrentUserLogin().data?.payload;
  const [verify, waits] = useVerification();
  const onRetry = useRetry(state);
  const isStillOpen = useStillOpen();
  const [askQuestion, dialog] = useQuestion();
  useNewMember(user?.id, () => state.isEnabled && void state.refetch());

  const ask = (texts: CouponReceiveState, text: string, act?: () => void) =>
    askQuestion({
      title: texts.messageTitle,
      text: texts.messageContent,
      answers: [...(act ? [{ text: message("jxD+iQ") }] : []), { text, act }],
      dismissable: false,
    });

  /** The page's own texts say how to log in or get verified, whatever a later answer says. */
  const handle = (answer: CouponReceiveState, loaded: CouponReceiveState) => {
    switch (answer.status) {
      case "NO_LOGIN":
        return ask(loaded, message("ugBqfR"), () => navigate("Login"));
      case "NO_AUTH":
        if (!asksForVerification) return;
        return ask(loaded, message("r1pkA/"), verify);
      case "NO_COUPON":
        return ask(answer, message("7HDCCc"));
      case "RECEIVED":
        return ask(answer, use.text, use.open);
    }
  };

  const [claim, claiming] = useWrite(label, (loaded: CouponReceiveState) => {
    const showAnswer = ({ payload }: Reply) => payload && handle(payload, loaded);
    return {
      send: () => receive(loaded),
      changes: refresh,
      records,
      spent: () => undefined,
      done: ({ payload, message }) => payload?.messageTitle ?? message,
      next: showAnswer,
      refused: (reply) => {
        if (reply.message) addToast(reply.message);
        showAnswer(reply);
      },
    };
  });

  const [tap, asking] = useOnePress(async () => {
    if (claiming) return;
    // Right after a login, the answer that counts is still on its way; without one it is asked for anew.
    const failed = state.isError || (!!state.data && !state.data.payload);
    const answer =
      state.isFetching || failed
        ? await failAfter(patience, state.refetch({ cancelRefetch: false })).catch(() => undefined)
        : state;
    if (!answer) return isStillOpen() && addToast(ownText("loadFailed"));
    const reply = answer.data;
    const loaded = reply?.payload;
    if (!loaded) return reply?.message && addToast(reply.message);
    handle(loaded, loaded);
    if (loaded.status === "READY") void claim(loaded);
  });

  const busy = asking || claiming || waits;

  if (state.isLoading) return <LoadingPage onRetry={onRetry} />;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityState={{ busy }}
        style={styles.page}
        onPress={() => void tap()}
      >
        <Image
          source={state.data?.payload?.backgroundAdUrl || (picture as number)}
          contentFit="cover"
          style={styles.picture}
        />
        {busy && <Spinner size="large" style={styles.waits} />}
      </Pressable>
      {dialog}
    </>
  );
}

/** Somebody who has logged in on the way stands differently. */
function useNewMember(id: number | string | undefined, run: () => void): void {
  const known = useRef(id);
  const tell = useEffectEvent(run);
  useEffect(() => {
    if (known.current !== id) tell();
    known.current = id;
  }, [id]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { flex: 1, borderRadius: 10 },
  // Seen on any picture.
  waits: {
    position: "absolute",
    top: "45%",
    alignSelf: "center",
    padding: 12,
    borderRadius: 32,
    backgroundColor: "#FFFFFF",
  },
});
