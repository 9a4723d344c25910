import { useQuery } from "@tanstack/react-query";
import { atom, useAtomValue } from "jotai";

import { recordsOf } from "../json/parseJson";
import { cells } from "../cells/cells";
import { defaultQueryClient, shortCachedConfig } from "../query/queryClient";
import { waitForRefreshes } from "../query/waitForRefreshes";
import type { ApiEnvelope } from "../request/createHttpClient";
import { httpGet, httpPost } from "../request/httpClient";

type Id = number | string;

/** A new address as the server takes it. `placeText.ts` tells what pages show of it later. */
export interface ReceiverFields {
  consignee: string;
  address: string;
  zipCode: string;
  phone: string;
  isDefault: boolean;
  areaId: Id;
}

/** Where a parcel goes; one without a `consignee` stands for no address. */
export interface ReceiverAddress extends Partial<Omit<ReceiverFields, "zipCode" | "areaId">> {
  id?: Id;
  /** Province, district and subdistrict, as the server calls them. */
  areaName?: string;
}

/** One entry of a level of the area tree. */
export interface AreaOption {
  name: string;
  value: Id;
}

type ReceiverList = ApiEnvelope<{ content?: ReceiverAddress[] } | undefined>;

const receiverListKey = "/api/receiver/list";

export function useReceiverAddressList(enabled = true) {
  return useQuery<ReceiverList>({ queryKey: [receiverListKey], ...shortCachedConfig, enabled });
}

export const flushReceiveAddressList = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [receiverListKey] });

/** The default address as the list has it; nothing while the list waits to be asked for anew. */
export function listedDefault(): ReceiverAddress | undefined {
  const state = defaultQueryClient.getQueryState<ReceiverList>([receiverListKey]);
  if (state?.isInvalidated) return undefined;
  return recordsOf(state?.data?.payload?.content).find(({ isDefault }) => isDefault);
}

/**
 * The chosen address as the member's book has it by now; where it is gone the default one, or an empty
 * record.
 */
export const receiverIn = (book: ReceiverAddress[], chosen?: ReceiverAddress) =>
  chosen?.id
    ? (book.find(({ id }) => String(id) === String(chosen.id)) ??
      book.find(({ isDefault }) => isDefault) ??
      {})
    : chosen;

const changesAtom = atom(0);

/** Whether a change is on its way: until its answer nobody knows where a parcel has to go. */
export const useAddressesChanging = () => useAtomValue(changesAtom) > 0;

/** Whoever waits for a change finds the list as it is after it, also when the reply got lost. */
async function change(path: string, fields: object): Promise<ApiEnvelope> {
  cells.set(changesAtom, (count) => count + 1);
  try {
    return await httpPost(`/api/receiver/${path}`, fields);
  } finally {
    await waitForRefreshes(flushReceiveAddressList());
    cells.set(changesAtom, (count) => count - 1);
  }
}

export const addReceiverAddress = (fields: ReceiverFields) => change("save", fields);

export const deleteReceiverAddress = (receiverId?: Id) => change("delete", { receiverId });

export const modifyDefaultAddress = (id?: Id) => change("updateDefault", { id });

export const askDefaultReceiver = () =>
  httpGet<ReceiverAddress | null | undefined>("/api/receiver/getDefaultReceiver");

/** An empty record where the member has no default address. */
export async function getDefaultReceiver(): Promise<ReceiverAddress> {
  return (await askDefaultReceiver()).payload ?? {};
}

/** The provinces; with a parent, what lies in it. */
export async function getArea(parentId?: Id): Promise<AreaOption[]> {
  const { payload } = await httpGet<AreaOption[] | null>("/api/public/getArea", {
    params: { parentId },
  });
  return recordsOf(payload);
}
