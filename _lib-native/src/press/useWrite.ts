import { NavigationContext } from "@react-navigation/native";
import { useIsMutating, type Mutation } from "@tanstack/react-query";
import { useContext, useId } from "react";

import { cells } from "../cells/cells";
import { ownText } from "../i18n/ownTexts";
import { crashReporter } from "../platform/crashReporter";
import { defaultQueryClient } from "../query/queryClient";
import { waitForRefreshes } from "../query/waitForRefreshes";
import { RequestFailure, type ApiEnvelope } from "../request/createHttpClient";
import { failAfter } from "../request/failAfter";
import {
  addOutcomeToast,
  addUrgentToast,
  claimToast,
  dropFormerToast,
  toastCountAtom,
} from "../toast/toast";
import { useCurrentUserLogin } from "../user/currentUser";
import { isHere, isStillHere, ownerNow, type Owner } from "../user/owner";
import { doubleTap } from "./useSeen";
import { useStillOpen } from "./useStillOpen";

/** Without an answer for so long, the reply counts as lost: nobody waits for ever to try again. */
const patience = 60_000;

/** The page that tells whether a write has arrived. */
export interface Records {
  title: () => string;
  /** Its list begins anew: former rows must not pass for the answer. */
  forget: () => unknown;
}

/** One whose reply got lost may have arrived all the same. */
export type Outcome = "done" | "refused" | "lost";

const outcomeOf = ({ code }: ApiEnvelope<unknown>): Outcome => (code === 0 ? "done" : "refused");

export interface Write<Payload> {
  /** `isSameNow`, or an upload, as long as it takes. False: it failed and was told; nothing is sent. */
  prepare?: () => Promise<boolean>;
  /** The request, with all that must follow it also when nobody waits. */
  send: () => Promise<ApiEnvelope<Payload>>;
  /** Reads anew all that it changes, the page's own terms included. Always runs. */
  changes: (refused: boolean, outcome: Outcome) => Promise<unknown>;
  records: Records;
  /** Forgets what was chosen for it. */
  spent: () => unknown;
  /** What became of it, as a toast. */
  done: (reply: ApiEnvelope<Payload>) => string | undefined;
  /** In place of that toast, where the page is in front. */
  next?: (reply: ApiEnvelope<Payload>) => unknown;
  /** It goes on only with what `changes` has brought. */
  waits?: boolean;
  /** In place of the server's message. */
  refused?: (reply: ApiEnvelope<Payload>) => unknown;
}

/** Whether it may be the present member's: nothing of theirs is sent twice while a login is still unclear. */
const isOwn = ({ meta }: Mutation) => isHere(meta?.owner as Owner) !== false;

const sameWrites = (...about: string[]) => ({
  mutationKey: ["write", ...about],
  exact: about.length > 0,
  predicate: isOwn,
});

/**
 * Runs once all that the member has under way now has settled. Returns what stops it; nothing where
 * nothing is.
 */
export function afterWrites(run: () => void): (() => void) | undefined {
  const cache = defaultQueryClient.getMutationCache();
  const running = cache.findAll({ ...sameWrites(), status: "pending" });
  if (running.length === 0) return undefined;
  const stop = cache.subscribe(() => {
    if (running.some(({ state }) => state.status === "pending")) return;
    stop();
    run();
  });
  return stop;
}

const lookFirst = ({ title }: Records) => ownText("lookFirst", { page: title() });

/** An HTTP error of this kind says that the server did not take the request. */
const isRefusal = (error: unknown) =>
  error instanceof RequestFailure && Math.floor((error.details.status ?? 0) / 100) === 4;

function report(error: unknown) {
  // The request layer has told the person what failed on its way.
  if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "write" });
}

/** What follows a write is no reason to call it lost. */
async function follow(step: () => unknown) {
  try {
    await step();
  } catch (error) {
    report(error);
  }
}

interface Press {
  owner: Owner;
  /** The write and its form, by which toasts about them are known. */
  names: string[];
  /** Whether whoever has pressed still looks at the page. */
  isInFront: () => boolean;
  /** What has been said about it last. */
  told?: string;
}

