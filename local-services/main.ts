/*
 * Starts one world at fixed ports for use by hand and prints what a person needs to try the app:
 * addresses, members and links. From then on it shows each SMS in the console and hands every line
 * typed there to the world, printing the answer.
 */
import { createInterface } from "node:readline";

import { chatEditionLinks, pathsOf } from "../_lib-native/src/navigation/chatEditionLinks";
import { World } from "./world";

/** The addresses that the app looks for when its build names no others. */
const world = await World.open(
  { shop: 4600, v3: 4601, v4: 4602, mqttBrowser: 4603, mqtt: 8443 },
  60_000,
);

world.sms.onSend = ({ mobile, code }) => console.log(`  SMS to ${mobile}: ${code}`);

world.sms.onTell = (mobile, text) => console.log(`  SMS to ${mobile}: ${text}`);

console.log(`Local services: ${world.shopUrl}
Members (mobile / password):
${world.seeds.overview()}
Deleting an account: http://localhost:8081/pages/logoff/logoff
Phone contacts for browsers: ${world.shopUrl}/sample/contacts.vcf
QR codes to scan, with their links: ${world.shopUrl}/sample/codes
Codes by SMS appear here. Couriers, reviewers and friends take a minute, or a word: type "help".`);

const links = pathsOf(chatEditionLinks).map((path) => `  http://localhost:8081/${path}`);
if (links.length > 0) console.log(["Screens of the chat edition:", ...links].join("\n"));

createInterface(process.stdin).on("line", (line) => {
  if (!line.trim()) return;
  // A failed command is printed too; left unhandled, its rejection would end the process and the
  // world with it.
  world.say(line).then(
    (answer) => console.log(answer),
    (failure: Error) => console.log(failure.message),
  );
});
