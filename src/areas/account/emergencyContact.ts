import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, httpPost, type ApiEnvelope } from "lib-native";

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

export async function addMissingEmergencyContact(contact: EmergencyContact) {
  const reply = await httpPost(
    "/api/v2/member/underwriting/contact/add_emergency_contact",
    contact,
  );
  await defaultQueryClient.invalidateQueries({ queryKey: missingContactKey });
  return reply;
}
