import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildSite } from '../page';
import { buildResources } from '../resources';

let built: ReturnType<typeof buildSite> | undefined;

/** The game as players get it, built once for all measures. */
export const builtSite = (): ReturnType<typeof buildSite> => (built ??= build());

async function build(): ReturnType<typeof buildSite> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  await buildResources();
  return buildSite(folder);
}
