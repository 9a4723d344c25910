const { withAndroidManifest } = require("expo/config-plugins");

/**
 * Android answers "can this link be opened?" only for schemes that the manifest declares.
 * The share sheet asks it for messages, and the store pages are opened through the store's scheme.
 */
const schemes = ["sms", "smsto", "line", "fb-messenger", "market", "nabri"];

module.exports = function withLinkQueries(config) {
  return withAndroidManifest(config, (manifestConfig) => {
    const { manifest } = manifestConfig.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    // A manifest has one element for them, which is there already.
    const [queries = {}] = manifest.queries ?? [];
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intent] }];
    return manifestConfig;
  });
};
