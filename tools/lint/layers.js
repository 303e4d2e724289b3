import { readFileSync } from 'node:fs';
import { dirname, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

// Code uses only what lies below it, and no module or feature uses another one (see ARCHITECTURE.md). What counts is the file that
// an import leads to, however it is written.

const root = fileURLToPath(new URL('../..', import.meta.url));
const aliases = Object.entries(JSON.parse(readFileSync(resolve(root, 'package.json'), 'utf8')).imports).map(
  ([alias, path]) => [alias.split('*')[0], path.split('*')[0]],
);

const core = ['src/framework', 'src/managers', 'src/network', 'src/platform', 'src/helpers'];
const base = ['src/data', 'src/engine'];

/** What the files of a folder may use besides their own folder. The longest name that fits a file counts. */
const uses = {
  'src/engine': [],
  'src/engine/webgl': ['src/engine'],
  'src/engine/page': ['src/engine', 'src/engine/webgl'],
  'src/data': ['src/engine'],
  ...Object.fromEntries(core.map((folder) => [folder, [...core, ...base]])),
  'src/controls': [...core, ...base],
  'src/features': ['src/controls', ...core, ...base],
  'src/modules': ['src/controls', ...core, ...base],
  // What starts the game knows all of it, and what shows examples the server, too.
  src: ['src'],
  'src/inspect': ['src', 'server', 'server/core'],
  'server/core': ['src/data', 'content'],
  server: ['server/core', 'src/data', 'content'],
  content: ['src/data'],
};
const folders = Object.keys(uses).toSorted((a, b) => b.length - a.length);

const isIn = (path, folder) => path.startsWith(`${folder}/`);

/** The folder of `uses` that a file belongs to. A module or feature is one of its own; the list of them belongs to the start. */
function folderOf(path) {
  const [, own] = /^(src\/(?:modules|features)\/[^/]+)(?:\/|$)/.exec(path) ?? [];
  if (own) return /\/index(\.ts)?$/.test(own) ? 'src' : own;
  return folders.find((folder) => isIn(path, folder));
}

const usesOf = (folder) => uses[folder] ?? uses[dirname(folder)];

function fileOf(name, from) {
  if (name.startsWith('.')) return relative(root, resolve(dirname(from), name));
  if (name.startsWith('/')) return name.slice(1);
  const [alias, path] = aliases.find(([start]) => name.startsWith(start)) ?? [];
  return alias && relative(root, resolve(root, path + name.slice(alias.length)));
}

function isAllowed(from, to, isType) {
  const [own, other] = [folderOf(from), folderOf(to)];
  if (own === other || usesOf(own).includes(other)) return true;
  // Names of pictures, texts and tables are checked against content, of which the game loads only what was built.
  if (isIn(to, 'content') && isIn(from, 'src')) return isType;
  return usesOf(own).some((folder) => folder === 'src' && isIn(to, folder));
}

const isTyped = ({ importKind, exportKind, specifiers = [] }) =>
  importKind === 'type' ||
  exportKind === 'type' ||
  (specifiers.length > 0 &&
    specifiers.every((one) => one.importKind === 'type' || one.exportKind === 'type'));

export default {
  meta: { name: 'house' },
  rules: {
    layers: {
      create(context) {
        const from = relative(root, context.filename);
        const check = (node, source, isType) => {
          const name = source?.value ?? source?.quasis?.[0]?.value.cooked;
          const to = typeof name === 'string' ? fileOf(name, context.filename) : undefined;
          if (!to || isAllowed(from, to, isType)) return;
          const message = `${folderOf(from)} may not use ${to}: see the table in ARCHITECTURE.md`;
          context.report({ node, message });
        };
        const statement = (node) => check(node, node.source, isTyped(node));
        return {
          ImportDeclaration: statement,
          ExportNamedDeclaration: statement,
          ExportAllDeclaration: statement,
          // `import.meta.glob`, which also takes a list.
          CallExpression({ callee, arguments: [files] }) {
            if (callee.object?.type !== 'MetaProperty' || callee.property.name !== 'glob') return;
            for (const file of files?.elements ?? [files]) check(file, file, false);
          },
          ImportExpression: (node) => check(node, node.source, false),
          TSImportType: (node) => check(node, node.source ?? node.argument, true),
          TSExternalModuleReference: (node) => check(node, node.expression, false),
        };
      },
    },
  },
};
