import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What the game logs matters only where a test fails.
    silent: 'passed-only',
    projects: [
      { test: { name: 'headless', include: ['{src,server,tools,test}/**/*.test.ts'] } },
      {
        test: {
          name: 'browser',
          include: ['test/browser/**/*.spec.ts'],
          globalSetup: 'test/browser/setup.ts',
          testTimeout: 60_000,
          hookTimeout: 60_000,
          // Each has a browser that draws by software, which needs more than one processor.
          maxWorkers: '50%',
        },
      },
    ],
  },
});
