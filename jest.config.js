/** @type {import("jest").Config} */
module.exports = {
  preset: "jest-expo/android",
  testEnvironment: "<rootDir>/test/environment.js",
  globalSetup: "<rootDir>/test/startServices.js",
  globalTeardown: "<rootDir>/test/stopServices.js",
  setupFiles: ["<rootDir>/test/openWorld.js", "<rootDir>/test/platform.ts"],
  setupFilesAfterEnv: ["<rootDir>/test/afterEach.ts"],
  testMatch: ["**/*.test.ts", "**/*.test.tsx"],
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/android/", "/dist/"],
  moduleNameMapper: { "^lib-native$": "<rootDir>/_lib-native/src/index.ts" },
  restoreMocks: true,
};
