import { defaultQueryClient } from "../_lib-native/src/query/queryClient";
import { removeToken } from "../_lib-native/src/request/loginToken";
import { loadTexts } from "../src/i18n/loadTexts";
import { putNetworkBack } from "./network";

// Loading the app has put the platform's own network in place again.
putNetworkBack();

// Replies come from real servers whenever they come, which React takes for a mistake of the test.
const unasked = /not wrapped in act|finished loading inside a test|inside an `act` scope/;
const showError = console.error;
console.error = (...words: unknown[]) => {
  if (!unasked.test(String(words[0]))) showError(...words);
};

beforeAll(loadTexts);

afterEach(async () => {
  defaultQueryClient.clear();
  await removeToken();
});
