// The app's days are those of its users, wherever the tests run.
process.env.TZ = "Asia/Bangkok";

/** @type {import("jest").Config} */
module.exports = {
  preset: "jest-expo/android",
  testEnvironment: "<rootDir>/test/environment.js",
  globalSetup: "<rootDir>/test/startServices.js",
  globalTeardown: "<rootDir>/test/stopServices.js",
  setupFiles: [
    "react-native-gesture-handler/jestSetup",
    "<rootDir>/test/openWorld.js",
    "<rootDir>/test/platform.ts",
  ],
  setupFilesAfterEnv: ["<rootDir>/test/afterEach.ts"],
  testMatch: ["**/*.test.ts", "**/*.test.tsx"],
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/android/", "/dist/"],
  moduleNameMapper: {
    "^lib-native$": "<rootDir>/_lib-native/src/index.ts",
    // Its build for phones is for phones only.
    "^mqtt$": "<rootDir>/node_modules/mqtt/build/index.js",
  },
  // Packages that come as ES modules, which Node does not take here.
  transformIgnorePatterns: [
    "/node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|react-navigation|@react-navigation|react-redux|standard-navigation|@pchmn|@shopify|@gorhom)[-/]?)",
    "/node_modules/react-native-reanimated/plugin/",
    "/node_modules/@react-native/babel-preset/",
  ],
  testTimeout: 240_000,
  // Each test file draws the whole app beside servers of its own.
  maxWorkers: "60%",
  restoreMocks: true,
};
