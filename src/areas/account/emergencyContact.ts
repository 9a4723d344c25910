/*
 * Reads whether an emergency contact is still asked for, and sends one in. Adding one reads that
 * answer and the credit anew, so screens that show them follow.
 */
import { useQuery } from "@tanstack/react-query";
import {
  type ApiEnvelope,
  defaultQueryClient,
  httpPost,
  refreshWhenLost,
  waitForRefreshes,
} from "lib-native";

import { refreshCredit } from "../credit/refreshCredit";

/**
 * The query below names no function of its own, so the client's default one has to work from this
 * key alone.
 */
const missingContactKey = ["/api/v2/member/underwriting/contact/missing_emergency_contact"];

export const useMissingEmergencyContact = () =>
  useQuery<ApiEnvelope<{ emergencyContactsRequired?: boolean } | null | undefined>>({
    queryKey: missingContactKey,
  });

export interface EmergencyContact {
  name: string;
  phone: string;
  relationType: "PARENT" | "SPOUSE" | "CHILDREN" | "FRIEND";
}

/** Somebody to call may bring a higher limit. */
const refresh = () =>
  Promise.all([
    defaultQueryClient.invalidateQueries({ queryKey: missingContactKey }),
    refreshCredit(),
  ]);

export async function addMissingEmergencyContact(contact: EmergencyContact) {
  const reply = await refreshWhenLost(
    httpPost("/api/v2/member/underwriting/contact/add_emergency_contact", contact),
    refresh,
  );
  // A reply with any code gets this far; the caller has it only after this wait.
  await waitForRefreshes(refresh());
  return reply;
}
