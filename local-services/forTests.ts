/*
 * Runs a small HTTP server through which tests open, question and close worlds in one process. A
 * POST without an id opens a world and replies with its id and addresses. Later requests put that
 * id first in their path and a subject second, until DELETE closes the world. The map of worlds
 * ties these requests together, and an unknown id gets a 404. Subjects without a reply of their
 * own end at the list of recorded requests.
 */
import { localCertificate } from "./chat/certificate";
import { directChat } from "./chat/directChat";
import { listen, readRequest, sendReply } from "./http";
import { World, type Order } from "./world";

const worlds = new Map<string, World>();

/**
 * One process for a whole test run. A test file opens a world of its own, asks it what was sent and
 * tells it what the next request is to meet.
 */
const { url } = await listen(Number(process.env.PORT ?? 0), async (message, response) => {
  const { method, path, body } = await readRequest(message);
  const [, id = "", subject] = path.split("/");
  if (method === "POST" && !id) {
    const world = await World.open({ shop: 0, v3: 0, v4: 0, mqtt: 0, mqttBrowser: 0 });
    const name = new URL(world.shopUrl).port;
    worlds.set(name, world);
    const { shopUrl, apiV3Url, apiV4Url } = world;
    const { port: mqttPort, browserUrl: mqttBrowserUrl } = world.chat.broker;
    const mqttCa = localCertificate().cert;
    return sendReply(response, {
      body: { id: name, shopUrl, apiV3Url, apiV4Url, mqttPort, mqttBrowserUrl, mqttCa },
    });
  }
  const world = worlds.get(id);
  if (!world) return sendReply(response, { status: 404, body: "" });
  if (method === "DELETE") {
    // Forgotten before the wait, so a request that arrives during the closing gets a 404.
    worlds.delete(id);
    await world.close();
    return sendReply(response, { body: "" });
  }
  if (subject === "sms") return sendReply(response, { body: world.sms.sent });
  if (subject === "pictures") return sendReply(response, { body: world.pictures.texts });
  if (subject === "orders") world.order(body as unknown as Order);
  if (subject === "release") world.release();
  if (subject === "chat") return sendReply(response, { body: directChat(world.chat, body) });
  if (subject === "say") {
    const answer = await world.say(String(body.line)).then(
      (said) => ({ said }),
      (failure: Error) => ({ failure: failure.message }),
    );
    return sendReply(response, { body: answer });
  }
  // Emptied in place, so the reply below is an empty list.
  if (subject === "forget") world.requests.length = 0;
  const requests = world.requests.map(({ files, ...request }) => ({
    ...request,
    files: files.map(({ data, ...file }) => ({ ...file, size: data.length })),
  }));
  return sendReply(response, { body: requests });
});

console.log(url);
