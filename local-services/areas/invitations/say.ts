import type { ServiceRequest } from "../../http";

/** In the language of whoever asks. */
export const say = ({ headers }: ServiceRequest, thai: string, chinese: string) =>
  headers["x-language"] === "zh_CN" ? chinese : thai;
