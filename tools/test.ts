import { exec, spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser';
import { root } from './resources/project';

/** Throws what has to be read when it fails. */
type Check = () => Promise<unknown>;

/** The tests themselves tell what is wrong. */
class TestsFailed extends Error {}

const reports = mkdtempSync(join(tmpdir(), 'tests-'));
const failures: { name: string; error: unknown }[] = [];

await runAll({
  types: command('tsc --noEmit'),
  lint: command('oxlint --type-aware'),
  format: command('prettier --check .'),
  resources: command('tsx tools/resources.ts'),
  chromium: findBrowser,
  'headless tests': tests('headless'),
});
if (failures.length === 0) await runAll({ 'browser tests': tests('browser') });

const { passed, failed } = report();
rmSync(reports, { recursive: true });
const others = failures.filter(({ error }) => !(error instanceof TestsFailed));
// Behind everything else, where it is read first; a few words, such as that Chromium is missing, at the very end.
const reasons = others.map(({ name, error }) => `✗ ${name}\n${messageOf(error)}`);
for (const reason of reasons.toSorted((a, b) => b.length - a.length)) console.log(reason);
// An error between the tests fails them, too, although each has passed.
console.log(`${passed} passed, ${Math.max(failed + others.length, failures.length)} failed`);
process.exitCode = failures.length > 0 ? 1 : 0;

/** Runs the checks side by side and writes one line for each that is done. */
async function runAll(checks: Record<string, Check>): Promise<void> {
  const run = async ([name, check]: [string, Check]): Promise<void> => {
    const start = performance.now();
    const line = (sign: string): string =>
      `${sign} ${name} ${((performance.now() - start) / 1000).toFixed(1)} s`;
    try {
      await check();
      console.log(line('✓'));
    } catch (error) {
      failures.push({ name, error });
      console.log(line('✗'));
    }
  };
  await Promise.all(Object.entries(checks).map(run));
}

function messageOf(error: unknown): string {
  return (error instanceof Error ? error.message : String(error)).trim();
}

function command(line: string): Check {
  return () =>
    new Promise<void>((done, failed) => {
      exec(line, { cwd: root, maxBuffer: 2 ** 28 }, (error, stdout, stderr) => {
        if (error) failed(new Error(stdout + stderr));
        else done();
      });
    });
}

/** The tests of one project of vitest.config.ts. What they found is shown at the end, for all of them together. */
function tests(project: string): Check {
  const file = join(reports, `${project}.json`);
  const run = command(`vitest run --project ${project} --reporter=blob --outputFile="${file}"`);
  return () =>
    run().catch((error: unknown) => {
      throw existsSync(file) ? new TestsFailed() : error;
    });
}

function report(): { passed: number; failed: number } {
  if (readdirSync(reports).length === 0) return { passed: 0, failed: 0 };
  const file = join(reports, 'all.json');
  const line = `vitest run --merge-reports="${reports}" --reporter=default --reporter=json --outputFile.json="${file}"`;
  spawnSync(line, { cwd: root, shell: true, stdio: 'inherit' });
  const all = JSON.parse(readFileSync(file, 'utf8')) as {
    numPassedTests: number;
    numFailedTests: number;
    testResults: { status: string; assertionResults: unknown[] }[];
  };
  const broken = all.testResults.filter((test) => test.status === 'failed' && !test.assertionResults.length);
  return { passed: all.numPassedTests, failed: all.numFailedTests + broken.length };
}
