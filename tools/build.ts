import { rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildSite } from './page';
import { buildResources } from './resources';
import { filesIn } from './resources/inputs';
import { root } from './resources/project';

/** Whoever has the game open goes on with the files of the version that was there then, for so many days. */
const KEPT_DAYS = 30;
const DAY = 24 * 60 * 60 * 1000;

const dist = join(root, 'dist');
await buildResources();
await buildSite(dist, { emptyOutDir: false }, 'production');
// Each build writes all files of its version anew.
for (const file of filesIn(dist, '.')) {
  if (Date.now() - statSync(join(dist, file)).mtimeMs > KEPT_DAYS * DAY) rmSync(join(dist, file));
}
console.log('The game is built into dist/: any web server can serve that folder');
