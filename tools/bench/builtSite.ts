import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildSite, type Mode } from '../page';
import { buildResources } from '../resources';

const built: { [M in Mode]?: ReturnType<typeof buildSite> } = {};
let resources: Promise<unknown> | undefined;

/** The game as players get it, or as it can be looked into; each is built once for all measures. */
export const builtSite = (mode: Mode): ReturnType<typeof buildSite> => (built[mode] ??= build(mode));

async function build(mode: Mode): ReturnType<typeof buildSite> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  await (resources ??= buildResources());
  return buildSite(folder, {}, mode);
}
