import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import type { MqttClient } from "../../platform/mqttClient";

/** The one connection to the chat broker: empty, opening (an id alone) or open. */
export interface MqttData {
  nabriId?: string;
  clientId?: string;
  publishTopic?: string;
  subscribeTopic?: string;
  mqttClient?: MqttClient;
}

export const mqttDataAtom = atom<MqttData>({});

export const getMqttDataAtom = () => cells.get(mqttDataAtom);
export const setMqttDataAtom = (next: MqttData | ((current: MqttData) => MqttData)) =>
  cells.set(mqttDataAtom, next);

/** The own chat id. Screens read it through `useNabriId`, which follows a change of member. */
export const getNabriId = () => getMqttDataAtom().nabriId;

const nabriIdAtom = atom((get) => get(mqttDataAtom).nabriId);

export const useNabriId = () => useAtomValue(nabriIdAtom);
