import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildSite } from '../../tools/page';
import { buildResources } from '../../tools/resources';

declare module 'vitest' {
  interface ProvidedContext {
    /** The game as players get it. */
    site: { page: string; resources: string };
  }
}

/** Builds once what the browser tests of all files open. */
export default async function setup(project: TestProject): Promise<() => void> {
  const folder = mkdtempSync(join(tmpdir(), 'site-'));
  // Whoever is editing a source right now tests with its last good state.
  await buildResources().catch((error: unknown) => console.error('Some resources are out of date:', error));
  project.provide('site', await buildSite(folder));
  return () => rmSync(folder, { recursive: true });
}