/** Returns nothing where nothing was sent, or where its member has left. */
async function run<Payload>(write: Write<Payload>, press: Press): Promise<Outcome | undefined> {
  const { owner, names, isInFront } = press;
  const isThere = () => isStillHere(owner);
  const { changes, records, done, next, refused } = write;
  const refresh = (outcome: Outcome) =>
    waitForRefreshes(
      follow(async () => (await isThere()) && (await changes(outcome === "refused", outcome))),
    );
  const tell = (text: string | undefined) => {
    if (text) addOutcomeToast(text);
  };
  const toasts = cells.get(toastCountAtom);
  const claim = () => {
    press.told = claimToast(names, toasts) ?? press.told;
  };
  /** Another write may speak in the next moment. */
  const say = (step: () => unknown) =>
    follow(() => {
      const rest = step();
      claim();
      return rest;
    });

  const lose = (): Outcome => {
    void follow(records.forget);
    addUrgentToast(lookFirst(records));
    claim();
    void refresh("lost");
    return "lost";
  };
  /** Where it never becomes known who is there, whoever has pressed may be back. */
  const leave = (isSame: boolean | undefined) => (isSame === undefined ? lose() : undefined);

  try {
    if (write.prepare && !(await write.prepare())) return undefined;
  } catch (error) {
    report(error);
    return undefined;
  }
  if (!(await isThere())) return undefined;

  // Beside a success, nobody is to read any more what became of the try before.
  dropFormerToast(names);
  const answer = write.send();
  let reply: ApiEnvelope<Payload>;
  try {
    reply = await failAfter(patience, answer).finally(claim);
  } catch (error) {
    report(error);
    const isSame = await isThere();
    if (isSame === false) return undefined;
    if (isSame && isRefusal(error)) {
      void refresh("refused");
      return "refused";
    }
    // It may still come.
    void answer.then(
      (late) => refresh(outcomeOf(late)),
      () => undefined,
    );
    return lose();
  }

  let isSame = await isThere();
  if (!isSame) return leave(isSame);
  const outcome = outcomeOf(reply);
  const refreshed = refresh(outcome);
  if (outcome === "refused") {
    if (refused) await waitForRefreshes(say(() => refused(reply)));
    else if (reply.code !== -2) tell(reply.message);
    claim();
    return outcome;
  }
  await follow(write.spent);
  if (write.waits) await refreshed;
  isSame = await isThere();
  if (!isSame) return leave(isSame);
  await say(() => (next && isInFront() ? next(reply) : tell(done(reply))));
  claim();
  return outcome;
}

/** Whether the member has this under way, from whichever page. */
export function useSending(about: string): boolean {
  // With another member there, it is looked up anew.
  useCurrentUserLogin();
  return useIsMutating(sameWrites(about)) > 0;
}

/**
 * The one way to send what orders, pays, draws, moves coins, claims or publishes. `about` says what is
 * done to what, as the member has chosen it, without what is new at each try. The write outlives its page:
 * while it runs, `sending` is true on every page with the same `about`, and a press there sends nothing.
 * The press gives what has been said about it in the end.
 */
export function useWrite<Args extends unknown[], Payload>(
  about: string,
  write: (...args: Args) => Write<Payload>,
): [send: (...args: Args) => Promise<string | undefined>, sending: boolean] {
  const isOpen = useStillOpen();
  const navigation = useContext(NavigationContext);
  const form = useId();
  const sending = useSending(about);

  const isInFront = () => isOpen() && navigation?.isFocused() !== false;

  const send = async (...args: Args) => {
    const cache = defaultQueryClient.getMutationCache();
    const same = sameWrites(about);
    // Two quick taps come before anything is drawn anew. A line that breaks at once is quicker still: the
    // second tap is none of somebody who has read where to look.
    const isSecondTap = cache.findAll(same).some(({ state }) => {
      const age = Math.abs(Date.now() - state.submittedAt);
      return state.status === "pending" || (state.data === "lost" && age < doubleTap);
    });
    if (isSecondTap) return undefined;
    const owner = ownerNow();
    const press: Press = { owner, names: [about, form], isInFront };
    await cache
      .build(defaultQueryClient, {
        mutationKey: same.mutationKey,
        meta: { owner },
        mutationFn: () => run(write(...args), press),
      })
      .execute(undefined);
    return press.told;
  };
  return [send, sending];
}
