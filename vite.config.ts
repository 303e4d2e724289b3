import { defineConfig } from 'vite';

/** Some screens start with the game; what opens in their place is a file of its own. */
const featureOf = (file: string): string | undefined =>
  /[\\/]src[\\/](?:features|modules)[\\/](\w+(?:[\\/](?:activities|pages)(?=[\\/]))?)[\\/](?!.*\.examples)/
    .exec(file)?.[1]
    ?.replace(/\W/, '-');

export default defineConfig({
  // Relative, so that the built folder works below any address.
  base: './',
  publicDir: false,
  optimizeDeps: { noDiscovery: true },
  build: {
    // The oldest browsers with import maps read all of this but static blocks, which the code does without. Named here,
    // they would get private fields in a way that is much slower. `src/engine/page/olderBrowsers.ts` adds functions.
    target: 'es2022',
    cssTarget: ['chrome89', 'firefox108', 'safari16.4'],
    // `npm run bench` holds the sizes against their budgets, as players fetch them.
    chunkSizeWarningLimit: Infinity,
    // Files name each other by way of the page, so that a changed one renames no other.
    chunkImportMap: true,
    rolldownOptions: {
      checks: { bundlerTimings: false },
      output: {
        hashCharacters: 'hex',
        entryFileNames: 'code/[name].[hash].js',
        chunkFileNames: 'code/[name].[hash].js',
        assetFileNames: 'code/[name].[hash].[ext]',
        // Few files: what the start needs, the login screen, what several features share, and one for each feature.
        codeSplitting: {
          groups: [
            { name: 'start', priority: 5, tags: ['$initial'] },
            // Not for players. It must not draw files of features to itself.
            { name: 'inspect', priority: 4, test: /[\\/](src[\\/]inspect|server)[\\/](?!.*\.examples)/ },
            { name: 'login', priority: 3, test: /[\\/]src[\\/]modules[\\/]login[\\/](?!.*\.examples)/ },
            {
              name: 'shared',
              priority: 2,
              minShareCount: 2,
              test: /[\\/]src[\\/](?!features|modules|.*\.examples)/,
            },
            { name: featureOf, priority: 1 },
          ],
        },
      },
    },
  },
});
