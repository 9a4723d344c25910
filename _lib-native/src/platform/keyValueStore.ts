import AsyncStorage from "@react-native-async-storage/async-storage";
import * as SecureStore from "expo-secure-store";

/** Whoever holds one of these is the member, so they are stored encrypted. */
const secrets = new Set(["Authorization", "LoginToken"]);

/** Small texts that outlive the process. */
export const keyValueStore = {
  getItem(key: string): Promise<string | null> {
    return secrets.has(key) ? SecureStore.getItemAsync(key) : AsyncStorage.getItem(key);
  },
  async setItem(key: string, value: string): Promise<void> {
    await (secrets.has(key)
      ? SecureStore.setItemAsync(key, value)
      : AsyncStorage.setItem(key, value));
  },
  async removeItem(key: string): Promise<void> {
    await (secrets.has(key) ? SecureStore.deleteItemAsync(key) : AsyncStorage.removeItem(key));
  },
};
