// Functions, since the bundler also asks for these settings without naming a file.
const isBrowserDatabase = (file) =>
  /expo-sqlite.web.(WorkerChannel|worker|wa-sqlite.AccessHandlePoolVFS)\./.test(file ?? "");
const isTheming = (file) => /react-theme-provider.lib.createTheming/.test(file ?? "");

module.exports = function (api) {
  const inTests = api.env("test");
  return {
    presets: ["babel-preset-expo"],
    // Node runs the tests as CommonJS, where `import()` has to become a `require`.
    plugins: inTests ? ["@babel/plugin-transform-dynamic-import"] : [],
    overrides: [
      { test: isBrowserDatabase, plugins: ["./plugins/sqliteInBrowsers"] },
      { test: isTheming, plugins: ["./plugins/sameTheme"] },
    ],
  };
};
