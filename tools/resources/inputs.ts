import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** One text that changes when any of the files changes, or anything that its TypeScript files import. */
export function fingerprint(root: string, inputs: readonly string[]): string {
  const hash = createHash('sha256');
  for (const [path, content] of [...withImports(root, inputs)].sort(([a], [b]) => (a < b ? -1 : 1))) {
    hash.update(path).update('\0').update(content).update('\0');
  }
  return hash.digest('hex');
}

/**
 * The files below a folder, as paths from the root; a file stands for itself, a missing path for nothing. Hidden ones,
 * which editors keep beside a file that is open, don't count.
 */
export function filesIn(root: string, path: string): string[] {
  const full = join(root, path);
  if (!existsSync(full)) return [];
  if (!statSync(full).isDirectory()) return [path];
  return readdirSync(full, { withFileTypes: true })
    .filter((entry) => !entry.name.startsWith('.'))
    .flatMap((entry) =>
      entry.isDirectory() ? filesIn(root, join(path, entry.name)) : [join(path, entry.name)],
    )
    .sort();
}

/** The contents of these files, of those below these folders, and of all that they import. */
export function withImports(root: string, inputs: readonly string[]): Map<string, Buffer> {
  const files = new Map<string, Buffer>();
  const queue = inputs.flatMap((input) => filesIn(root, input));
  for (let path = queue.pop(); path !== undefined; path = queue.pop()) {
    if (files.has(path)) continue;
    const content = contentOf(join(root, path));
    if (!content) continue;
    files.set(path, content);
    if (path.endsWith('.ts')) queue.push(...importsOf(root, path, content.toString()));
  }
  return files;
}

/** None when the file has gone since it was listed: somebody is working on the project. */
function contentOf(file: string): Buffer | undefined {
  try {
    return readFileSync(file);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw error;
  }
}

const importStatement = /^(?:import|export)\b(?!\s+type\b)[^'";]*'([^']+)'/gm;

function importsOf(root: string, path: string, source: string): string[] {
  return [...source.matchAll(importStatement)].flatMap(([, name]) => {
    const target = name!.startsWith('.') ? join(dirname(path), name!) : roomPath(root, name!);
    return [target, `${target}.ts`].filter(
      (file) => target && statSync(join(root, file), { throwIfNoEntry: false })?.isFile(),
    );
  });
}

/** "#engine/layout" as the project's package.json maps it. */
function roomPath(root: string, name: string): string {
  if (!name.startsWith('#')) return '';
  const [room, ...rest] = name.split('/');
  const { imports } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')) as {
    imports: Record<string, string>;
  };
  return join(imports[`${room}/*`]?.replace('*', rest.join('/')) ?? '');
}
