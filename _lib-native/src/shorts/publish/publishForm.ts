import { useRef, useState } from "react";

import type { MessageId } from "../../i18n/texts";
import { useShortConfig, useShortsType } from "../capture";
import type { ShortsPublishRequest } from "../shortsServices";

export interface PublishForm {
  values: ShortsPublishRequest;
  change: <Field extends keyof ShortsPublishRequest>(
    field: Field,
    value: ShortsPublishRequest[Field],
  ) => void;
  /** As it is now, for what was begun some time ago. */
  read: () => ShortsPublishRequest;
}

export const yesOrNo = (allowed: boolean) => (allowed ? "Y" : "N");

/** What is told about a short. It begins with the choices that stand when the page opens. */
export function usePublishForm(): PublishForm {
  const type = useShortsType();
  const { canDownload, canComment, canTransfer } = useShortConfig();
  const [values, setValues] = useState<ShortsPublishRequest>(() => ({
    shortsType: type || "VIDEO",
    original: "SELF",
    title: "",
    description: "",
    coverUrl: "",
    coverBlurHash: "",
    originalUrl: "",
    visiblePermission: "ALL",
    downloadPermission: yesOrNo(canDownload),
    commentPermission: yesOrNo(canComment),
    forwardPermission: yesOrNo(canTransfer),
  }));
  const newest = useRef(values);

  return {
    values,
    change(field, value) {
      newest.current = { ...newest.current, [field]: value };
      setValues(newest.current);
    },
    read: () => newest.current,
  };
}

interface Permission {
  icon: string;
  title: MessageId;
}

/** An entry of the sheet that asks who may see a short. */
export type PermissionItem = Permission &
  (
    | { type: "segment1"; key: ShortsPublishRequest["visiblePermission"] }
    /** Leads to a sheet of its own, where people are chosen. */
    | { type: "segment2"; key: "PARTSHOW" | "NOTSHOW" }
  );

export const permissions: PermissionItem[] = [
  { key: "ALL", icon: "lock-open-outline", title: "hW99Rt", type: "segment1" },
  { key: "PRIVATE", icon: "lock-outline", title: "tuJAx5", type: "segment1" },
];
