import { isRecord, parseJson } from "../json/parseJson";
import { keyValueStore } from "../platform/keyValueStore";

/**
 * Keeps a state cell's record as JSON in the key-value store. Text that is no record gives the
 * cell's default, and a field that an older version did not store takes its default. So does what the
 * phone cannot read any more: whoever waits for the record would wait for ever.
 */
export function createJSONStorage<Value extends object>() {
  return {
    async getItem(key: string, initialValue: Value): Promise<Value> {
      const text = await keyValueStore.getItem(key).catch(() => null);
      const stored = parseJson<unknown>(text, null);
      return isRecord(stored) ? { ...initialValue, ...stored } : initialValue;
    },
    setItem: (key: string, value: Value) => keyValueStore.setItem(key, JSON.stringify(value)),
    removeItem: (key: string) => keyValueStore.removeItem(key),
  };
}
