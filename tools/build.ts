import { cpSync } from 'node:fs';
import { join } from 'node:path';
import { buildPage } from './page';
import { buildResources } from './resources';
import { resourceFolder, root } from './resources/project';

const folder = join(root, 'dist');
await buildResources();
await buildPage(folder);
cpSync(resourceFolder, join(folder, 'res'), { recursive: true });
console.log('The game is built into dist/: any web server can serve that folder');
