import { ok, type Area } from "../handlers";

/** Opens the developer screen; the app itself holds no code. */
const code = "lumora-dev";

export const developer: Area = () => ({
  "GET /api/v2/public/dev/mode": ({ query }) => ok({ enable: query.code === code }),
});
