import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildPage } from '../../tools/page';
import { buildResources } from '../../tools/resources';

declare module 'vitest' {
  interface ProvidedContext {
    /** Folder of the page as players get it. */
    page: string;
  }
}

/** Builds once what the browser tests of all files open. */
export default async function setup(project: TestProject): Promise<() => void> {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  await buildResources();
  await buildPage(folder);
  project.provide('page', folder);
  return () => rmSync(folder, { recursive: true });
}
