module.exports = (api) => {
  // The bundler takes `import()` as it is; Jest needs it as a promise of `require`.
  const plugins = api.env("test") ? ["@babel/plugin-transform-dynamic-import"] : [];
  return { presets: ["babel-preset-expo"], plugins };
};
