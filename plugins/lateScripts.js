const { createHash } = require("node:crypto");

const isShared = ({ type, filename }) => type === "js" && /\/__common-/.test(filename);
const isAsync = ({ data }) => Boolean(data.data.asyncType);

/**
 * A module that the start script asks for by `import()` may stand in the shared script, too. While that
 * came first, it needed no address; now it would be missing for whoever is quick.
 */
function withAddress(source, module, target, address) {
  const map = new RegExp(`(\\},${module},\\{[^{}]*?)(?:,"paths":\\{([^{}]*)\\})?\\}`);
  const changed = source.replace(map, (_, ids, paths) => {
    const all = [`"${target}":"${address}"`, ...(paths ? [paths] : [])];
    return `${ids},"paths":{${all.join(",")}}}`;
  });
  // A build that the bundler writes differently one day must fail here, not on somebody's screen.
  if (changed === source) throw new Error(`No place for the address of module ${target}`);
  return changed;
}

/**
 * Expo puts what several pages share into one script, and has the browser load it before the app
 * starts. The first page needs nothing of it: here it comes with the first other page instead. The
 * start script learns its address, and which pages can do without it (`src/app/lateScripts.web.ts`).
 */
module.exports = function withLateScripts(serialize) {
  const serializeLate = async (entry, preModules, graph, options) => {
    const result = await serialize(entry, preModules, graph, options);
    const scripts = result.artifacts?.filter(({ type }) => type === "js") ?? [];
    const shared = scripts.find(isShared);
    const start = scripts.find(({ metadata }) => metadata.requires.includes(shared?.filename));
    if (!shared || !start) return result;

    const inShared = new Set(shared.metadata.modulePaths);
    const needsShared = (path) =>
      [...(graph.dependencies.get(path)?.dependencies.values() ?? [])].some((dependency) =>
        inShared.has(dependency.absolutePath),
      );
    const alone = scripts.filter(
      ({ metadata }) => metadata.isAsync && !metadata.modulePaths.some(needsShared),
    );
    const address = ({ filename }) => `/${filename}`;
    const late = { shared: address(shared), alone: [shared, ...alone].map(address) };
    for (const path of start.metadata.modulePaths) {
      for (const dependency of graph.dependencies.get(path)?.dependencies.values() ?? []) {
        if (!isAsync(dependency) || !inShared.has(dependency.absolutePath)) continue;
        const module = options.createModuleId(path);
        const target = options.createModuleId(dependency.absolutePath);
        start.source = withAddress(start.source, module, target, late.shared);
      }
    }
    start.source = `globalThis.lumoraLateScripts=${JSON.stringify(late)};${start.source}`;
    // Browsers keep a script for as long as its name stays the same.
    const hash = createHash("md5").update(start.source).digest("hex");
    start.filename = start.filename.replace(/[0-9a-f]{32}(?=\.js$)/, hash);
    start.metadata.requires = start.metadata.requires.filter((name) => name !== shared.filename);
    shared.metadata.isAsync = true;
    return result;
  };
  return Object.assign(serializeLate, serialize);
};
