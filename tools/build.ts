import { join } from 'node:path';
import { buildSite } from './page';
import { buildResources } from './resources';
import { root } from './resources/project';

await buildResources();
await buildSite(join(root, 'dist'));
console.log('The game is built into dist/: any web server can serve that folder');
