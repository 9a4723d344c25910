const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// The browser's database is a WebAssembly module, and it needs the two headers below.
config.resolver.assetExts.push("wasm");
const isolate = (_request, response) => {
  response.setHeader("Cross-Origin-Opener-Policy", "same-origin");
  response.setHeader("Cross-Origin-Embedder-Policy", "credentialless");
};
const isolated = new WeakSet();
config.server.enhanceMiddleware = (middleware) => (request, response, next) => {
  isolate(request, response);
  // The app's own page is answered before this is asked, so the headers have to come in earlier.
  const { server } = request.socket;
  if (!isolated.has(server)) {
    isolated.add(server);
    server.prependListener("request", isolate);
  }
  return middleware(request, response, next);
};

// The library's index names some 300 things; each module runs when it is first used.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Thai and Chinese letters take half the room as they are; every page and phone reads UTF-8.
config.transformer.minifierConfig.output.ascii_only = false;

// `npm run bench` compares the app with a bare shell: the same app around one empty tab.
const bare = process.env.LUMORA_BARE_SHELL
  ? {
      "./RootNavigator": "../../scripts/bench/BareNavigator",
      "./FirstTab": "../../scripts/bench/BareFirstTab",
    }
  : {};

// The crash reporter names its session replay and its feedback forms for browsers, and nothing uses them.
const isForBrowsers = (name) =>
  /^@sentry-internal\/(replay|feedback)|^\.\/feedbackA?[Ss]ync\.js$/.test(name);

config.resolver.resolveRequest = (context, name, platform) => {
  if (isForBrowsers(name)) return { type: "empty" };
  // Its core is imported by some and required by others; both get the same copy.
  const wanted = name === "@sentry/core" ? { ...context, isESMImport: true } : context;
  return context.resolveRequest(wanted, bare[name] ?? name, platform);
};

module.exports = config;
