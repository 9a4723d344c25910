import { createInterface } from "node:readline";

import { World } from "./world";

/** The addresses that the app looks for when its build names no others. */
const world = await World.open(
  { shop: 4600, v3: 4601, v4: 4602, mqttBrowser: 4603, mqtt: 8443 },
  60_000,
);

world.sms.onSend = ({ mobile, code }) => console.log(`  SMS to ${mobile}: ${code}`);

console.log(`Local services: ${world.shopUrl}
Members (mobile / password):
${world.seeds.overview()}
Codes by SMS appear here. Couriers, reviewers and friends take a minute, or a word: type "help".`);

createInterface(process.stdin).on("line", (line) => {
  if (!line.trim()) return;
  world.say(line).then(
    (answer) => console.log(answer),
    (failure: Error) => console.log(failure.message),
  );
});
