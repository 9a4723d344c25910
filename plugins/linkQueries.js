const { withAndroidManifest } = require("expo/config-plugins");

/**
 * Android answers "can this link be opened?" only for schemes that the manifest declares.
 * The share sheet asks it for messages, and the store pages are opened through the store's scheme.
 */
const schemes = ["sms", "smsto", "line", "fb-messenger", "market", "https", "nabri"];

module.exports = function withLinkQueries(config) {
  return withAndroidManifest(config, (manifestConfig) => {
    const { manifest } = manifestConfig.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return manifestConfig;
  });
};
