/**
 * Divides the web app's code into files, in place of Expo's own way, which puts everything that any two screens share
 * into the first download. Here each `import()` gets a file with what it needs beyond the code that is there already.
 * Larger parts that several of them need get a file of their own, which is fetched beside the first one that needs it.
 */
const { isResolvedDependency } = require("@expo/metro/metro/lib/isResolvedDependency");
const { precomputeChunkFilenames } = require("@expo/metro-config/build/serializer/computeChunkFilenames");
const expo = require("@expo/metro-config/build/serializer/serializeChunks");

/** Smaller parts are rather repeated than requested; the first copy that arrives counts. In characters of code. */
const SMALLEST_SHARED_FILE = 30_000;

/** Between the addresses that `fetchSeveralFiles` in the app takes apart. */
const SEPARATOR = " ";

class CodeFile extends expo.Chunk {
  /** Files with code that several others need. */
  shared = new Set();

  getAsyncChunkTargets(fileOfModule) {
    const targets = super.getAsyncChunkTargets(fileOfModule);
    for (const target of [...targets]) for (const file of target.shared) targets.add(file);
    return targets;
  }

  getComputedPathsForAsyncDependencies(fileOfModule, names) {
    const addresses = super.getComputedPathsForAsyncDependencies(fileOfModule, names);
    for (const [module, address] of Object.entries(addresses ?? {})) {
      const file = fileOfModule.get(module);
      const folder = address.slice(0, address.length - names.get(file).length);
      const shared = [...file.shared].map((other) => folder + names.get(other));
      addresses[module] = [...shared, address].join(SEPARATOR);
    }
    return addresses;
  }
}

function importsOf(module, graph) {
  const found = [...module.dependencies.values()]
    .filter(isResolvedDependency)
    .map(({ absolutePath, data }) => ({
      module: graph.dependencies.get(absolutePath),
      isLater: Boolean(data.data.asyncType),
    }));
  return found.filter((imported) => imported.module);
}

/** A module and all that it needs at once, without what is there already. */
function collect(start, present, graph) {
  const needed = new Set(present.has(start) ? [] : [start]);
  for (const module of needed)
    for (const imported of importsOf(module, graph))
      if (!imported.isLater && !present.has(imported.module)) needed.add(imported.module);
  return needed;
}

/** The start of each file, with the modules that have arrived by whatever way the app gets there. */
function findStarts(entry, graph) {
  const present = new Map([[entry, new Set()]]);
  const queue = [entry];
  for (const start of queue) {
    const before = present.get(start);
    const own = collect(start, before, graph);
    const now = new Set([...before, ...own]);
    for (const module of own)
      for (const imported of importsOf(module, graph)) {
        if (!imported.isLater) continue;
        const known = present.get(imported.module);
        const always = known ? new Set([...known].filter((other) => now.has(other))) : now;
        if (always.size === known?.size) continue;
        present.set(imported.module, always);
        queue.push(imported.module);
      }
  }
  return present;
}

const sizeOf = (modules) =>
  modules.reduce(
    (sum, { output }) => sum + output.reduce((size, { data }) => size + (data.code?.length ?? 0), 0),
    0,
  );

/** Moves the larger parts that the same files need into files of their own. */
function share(files, createFile) {
  const users = new Map();
  for (const file of files)
    for (const module of file.deps) users.set(module, [...(users.get(module) ?? []), file]);
  const parts = new Map();
  for (const [module, sharers] of users) {
    const key = sharers.map(({ name }) => name).join();
    const part = parts.get(key) ?? { sharers, modules: [] };
    part.modules.push(module);
    parts.set(key, part);
  }
  return [...parts.values()].flatMap(({ sharers, modules }) => {
    if (sharers.length < 2 || sizeOf(modules) < SMALLEST_SHARED_FILE) return [];
    const shared = createFile("/shared.js", new Set(modules));
    for (const file of sharers) {
      file.shared.add(shared);
      for (const module of modules) file.deps.delete(module);
    }
    return [shared];
  });
}

function divide(entryFile, preModules, graph, options) {
  const entry = graph.dependencies.get(entryFile);
  const files = [];
  for (const [start, present] of findStarts(entry, graph)) {
    const modules = collect(start, present, graph);
    if (modules.size === 0) continue;
    const isEntry = start === entry;
    const file = new CodeFile(start.path, new Set([start]), graph, options, !isEntry, false, isEntry);
    file.deps = modules;
    files.push(file);
  }
  const [main, ...others] = files;
  main.preModules = new Set(preModules);
  const createFile = (name, modules) => new CodeFile(name, modules, graph, options, true);
  return [main, ...others, ...share(others, createFile)];
}

/** What the first file asks for at once, and where the home behind the sign-in begins. */
const DRAWING = "/src/app/entry.ts";
const HOME = "/src/app/features.tsx";

/** Lets the page ask early for what it will need: `public/index.html` does so for the home when somebody is signed in. */
function tellEarlyFiles(files, fileOfModule, names) {
  const addresses = files.flatMap((file) =>
    Object.entries(file.getComputedPathsForAsyncDependencies(fileOfModule, names) ?? {}),
  );
  const find = (start) => addresses.find(([module]) => module.endsWith(start))[1].split(SEPARATOR);
  const drawing = find(DRAWING).map((address) => `<link rel="preload" as="script" href="${address}">`);
  return {
    // The one kind of asset that ends up in the page's head as it is.
    type: "css-external",
    metadata: {},
    source: `${drawing.join("")}<script>window.homeFiles = ${JSON.stringify(find(HOME))};</script>`,
  };
}

async function writeFiles(config, writing, entryFile, preModules, graph, options) {
  const files = divide(entryFile, preModules, graph, options);
  const fileOfModule = new Map();
  for (const file of files) for (const { path } of file.entries) fileOfModule.set(path, file);
  for (const file of files)
    for (const { path } of file.deps) if (!fileOfModule.has(path)) fileOfModule.set(path, file);
  const serializerConfig = config.serializer ?? {};
  const names = precomputeChunkFilenames({
    chunks: new Set(files),
    chunksByPath: fileOfModule,
    serializerConfig,
    recomputeChunkNames: true,
  });
  const written = await Promise.all(
    files.map((file) => file.serializeToAssetsAsync(serializerConfig, fileOfModule, names, writing)),
  );
  return [...written.flat(), tellEarlyFiles(files, fileOfModule, names)];
}

/** Takes the place of Expo's division wherever the web app is exported. */
exports.splitCode = () => {
  const expoDivides = expo.graphToSerialAssetsAsync;
  expo.graphToSerialAssetsAsync = async (config, writing, entryFile, preModules, graph, options) => {
    const { splitChunks, exporting } = options.serializerOptions ?? {};
    if (!splitChunks || !exporting || graph.transformOptions.platform !== "web")
      return expoDivides(config, writing, entryFile, preModules, graph, options);
    const whole = { ...options, serializerOptions: { ...options.serializerOptions, splitChunks: false } };
    const { artifacts, assets } = await expoDivides(config, writing, entryFile, preModules, graph, whole);
    const others = artifacts.filter(({ type }) => type !== "js" && type !== "map");
    return {
      artifacts: [...(await writeFiles(config, writing, entryFile, preModules, graph, options)), ...others],
      assets,
    };
  };
};
