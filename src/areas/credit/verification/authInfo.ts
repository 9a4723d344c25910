import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, strings, tokenGeneration, waitForRefreshes } from "lib-native";

import { httpGet, httpPost } from "../../../store/shopClient";
import { authInfoKey } from "../authInfoKey";
import { lumoraQueryKey } from "../lumoraQueryKey";
import { flushAuthRejectInfo, type AuthReply } from "./rejectionQueries";

export type Profession = "FUNCTIONARY" | "WHITE_COLLAR" | "STUDENT" | "OTHER";
export type MaritalStatus = "SINGLE" | "MARRIED" | "DIVORCED";
export type Relation = "PARENT" | "SPOUSE" | "CHILDREN" | "FRIEND";

/** What the steps write. In a list of photos a comma follows every address. */
export interface AuthInfoForm {
  /** The last step that was saved; "FINISH" hands the application in. */
  stage?: "stage1" | "stage2" | "stage3" | "FINISH";
  mobileSystem?: "ANDROID";

  profession?: Profession;
  studentCardImg?: string;
  salarySheetImg?: string;
  authBankFlow?: string;
  otherReputationMaterialsImg?: string;
  /** From former versions of the form: carried along until the profession changes. */
  functionaryCardImg?: string;
  employeeCard?: string;
  employment?: string;
  position?: string;
  salary?: string;

  personName?: string;
  phone?: string;
  idCardNo?: string;
  /** "1990-05-07"; old records may hold a Buddhist year. */
  birthday?: string;
  idCardFrontImg?: string;
  idCardBackImg?: string;
  email?: string;
  line?: string;
  facebook?: string;
  registerPhone?: string;
  phoneCaptcha?: string;

  maritalStatus?: MaritalStatus;
  relationShip?: Relation;
  relationName?: string;
  relationPhone?: string;
  relationShip2?: Relation;
  relationName2?: string;
  relationPhone2?: string;

  selfVideoUrl?: string;
}

/** A member's application for credit. Only the server says whose it is and how long the way is. */
export interface MemberAuthInfo extends AuthInfoForm {
  member?: { id?: number | string; mobile?: string | null };
  /** 0: complete without the video of the face. */
  authType?: number;
}

const path = "/api/member/authInfo";

type RecordReply = AuthReply<MemberAuthInfo>;

const ask = async <Data>(request: Promise<unknown>) => (await request) as AuthReply<Data>;

export const authInfoFn = () => ask<MemberAuthInfo>(httpGet(path));

/** The record as the steps have it now, for what ends long after it was drawn. */
export const knownAuthInfo = () =>
  defaultQueryClient.getQueryData<RecordReply>([authInfoKey])?.data ?? undefined;

/** A refused refresh does not take the form away from whoever is filling it in. */
async function refreshedAuthInfo(): Promise<RecordReply> {
  const reply = await authInfoFn();
  return reply.data?.member?.id ? reply : { ...reply, data: knownAuthInfo() };
}

export const useAuthInfo = () => useQuery({ queryKey: [authInfoKey], queryFn: refreshedAuthInfo });

const flushAuthInfo = () => defaultQueryClient.invalidateQueries({ queryKey: [authInfoKey] });

interface Outcome {
  reply: AuthReply;
  /** The server may have taken it all the same. */
  lost: boolean;
}

/** Answers and failures alike say what went wrong: the steps repeat it, and never an empty text. */
async function post(url: string, fields: object): Promise<Outcome> {
  try {
    const reply = await ask(httpPost(url, fields));
    const isMute = reply.code !== 0 && !reply.message;
    return { reply: isMute ? { ...reply, message: strings("requestFalse") } : reply, lost: false };
  } catch (error) {
    const message = (error instanceof Error && error.message) || "Error ";
    return { reply: { code: -1, message }, lost: true };
  }
}

let lastSave: Promise<unknown> = Promise.resolve();

/** What goes out, and the record that it makes. */
type Compose = () => { sent: AuthInfoForm; record?: MemberAuthInfo };

/**
 * One after the other: whoever goes back and on again while a step is still being saved would undo it
 * otherwise. After a lost reply the next one waits for what the server has. Nothing of it reaches
 * somebody who has logged in since.
 */
function inTurn(compose: Compose): Promise<Outcome> {
  const login = tokenGeneration();

  const send = async (): Promise<Outcome> => {
    if (login !== tokenGeneration()) {
      return { reply: { code: -1, message: strings("requestFalse") }, lost: false };
    }
    const { sent, record } = compose();
    const outcome = await post(path, sent);
    if (outcome.reply.code !== 0) return outcome;
    // The next step builds on what was sent, not on what the server tells some time later: a quick
    // member would undo the step before.
    if (record && login === tokenGeneration()) {
      defaultQueryClient.setQueryData<RecordReply>([authInfoKey], { code: 0, data: record });
    }
    void flushAuthInfo();
    if (sent.stage === "FINISH") {
      void defaultQueryClient.invalidateQueries({ queryKey: [lumoraQueryKey] });
    }
    return outcome;
  };

  const outcome = waitForRefreshes(lastSave).then(send);
  lastSave = outcome.then(({ lost }) => (lost ? flushAuthInfo() : undefined));
  return outcome;
}

/** Sends the whole application with a step's own fields over it. */
const save = (form: AuthInfoForm, shown: MemberAuthInfo) =>
  inTurn(() => {
    const { member, ...record } = knownAuthInfo() ?? shown;
    const sent = { ...record, ...form };
    return { sent, record: { member, ...sent } };
  });

export async function saveAuthInfo1(form: AuthInfoForm, record: MemberAuthInfo) {
  const { reply, lost } = await save(form, record);
  if (!lost) await waitForRefreshes(flushAuthRejectInfo());
  return reply;
}

export const saveAuthInfo2 = async (form: AuthInfoForm, record: MemberAuthInfo) =>
  (await save(form, record)).reply;

export async function saveAuthInfo3(form: AuthInfoForm, record: MemberAuthInfo) {
  const { reply } = await save(form, record);
  await waitForRefreshes(flushAuthRejectInfo());
  return reply;
}

export const saveAuthInfo4 = (selfVideoUrl: string, record: MemberAuthInfo) =>
  saveAuthInfo3({ selfVideoUrl, stage: "FINISH" }, record);

/** An address that was given on the way out; the rest of the application stays as it is. */
export async function saveAuthInfoEmail(email: string) {
  const { reply } = await inTurn(() => {
    const sent = { email, stage: "stage1" } as const;
    const known = knownAuthInfo();
    return { sent, record: known && { ...known, ...sent } };
  });
  return reply;
}

/** For a member who has no mobile yet, with the code that was sent to it. */
export async function saveRegisterPhone(registerPhone: string, phoneCaptcha: string) {
  const { reply, lost } = await post(`${path}/saveRegisterPhone`, { registerPhone, phoneCaptcha });
  if (reply.code === 0 || lost) void flushAuthInfo();
  return reply;
}

export const sendRegisterCode = async (mobile: string) =>
  (await post(`${path}/mobileValidSendCode`, { mobile })).reply;

/** What the member does in a step; it never holds up the form. */
export interface AuthInfoEvent {
  imei: string;
  event: "open" | "enter" | "input" | "leave" | "select" | "take" | "album";
  /** The page or the field that it is about. */
  target: string;
  os: "android";
}

export const saveEvent = async (fields: AuthInfoEvent) =>
  (await post(`${path}/event`, fields)).reply;
