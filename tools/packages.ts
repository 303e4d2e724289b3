import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './resources/project';

interface Packages {
  packages: Record<string, { version?: string; optional?: boolean; devOptional?: boolean }>;
}

/** Fails when the project wants other packages than are installed, as after a `git pull`. */
export function checkPackages(): void {
  const installed = join(root, 'node_modules/.package-lock.json');
  // Another program than npm has installed them.
  if (!existsSync(installed)) return;
  const read = (file: string): Packages['packages'] =>
    (JSON.parse(readFileSync(file, 'utf8')) as Packages).packages;
  const there = read(installed);
  const wanted = read(join(root, 'package-lock.json'));
  const missing = Object.entries(wanted).some(
    ([path, { version, optional, devOptional }]) =>
      // Which of the optional ones are there depends on the machine.
      path && !optional && !devOptional && there[path]?.version !== version,
  );
  if (missing) throw new Error('The project needs other packages by now: run `npm ci`');
}
