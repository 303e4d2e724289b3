import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildPage } from '../page';
import { buildResources } from '../resources';

let built: Promise<string> | undefined;

/** The folder of the page as players get it, built once for all measures. */
export const builtPage = (): Promise<string> => (built ??= build());

async function build(): Promise<string> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  await Promise.all([buildResources(), buildPage(folder)]);
  return folder;
}
