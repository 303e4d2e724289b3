/** Writes src/data/messages/ from the schema in proto/: one module a package, one class a message. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';

const PROJECT = fileURLToPath(new URL('..', import.meta.url));
const SCHEMA = join(PROJECT, 'proto');
const OUTPUT = join(PROJECT, 'src/data/messages');

/**
 * An int64 becomes a plain number, which is exact only up to 2 ** 53 - 1. A new scalar type needs
 * an entry here and in the marks below.
 */
const TYPES: Record<string, string> = { int32: 'number', int64: 'number', bool: 'boolean', string: 'string' };
const KIND_MARKS: Record<string, string> = { int32: '', int64: '#', bool: '?', string: '$' };

/** Battle records hold these by the thousand, so they get their own reading code. */
const MASS_CLASSES = ['BattleActionValue', 'BattleCourseValue'];

export function loadSchema(): protobuf.Root {
  const root = new protobuf.Root();
  // Imports inside the schema are written from proto/, not from the importing file; the paths from
  // `listFiles` go through here as well.
  root.resolvePath = (_origin, target) => join(SCHEMA, target);
  // Without `keepCase` protobufjs would turn the names into camel case itself, and `writeClass`
  // could no longer tell which members differ from the schema.
  root.loadSync(listFiles(SCHEMA, '.proto'), { keepCase: true });
  // Fills in `resolvedType`, by which all the writing below tells messages from plain values.
  root.resolveAll();
  return root;
}

/** Every message type of the schema, by package and name. */
export function messageTypes(root: protobuf.NamespaceBase): protobuf.Type[] {
  const types = root.nestedArray.flatMap((entry) => {
    // A Type is a Namespace too, so this test has to come first; otherwise the search would go
    // into the message and lose the message itself.
    if (entry instanceof protobuf.Type) return [entry];
    return entry instanceof protobuf.Namespace ? messageTypes(entry) : [];
  });
  // Plain comparison of the full names gives the same order on every machine, which the test of
  // the written text relies on.
  return types.sort((a, b) => (a.fullName < b.fullName ? -1 : 1));
}

/** "com.data.vo.equip" → "equip", "com.modules.arena.data.vo" → "modules/arena", "com.data.vo" → "common". */
export function moduleOf(type: protobuf.Type): string {
  const packageName = type.parent!.fullName.slice(1);
  const feature = /^com\.modules\.(\w+)\.data\.vo$/.exec(packageName);
  if (feature) return `modules/${feature[1]}`;
  const area = /^com\.data\.vo(?:\.(\w+))?$/.exec(packageName);
  // A package of another form stops the run before anything is written.
  if (!area) throw new Error(`There is no module for the package ${packageName}.`);
  return area[1] ?? 'common';
}

/** The generated modules: path below the output folder → text. */
export function generate(): Map<string, string> {
  const modules = groupBy(messageTypes(loadSchema()), moduleOf);
  return new Map(Array.from(modules, ([module, types]) => [`${module}.ts`, writeModule(module, types)]));
}

function writeModule(module: string, types: protobuf.Type[]): string {
  const names = nameTypes(types);
  const classes = types.map((type) => writeClass(type, names));
  // "common" gets "../codec", "modules/arena" gets "../../codec".
  const codec = posix.relative(posix.dirname(`messages/${module}`), 'codec');
  const helpers = ['type Message', 'messageClass'];
  if (classes.some((text) => text.includes('Optional<'))) helpers.splice(1, 0, 'type Optional');
  return [
    '// Generated from proto/ by `npm run messages`: change the schema, not this file.',
    `import { ${helpers.join(', ')} } from '${codec}';`,
    ...writeImports(module, names),
    '',
    classes.join('\n'),
  ].join('\n');
}

/** The name of each type that a module uses; a foreign one whose name is taken gets its module's name before it. */
function nameTypes(types: protobuf.Type[]): Map<protobuf.Type, string> {
  // The module's own types come first and so keep their names, whatever foreign types are called.
  const names = new Map(types.map((type) => [type, type.name]));
  const used = types.flatMap((type) => type.fieldsArray.map((field) => field.resolvedType));
  for (const type of used) {
    if (!(type instanceof protobuf.Type) || names.has(type)) continue;
    const isTaken = [...names.values()].includes(type.name);
    // A type Item of "modules/arena" becomes arenaItem where Item is taken, and `writeImports`
    // then writes "Item as arenaItem".
    names.set(type, isTaken ? `${posix.basename(moduleOf(type))}${type.name}` : type.name);
  }
  return names;
}

function writeImports(module: string, names: Map<protobuf.Type, string>): string[] {
  const foreign = [...names].filter(([type]) => moduleOf(type) !== module);
  const byModule = groupBy(foreign, ([type]) => moduleOf(type));
  return [...byModule]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([source, entries]) => {
      const imports = entries.map(([type, name]) => (type.name === name ? name : `${type.name} as ${name}`));
      // From "modules/arena" to "common" this gives "../common". From "common" to "equip" it gives
      // just "equip", which needs "./" to be read as a file and not a package.
      const path = posix.relative(posix.dirname(module), source);
      return `import { ${imports.sort().join(', ')} } from '${path.startsWith('.') ? path : `./${path}`}';`;
    });
}

