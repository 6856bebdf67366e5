module.exports = (api) => {
  const isRelease = api.caller((caller) => caller?.isDev === false);
  const plugins = ["./tools/bundler/page-texts.cjs"];
  // The bundler takes `import()` as it is; Jest needs it as a promise of `require`.
  if (api.env("test")) plugins.push("@babel/plugin-transform-dynamic-import");
  else if (isRelease) plugins.push("./tools/bundler/event-names.cjs", "./tools/bundler/direct-imports.cjs");
  return { presets: ["babel-preset-expo"], plugins };
};
