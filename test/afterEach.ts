import { defaultQueryClient } from "../_lib-native/src/query/queryClient";
import { loadTexts } from "../src/i18n/loadTexts";
import { putNetworkBack } from "./network";

// Loading the app has put the platform's own network in place again.
putNetworkBack();

beforeAll(loadTexts);

afterEach(() => defaultQueryClient.clear());
