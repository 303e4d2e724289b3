import { defineConfig } from 'vitest/config';

/** Fresh pictures are drawn beside the tests, which can take all of a small machine. */
const patience = { testTimeout: 60_000, hookTimeout: 60_000, expect: { poll: { timeout: 15_000 } } };

export default defineConfig({
  test: {
    // What the game logs matters only where a test fails.
    silent: 'passed-only',
    projects: [
      {
        test: {
          ...patience,
          name: 'headless',
          include: ['{src,server,tools,test}/**/*.test.ts'],
          setupFiles: 'test/patience.ts',
          globalSetup: 'test/pictureSizes.ts',
        },
      },
      {
        test: {
          ...patience,
          // Two players take a while on a busy machine; who waits in vain for a text gives up much earlier.
          testTimeout: 120_000,
          name: 'browser',
          include: ['test/browser/**/*.spec.ts'],
          globalSetup: 'test/browser/setup.ts',
          // Each has a browser that draws by software, which needs more than one processor.
          maxWorkers: '50%',
        },
      },
    ],
  },
});
