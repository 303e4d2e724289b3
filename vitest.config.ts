import { defineConfig } from 'vitest/config';

/** Everything takes many times as long on a busy machine. Who waits in vain for something gives up much earlier. */
const patience = (test: number, wait: number) => ({
  testTimeout: test,
  hookTimeout: test,
  expect: { poll: { timeout: wait } },
});

export default defineConfig({
  test: {
    // What the game logs matters only where a test fails.
    silent: 'passed-only',
    projects: [
      {
        test: {
          ...patience(120_000, 30_000),
          name: 'headless',
          include: ['{src,server,tools,test}/**/*.test.ts'],
          setupFiles: 'test/patience.ts',
          globalSetup: 'test/pictureSizes.ts',
        },
      },
      {
        test: {
          ...patience(600_000, 60_000),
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
