/*
 * Settles the app's name once, at load, by the kind of build, and gathers the server's address and
 * the company's details for other code to import.
 */
import { getAppConfig, isStoreBuild } from "lib-native";

export const isGooglePlay = isStoreBuild;
export const APP_NAME = isGooglePlay ? "Vandra" : "Lumora";
export const SERVER_URL = getAppConfig().serverUrl;

export { FACEBOOK_CODE, FACEBOOK_URL, LINE_CODE, LINE_URL } from "lib-native";

export const COMPANY_NAME = "บริษัท ลูโมรา (ประเทศไทย) จำกัด";
export const COMPANY_ADDRESS =
  "88 อาคารลูโมราทาวเวอร์ ถนนสุขุมวิท แขวงคลองเตย เขตคลองเตย กรุงเทพมหานคร 10110";
export const SERVICE_EMAIL = "service@lumora.example";
