import { World } from "./world";

/** The addresses that the app looks for when its build names no others. */
const world = await World.open({
  shop: 4600,
  v3: 4601,
  v4: 4602,
  mqttBrowser: 4603,
  mqtt: 8443,
});

world.sms.onSend = ({ mobile, code }) => console.log(`  SMS to ${mobile}: ${code}`);

console.log(`Local services: ${world.shopUrl}
  Members (mobile / password): 0811111111 / lumora1
    with credit features:      0822222222 / lumora2
    and short dramas:          0833333333 / lumora3
  Codes by SMS appear here.`);
