import { notifyManager, useQuery, type Query } from "@tanstack/react-query";

import { deviceInfoProxy } from "../config/edition";
import { defaultQueryClient, longCachedConfig } from "../query/queryClient";
import type { ApiEnvelope, RequestOptions } from "../request/createHttpClient";
import { getUrl } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";
import { tokenGeneration } from "../request/loginToken";
import { noteMember } from "./logins";

export interface CurrentUser {
  /** Absent, empty or 0: nobody is logged in. */
  id?: number | string;
  nabriId?: string;
  nabriPassword?: string;
  showChatService?: boolean;
  showWithdraw?: boolean;
  showWebSeries?: boolean;
  email?: string;
  expired?: boolean;
}

interface CurrentUserEnvelope extends ApiEnvelope<CurrentUser | undefined> {
  /** The one that the record was asked for under. */
  login?: number;
}

export const currentUserKey = ["/api/public/getCurrentUser"];

/** Every record passes here before it is kept. */
export function recordUnder(
  login: number,
  answer: ApiEnvelope<CurrentUser | undefined>,
): CurrentUserEnvelope {
  // Any other refusal than for want of a login leaves it open who is there.
  if (answer.code !== 0 && answer.code !== -2) return answer;
  noteMember(login, answer.payload?.id);
  return { ...answer, login };
}

async function readRecord(options?: RequestOptions): Promise<CurrentUserEnvelope> {
  const login = tokenGeneration();
  const url = getUrl("/api/public/getCurrentUser", deviceInfoProxy);
  return recordUnder(login, await httpGet<CurrentUser | undefined>(url, options));
}

export const currentUserLoginQueryFn = () => readRecord();

export function useCurrentUserLogin(enabled = true) {
  return useQuery<CurrentUserEnvelope>({
    queryKey: currentUserKey,
    queryFn: currentUserLoginQueryFn,
    ...longCachedConfig,
    enabled,
  });
}

/**
 * Asks who is there where the start got no answer, without a word and without a page that loads anew.
 * An answer about somebody who has left or come since does not count.
 */
export async function askWhoIsThere(): Promise<void> {
  const answer = await readRecord({ showToast: false, status: true });
  const isKnown = defaultQueryClient.getQueryData(currentUserKey) !== undefined;
  if (!isKnown && answer.login === tokenGeneration() && answer.code === 0) {
    defaultQueryClient.setQueryData<CurrentUserEnvelope>(currentUserKey, answer);
  }
}

export async function getCurrentUserLogin(): Promise<CurrentUser> {
  const envelope = await defaultQueryClient.fetchQuery<CurrentUserEnvelope>({
    queryKey: currentUserKey,
    queryFn: currentUserLoginQueryFn,
    ...longCachedConfig,
  });
  return envelope?.payload ?? {};
}

/** Asks anew who is there. An answer that is still under way may be about somebody else. */
export function flushCurrentUserLogin(): Promise<void> {
  void defaultQueryClient.cancelQueries({ queryKey: currentUserKey }, { silent: true });
  return defaultQueryClient.invalidateQueries({ queryKey: currentUserKey });
}

/** The record of who is there, unless it has still to come since it was last asked for. */
export function freshCurrentUser(): CurrentUser | undefined {
  const state = defaultQueryClient.getQueryState<CurrentUserEnvelope>(currentUserKey);
  return state?.data && !state.isInvalidated ? (state.data.payload ?? {}) : undefined;
}

const lastRecord = () => defaultQueryClient.getQueryData<CurrentUserEnvelope>(currentUserKey);

export const memberId = () => lastRecord()?.payload?.id || undefined;

/** The login that `memberId` was asked for under: a newer one may be another member's. */
export const knownUnder = () => lastRecord()?.login;

/**
 * Calls the listener before any screen draws, when the member has logged out or another one has
 * taken the place. Returns the function that stops it.
 */
export function onMemberLeft(listener: () => void): () => void {
  let member = memberId();
  return defaultQueryClient.getQueryCache().subscribe(({ query }) => {
    if (query.queryKey[0] !== currentUserKey[0]) return;
    const now = memberId();
    if (String(now) === String(member)) return;
    const before = member;
    member = now;
    if (before) listener();
  });
}

/**
 * Calls the listener when a member has taken the place of another one, whoever was there in between.
 * Somebody whose login had only run out goes on with what they had begun.
 */
export function onNextMember(listener: () => void): () => void {
  let member = memberId();
  return defaultQueryClient.getQueryCache().subscribe(({ query }) => {
    if (query.queryKey[0] !== currentUserKey[0]) return;
    const before = member;
    member = memberId() ?? before;
    if (before && String(before) !== String(member)) listener();
  });
}

/** Calls the listener whenever somebody else is there than before: another member, a guest, a member. */
export function onOtherMember(listener: () => void): () => void {
  let known: string | undefined;
  return defaultQueryClient.getQueryCache().subscribe(({ query }) => {
    const record = query.queryKey[0] === currentUserKey[0] ? query.state.data : undefined;
    // While the record is on its way, nobody has changed.
    if (!record) return;
    const before = known;
    known = String(memberId() ?? "");
    if (before !== undefined && before !== known) listener();
  });
}

const isMemberBound = ({ queryKey }: Query) => queryKey[0] !== currentUserKey[0];

/**
 * What the cache holds of one member is not for the next one to see. It is asked for anew once the
 * screens know who is there now: a guest's no longer ask for what only members may see, which would
 * lead to the login page.
 */
export function forgetFormerMember(): void {
  const queries = defaultQueryClient.getQueryCache().findAll({ predicate: isMemberBound });
  notifyManager.batch(() => {
    for (const query of queries) query.reset();
    const refetch = () =>
      void defaultQueryClient.refetchQueries(
        { type: "active", predicate: isMemberBound },
        { cancelRefetch: false },
      );
    notifyManager.schedule(() => setTimeout(refetch));
  });
}

/** The record is about somebody who is not there any more, though the server did not tell who is. */
export function forgetCurrentUser(): void {
  if (memberId()) void defaultQueryClient.resetQueries({ queryKey: currentUserKey });
}
