/** Jest doesn't support `import()`, so tests load these modules with `require`. */
const replaceDynamicImport = ({ template }) => {
  const load = template.expression(
    `Promise.resolve().then(() => {
      const loaded = require(SOURCE);
      return loaded.__esModule ? loaded : { ...loaded, default: loaded };
    })`,
  );
  return {
    visitor: {
      CallExpression(path) {
        const {
          callee,
          arguments: [SOURCE],
        } = path.node;
        if (callee.type === 'Import') path.replaceWith(load({ SOURCE }));
      },
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [replaceDynamicImport] } } };
};
