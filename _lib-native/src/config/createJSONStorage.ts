import { isRecord, parseJson } from "../json/parseJson";
import { keyValueStore } from "../platform/keyValueStore";

/**
 * Keeps a state cell's record as JSON in the key-value store. Text that is no record gives the
 * cell's default, and a field that an older version did not store takes its default.
 */
export function createJSONStorage<Value extends object>() {
  return {
    async getItem(key: string, initialValue: Value): Promise<Value> {
      const stored = parseJson<unknown>(await keyValueStore.getItem(key), null);
      return isRecord(stored) ? { ...initialValue, ...stored } : initialValue;
    },
    setItem: (key: string, value: Value) => keyValueStore.setItem(key, JSON.stringify(value)),
    removeItem: (key: string) => keyValueStore.removeItem(key),
  };
}
