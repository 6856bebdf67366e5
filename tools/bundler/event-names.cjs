/**
 * A Babel plugin for release builds: writes each usage event as the name that the analytics service knows, so that no
 * screen downloads the table of them all.
 */
const { readFileSync } = require("node:fs");
const { resolve } = require("node:path");

const TABLE = "AnalyticsEvent";
const FILE = resolve(__dirname, "../../src/core/analytics/events.ts");

const names = new Map(
  [...readFileSync(FILE, "utf8").matchAll(/^ {2}(\w+):\s+"([^"]+)",$/gm)].map(([, key, name]) => [key, name]),
);

module.exports = ({ types: t }) => ({
  name: "event-names",
  visitor: {
    Program(program, { filename }) {
      const binding = program.scope.getBinding(TABLE);
      if (filename === FILE || !binding?.path.isImportSpecifier()) return;
      const others = binding.referencePaths.filter((reference) => {
        const { parent, parentPath } = reference;
        const name = t.isMemberExpression(parent, { computed: false }) && names.get(parent.property.name);
        if (name) parentPath.replaceWith(t.stringLiteral(name));
        return !name && !reference.findParent((path) => path.isTSType());
      });
      if (others.length > 0) return;
      const declaration = binding.path.parentPath;
      if (declaration.node.specifiers.length > 1) binding.path.remove();
      else declaration.remove();
    },
  },
});
