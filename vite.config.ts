import { join } from 'node:path';
import { defineConfig } from 'vite';

const wholePixi = join(import.meta.dirname, 'node_modules/pixi.js/dist/pixi.mjs');

export default defineConfig(({ command }) => ({
  // Relative, so that the built folder works below any address.
  base: './',
  publicDir: false,
  // While developing, big libraries come as one file each, so that nothing has to be bundled before the page opens.
  resolve: { alias: command === 'serve' ? [{ find: /^pixi\.js$/, replacement: wholePixi }] : [] },
  optimizeDeps: { noDiscovery: true },
  build: {
    // `npm run bench` holds the sizes against their budgets, as players fetch them.
    chunkSizeWarningLimit: Infinity,
    rolldownOptions: {
      checks: { bundlerTimings: false },
      output: {
        hashCharacters: 'hex',
        entryFileNames: 'code/[name].[hash].js',
        chunkFileNames: 'code/[name].[hash].js',
        assetFileNames: 'code/[name].[hash].[ext]',
        // Few files: what the start needs, what features share, and one for each feature.
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'] },
            { name: 'shared', test: /[\\/]src[\\/](controls|helpers)[\\/](?!.*\.examples)/ },
          ],
        },
      },
    },
  },
}));