function writeClass(type: protobuf.Type, names: Map<protobuf.Type, string>): string {
  // `writeLayout` leaves out numbers that follow on from the field before, so the order by id is
  // what keeps the layout short.
  const fields = [...type.fieldsArray].sort((a, b) => a.id - b.id);
  const optional = fields.filter((field) => field.optional && !field.repeated);
  const parents = ['Message'];
  if (optional.length > 0)
    parents.push(`Optional<${optional.map((field) => `'${memberName(field)}'`).join(' | ')}>`);
  const members = fields.map((field) => writeMember(field, names));

  // Only members whose name differs are listed, such as heroId: 'hero_id', so that the type knows
  // the schema's name as well.
  const renamed = fields.filter((field) => memberName(field) !== field.name);
  const schemaNames = renamed.map((field) => `${memberName(field)}: '${field.name}'`);
  const generics = schemaNames.length > 0 ? `${type.name}, { ${schemaNames.join('; ')} }` : type.name;
  // One entry for each message field in the order of the ids, repeated if two fields share a type.
  // Plain fields add nothing.
  const nested = fields.flatMap((field) => names.get(field.resolvedType as protobuf.Type) ?? []);
  const values = [`'${type.fullName.slice(1)}'`];
  if (fields.length > 0) values.push(`'${writeLayout(fields)}'`);
  const isMassClass = MASS_CLASSES.includes(type.name);
  // A function, so the classes are looked up only when it is called; they may stand further down
  // or in modules that import each other. A mass class gets it even when the list is empty,
  // because its reading code has to be the fourth argument.
  if (nested.length > 0 || isMassClass) values.push(`() => [${nested.join(', ')}]`);
  if (isMassClass) values.push(writeReadPlain(fields));
  return [
    `export interface ${type.name} extends ${parents.join(', ')} {`,
    ...members,
    '}',
    `export const ${type.name} = /* @__PURE__ */ messageClass<${generics}>(`,
    ...values.map((value) => `  ${value},`),
    ');',
    '',
  ].join('\n');
}

function writeMember(field: protobuf.Field, names: Map<protobuf.Type, string>): string {
  const type = names.get(field.resolvedType as protobuf.Type) ?? TYPES[field.type];
  if (field.repeated) return `  ${memberName(field)}: ${type}[];`;
  // A single int32 or bool is always there for the reader of a message, while an int64, text or
  // message may be undefined.
  const hasDefault = field.type === 'int32' || field.type === 'bool';
  return `  ${memberName(field)}${hasDefault ? '' : '?'}: ${type};`;
}

function writeReadPlain(fields: protobuf.Field[]): string {
  const cases = fields.flatMap((field) => {
    // Lists and messages get no case, so the written function answers false for their tags.
    if (field.repeated || field.resolvedType) return [];
    // The tag as it stands in the bytes: the id times eight plus the wire type, 0 for numbers and
    // 2 for texts. Field 3 is 24 as an int32 and 26 as a string.
    const tag = field.id * 8 + (field.type === 'string' ? 2 : 0);
    const reader = field.type === 'int64' ? 'wholeNumber' : field.type;
    return `      case ${tag}:\n        message.${memberName(field)} = input.${reader}();\n        return true;`;
  });
  const switchText = ['    switch (tag) {', ...cases, '      default:\n        return false;', '    }'];
  return `(message, tag, input) => {\n${switchText.join('\n')}\n  }`;
}

/** The text that `readLayout` of the codec reads. */
function writeLayout(fields: protobuf.Field[]): string {
  return fields
    .map((field, position) => {
      const label = field.repeated ? '*' : field.required ? '!' : '';
      const kind = field.resolvedType ? '@' : KIND_MARKS[field.type];
      // The mark of int32 is an empty text, so only undefined means that a type is unknown.
      if (kind === undefined) throw new Error(`${field.fullName}: the codec has no ${field.type}.`);
      // The id is written only where it doesn't follow the one before, counting from 0. An
      // optional int32 `a` with id 1 and a repeated string `b` with id 3 become "a *b$=3".
      const isNext = field.id === (fields[position - 1]?.id ?? 0) + 1;
      return `${label}${field.name}${kind}${isNext ? '' : `=${field.id}`}`;
    })
    .join(' ');
}

/**
 * Paths are relative to the folder, with forward slashes on Windows too, so they match the keys
 * that `generate` makes.
 */
const listFiles = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((path) => path.replaceAll('\\', '/'))
    .filter((path) => path.endsWith(ending))
    .sort();

/**
 * Groups appear in the order of their first item, and items keep their order within them.
 */
function groupBy<T>(items: T[], keyOf: (item: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return groups;
}

const memberName = (field: protobuf.Field) => protobuf.util.camelCase(field.name);

function writeModules() {
  const modules = generate();
  for (const [path, text] of modules) {
    mkdirSync(dirname(join(OUTPUT, path)), { recursive: true });
    writeFileSync(join(OUTPUT, path), text);
  }
  for (const path of listFiles(OUTPUT, '.ts')) {
    // Removes modules whose package has left the schema. Any other .ts file in this folder goes as
    // well, so nothing written by hand can live here.
    if (!modules.has(path)) rmSync(join(OUTPUT, path));
  }
}

// Writes only when started as a program; the test imports this module and must leave the folder
// alone.
if (process.argv[1] === fileURLToPath(import.meta.url)) writeModules();
