/*
 * Decides which question meets a member who wants to leave, going by the state of the identity
 * verification and by the credit features. The result is data only: a finished text, message ids
 * for the two buttons and names for what each answer does, which the screen turns into actions.
 * retentionFor tries its cases in order and gives undefined where none fits; lastWarning then
 * takes its place. The texts for rejected members share one template, filled from a table.
 */
import { message, type MessageId } from "lib-native";

import type { LogoffInfo } from "./logoffInfo";

/** What keeps a member from leaving: the words of the question, and what each answer does. */
export interface Retention {
  text: string;
  confirm: MessageId;
  /** Asks once more, or applies for the deletion at once. */
  confirmed: "ask" | "apply";
  cancel: MessageId;
  cancelled: "freeProduct" | "credit" | "mine" | "benefits";
}

const atOnce = "รับทันทีเครดิตขั้นต่ำ 5,000 บาทได้ค่ะ";
/**
 * Already ends with atOnce, so an entry that uses it must not add that again.
 */
const idPhotos = `กรุณารูปยื่นรูปถ่ายหน้า-หลังบัตรประชาชนที่ชัดเจน ${atOnce}`;

interface Rejection {
  /**
   * An id and not the words: message is called when the question is built, not when the module
   * loads.
   */
  reason: MessageId;
  advice: string;
  /** One blank after the greeting in place of two. */
  close?: boolean;
}

/**
 * The keys are values of rejectType. DUPLICATE_ID is not among them because its advice needs the
 * member's loginMobile.
 */
const rejections: Record<string, Rejection> = {
  UNCLEAR_VIDEO: {
    reason: "QTGOdQ",
    advice: `อัปโหลดวิดีโออีกครั้งด้วยใบหน้าที่ชัดเจน ${atOnce}`,
  },
  UNCLEAR_CERTIFICATE: { reason: "0jkMUm", advice: idPhotos },
  PAYROLL_AND_BANKFLOW_INCOMPLETE: {
    reason: "QHU3jd",
    advice: `โปรดอัปโหลดสลิปเงินเดือนที่สมบูรณ์พร้อมชื่อของคุณ  ${atOnce}`,
  },
  NON_PERSONAL_PAYROLL: {
    reason: "6ElGqU",
    advice: `กรุณายื่นสลิปเงินเดือนหรือรายเสตเม้นธนาคารของตัวเอง ${atOnce}`,
  },
  CERTIFICATE_NOT_CONFORM: { reason: "hOZjKr", advice: idPhotos },
  UNCLEAR_ID: { reason: "yv/C4R", advice: idPhotos },
  BOTH_SIDES_OF_ID_CARD: { reason: "LciGtA", advice: idPhotos },
  NOT_USER_SELF: {
    reason: "wW3Tat",
    advice: `กรุณาใช้บัตรประชาชนตัวเองในการยื่นการรับรอง ${atOnce}`,
    close: true,
  },
};

const rejectAuthUserProcess = ({ reason, advice, close = false }: Rejection) =>
  `เรียนผู้ใช้ที่เคารพ${close ? " " : "  "}เพราะคุณ [${message(reason)}] ไม่ผ่านการรับรอง ${advice}`;

/** The first question that fits the member; without one there is only the last warning. */
export function retentionFor(info: LogoffInfo, isCredit: boolean): Retention | undefined {
  const { userType, rejectType, loginMobile } = info;
  // Without "as const" both values would widen to string and no longer fit Retention.
  const leave = { confirm: "PGp/J1", confirmed: "ask" } as const;

  // Stands before the check for credit features, so an unverified member gets this offer with or
  // without them.
  if (userType === "UN_AUTHED") {
    return { ...leave, text: message("Ahhj+Z"), cancel: "GIAuVm", cancelled: "freeProduct" };
  }
  if (!isCredit) return undefined;
  // Same text and confirm button as in lastWarning, which is why confirming applies at once. Only
  // the other answer differs: it leads to the gifts.
  if (userType === "AUTHED") {
    return {
      text: message("DUnYaj"),
      confirm: "xRWjii",
      confirmed: "apply",
      cancel: "leDj9d",
      cancelled: "benefits",
    };
  }
  if (userType !== "AUTH_REJECT" || !rejectType) return undefined;
  // Only own keys count; a rejectType such as "constructor" would otherwise find an inherited
  // function.
  if (Object.hasOwn(rejections, rejectType)) {
    const text = rejectAuthUserProcess(rejections[rejectType]!);
    return { ...leave, text, cancel: "9RDfFY", cancelled: "credit" };
  }
  // The advice ends with the account's number, so without one there is no question.
  if (rejectType !== "DUPLICATE_ID" || !loginMobile) return undefined;
  const advice = `กรุณาเข้าสู่ระบบด้วยบัญชีที่ผ่านการรับรองด้วยบัตรประชาชนตัวเองของLumora บัญชี: ${loginMobile}`;
  const text = rejectAuthUserProcess({ reason: "sJYu9V", advice, close: true });
  return { ...leave, text, cancel: "jxD+iQ", cancelled: "mine" };
}

/** The last warning before the application. */
export const lastWarning = (): Retention => ({
  text: message("DUnYaj"),
  confirm: "xRWjii",
  confirmed: "apply",
  cancel: "jxD+iQ",
  cancelled: "mine",
});
