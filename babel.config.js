module.exports = function (api) {
  const inTests = api.env("test");
  return {
    presets: ["babel-preset-expo"],
    // Node runs the tests as CommonJS, where `import()` has to become a `require`.
    plugins: inTests ? ["@babel/plugin-transform-dynamic-import"] : [],
    overrides: [{ test: /expo-sqlite.web.WorkerChannel/, plugins: ["./plugins/sqliteInBrowsers"] }],
  };
};
