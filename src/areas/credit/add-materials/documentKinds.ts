/*
 * Decides which papers a member is asked for, under which label, in which order, and how many
 * photos each may have. The lists are built once from shared pieces, and documentKinds hands out
 * the same array each time, so callers must not change it.
 */
import type { StringKey } from "lib-native";

/** A kind of paper, by the server's field names. */
export type DocumentField =
  | "studentDutiesImg"
  | "certificateHonorImg"
  | "graduationCert"
  | "houseDeedImg"
  | "DriverLicenseImg"
  | "contractImg"
  | "salaryCertificateImg"
  | "bankFlow"
  | "otherInfo"
  | "creditCardImg"
  | "creditInfoImg"
  | "vehicleInformationImg"
  | "socialInsuranceImg"
  | "otherCreditInfo";

interface DocumentKind {
  field: DocumentField;
  label: StringKey;
}

/**
 * Spread into both lists, so an entry added here appears for students and for everyone else.
 */
const shared: DocumentKind[] = [
  { field: "otherInfo", label: "limit_otherInfo" },
  { field: "creditCardImg", label: "limit_creditCard" },
  { field: "creditInfoImg", label: "limit_zhengXin" },
];

/**
 * Kept apart from shared because it closes both lists, while others have two more papers in
 * between.
 */
const otherCredit: DocumentKind = {
  field: "otherCreditInfo",
  label: "member_info_otherCreditInfo",
};

const ofStudents: DocumentKind[] = [
  { field: "studentDutiesImg", label: "limit_add_bankFlow" },
  { field: "certificateHonorImg", label: "limit_certificate" },
  ...shared,
  otherCredit,
];

/**
 * Used for any profession but exactly "STUDENT", a missing one included.
 */
const ofOthers: DocumentKind[] = [
  { field: "graduationCert", label: "limit_graduation_cert" },
  { field: "houseDeedImg", label: "limit_house" },
  { field: "DriverLicenseImg", label: "limit_driving" },
  { field: "contractImg", label: "limit_labor" },
  { field: "salaryCertificateImg", label: "limit_salary" },
  { field: "bankFlow", label: "limit_bankFlow" },
  ...shared,
  { field: "vehicleInformationImg", label: "limit_vehicle" },
  { field: "socialInsuranceImg", label: "limit_social" },
  otherCredit,
];

/** The papers that a member can send, in their order on the page. */
export const documentKinds = (profession?: string) =>
  profession === "STUDENT" ? ofStudents : ofOthers;

/**
 * useDocumentPhotos chooses its "full" toast by comparing this number with 2, so a new limit needs
 * a matching text there.
 */
export const mostPhotos = (field: DocumentField) => (field === "otherCreditInfo" ? 2 : 5);
