/** Jest has no `import()`, so there a lazily loaded screen is simply required. */
const importToRequire = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`);
    },
  },
});

const PHONE_MODULE = /^(\.\.?|@\/platform)\/phone$/;

/** Takes every use of `src/platform/phone` out, so that the bundle holds none of the controls of `window.phone`. */
const withoutPhoneControls = () => ({
  visitor: {
    Program(program) {
      for (const statement of program.get('body')) {
        if (!statement.isImportDeclaration() || !PHONE_MODULE.test(statement.node.source.value)) continue;
        for (const { local } of statement.node.specifiers) {
          for (const use of program.scope.getBinding(local.name).referencePaths) {
            if (use.key !== 'callee' || !use.parentPath.parentPath.isExpressionStatement())
              throw use.buildCodeFrameError('Call it in a statement of its own, which a Production build can drop.');
            use.getStatementParent().remove();
          }
        }
        statement.remove();
      }
    },
  },
});

module.exports = (api) => {
  const isProduction = api.cache.using(() => process.env.APP_ENVIRONMENT === 'Production');
  return {
    presets: ['babel-preset-expo'],
    plugins: [api.env('test') && importToRequire, isProduction && withoutPhoneControls].filter(Boolean),
  };
};
