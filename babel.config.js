// Functions, since the bundler also asks for these settings without naming a file.
const isBrowserDatabase = (file) =>
  /expo-sqlite.web.(WorkerChannel|worker|wa-sqlite.AccessHandlePoolVFS)\./.test(file ?? "");
const isTheming = (file) => /react-theme-provider.lib.createTheming/.test(file ?? "");

// In the built app each module runs when it is first used (metro.config.js), and so it does in tests. Their
// own helpers run at once: within a test it is too late to add hooks, or to keep the real clock.
const runsWhenUsed = (name) =>
  name === "lib-native" || (name.startsWith(".") && !name.includes("/test/"));

module.exports = function (api) {
  const inTests = api.env("test");
  return {
    presets: [["babel-preset-expo", inTests ? { lazyImports: runsWhenUsed } : {}]],
    // Node runs the tests as CommonJS, where `import()` has to become a `require`.
    plugins: inTests ? ["@babel/plugin-transform-dynamic-import"] : [],
    overrides: [
      { test: isBrowserDatabase, plugins: ["./plugins/sqliteInBrowsers"] },
      { test: isTheming, plugins: ["./plugins/sameTheme"] },
    ],
  };
};
