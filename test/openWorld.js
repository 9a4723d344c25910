/** Each test file talks to a world of its own, over the real network. */
module.exports = async function openWorld() {
  const reply = await global.__network.fetch(process.env.LUMORA_TEST_SERVICES, { method: "POST" });
  global.__world = await reply.json();
};
