/*
 * Sets the lint rules, above all who may import whom: the app, its areas, the shared parts under
 * them, the library and its platform folder. Small pattern objects describe what is forbidden, one
 * helper turns a list of them into a rule, and the entries below hand such lists to folders.
 * Entries are read from top to bottom, and for a file that matches several, the last one to set a
 * rule decides.
 */
import { createTypeScriptImportResolver } from "eslint-import-resolver-typescript";
import importX from "eslint-plugin-import-x";
import reactHooks from "eslint-plugin-react-hooks";
import tseslint from "typescript-eslint";

/** What only `platform/` may import; the view layer draws with the rest. */
const devicePackages = [
  "@react-native-async-storage/*",
  "@react-native-firebase/*",
  "@sentry/*",
  "@pchmn/*",
  "barcode-detector",
  "barcode-detector/*",
  "better-sqlite3",
  "expo-application",
  "expo-audio",
  "expo-clipboard",
  "expo-constants",
  "expo-contacts",
  "expo-crypto",
  "expo-device",
  "expo-file-system",
  "expo-image-manipulator",
  "expo-image-picker",
  "expo-intent-launcher",
  "expo-localization",
  "expo-location",
  "expo-media-library",
  "expo-notifications",
  "expo-secure-store",
  "expo-sharing",
  "expo-splash-screen",
  "expo-sqlite",
  "expo-updates",
  "mqtt",
  "react-native-nitro-*",
  "react-native-tcp-socket",
  "react-native-vision-camera",
  "react-native-vision-camera-*",
  "tus-js-client",
  "zxing-wasm/*",
];

const onlyThrough = (patterns) => ({
  "@typescript-eslint/no-restricted-imports": ["error", { patterns }],
});
const library = { group: ["**/_lib-native/**"], message: 'Import from "lib-native".' };
/**
 * Needs at least one step up: `../../app/App` is caught, `./app/App` is not.
 */
const topFloor = { regex: "^(\\.\\./)+app/", message: "app/ knows everybody, nobody knows it." };
/**
 * Accepts `./` as well, since files directly in `src/` reach the areas as `./areas/`.
 */
const areas = { regex: "^(\\.\\./|\\./)+areas/", message: "Areas stand on this, not under it." };
/**
 * `platform/` leaves this out of its own list, and that alone lifts the ban there.
 */
const devices = { group: devicePackages, message: "Device services stand in platform/." };

/** They are imported to start something; everybody else only says what there is. */
const starters = [
  "src/app/App.tsx",
  "src/app/TextsProvider.ts",
  "src/app/iconFonts.web.ts",
  "_lib-native/src/messenger/lifecycle/engine.ts",
  "_lib-native/src/platform/codeReader.ts",
];

/**
 * Keep the broad entries above the narrow ones. The tests come near the end so that their "off"
 * wins over the folder lists; moved up, it would be overruled for tests inside `src/`. Files in
 * `src/app/` have no narrower entry, so they may import the areas but neither device packages nor
 * the library's inside.
 */
export default tseslint.config(
  { ignores: ["node_modules", "dist", "android", "ios", ".expo", "**/*.generated.ts"] },
  ...tseslint.configs.recommended,
  reactHooks.configs.flat["recommended-latest"],
  {
    plugins: { "import-x": importX },
    settings: {
      "import-x/resolver-next": [createTypeScriptImportResolver()],
      // Without these the search for circles looks into no file of ours.
      "import-x/extensions": [".ts", ".tsx", ".js", ".mjs"],
    },
    rules: {
      "import-x/no-cycle": [
        "error",
        { ignoreExternal: true, allowUnsafeDynamicCyclicDependency: true },
      ],
      "@typescript-eslint/no-unused-vars": [
        "error",
        { argsIgnorePattern: "^_", varsIgnorePattern: "^_", ignoreRestSiblings: true },
      ],
      "@typescript-eslint/consistent-type-imports": ["error", { disallowTypeAnnotations: false }],
      "@typescript-eslint/no-namespace": ["error", { allowDeclarations: true }],
      "@typescript-eslint/no-require-imports": ["error", { allow: ["\\.(png|jpg|gif|mp3|wasm)$"] }],
      eqeqeq: "error",
    },
  },
  {
    // The app uses the library through its one door.
    files: ["src/**"],
    rules: onlyThrough([devices, library]),
  },
  {
    files: ["src/areas/**"],
    rules: onlyThrough([devices, library, topFloor]),
  },
  {
    files: ["src/components/**", "src/store/**", "src/i18n/**", "src/*.ts"],
    rules: onlyThrough([devices, library, topFloor, areas]),
  },
  {
    files: ["_lib-native/src/**"],
    rules: onlyThrough([
      devices,
      { group: ["lib-native"], message: "Import the neighbour itself." },
      { regex: "^(\\.\\./)+src/", message: "The library does not know the app." },
    ]),
  },
  {
    files: ["_lib-native/src/platform/**"],
    rules: onlyThrough([
      { group: ["../*", "lib-native"], message: "platform/ knows the phone and nothing else." },
    ]),
  },
  {
    files: ["src/**", "_lib-native/**"],
    ignores: ["**/*.test.ts", "**/*.test.tsx", ...starters],
    rules: {
      "no-restricted-syntax": [
        "error",
        {
          selector: "Program > ExpressionStatement > CallExpression",
          message:
            "A module runs when it is first used, maybe too late: let `startUp()` call this.",
        },
      ],
    },
  },
  {
    files: ["**/*.test.ts", "**/*.test.tsx", "test/**", "src/i18n/*.d.ts"],
    rules: { "@typescript-eslint/no-restricted-imports": "off" },
  },
  {
    files: ["**/*.js", "**/*.mjs", "src/app/localeSupport.ts"],
    rules: { "@typescript-eslint/no-require-imports": "off" },
  },
);
