import { isChinese, type ServiceRequest } from "../../http";

/** In the language of whoever asks. */
export const say = ({ headers }: ServiceRequest, thai: string, chinese: string) =>
  isChinese(headers) ? chinese : thai;
