/*
 * Runs the build on a temporary project that is made anew for each test. A test changes sources or
 * stored files between runs, then compares the names of the steps that ran and the content found
 * through the manifest.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { filesIn } from './inputs';
import { MANIFEST, runSteps } from './run';
import type { Step } from './step';

let root: string;
let out: string;

beforeEach(() => {
  root = mkdtempSync(join(tmpdir(), 'resources-'));
  // The lock and the memory of the build are named after this folder and lie beside it, so
  // removing the root clears them too.
  out = join(root, 'out');
  mkdirSync(join(root, 'words'));
});
afterEach(() => rmSync(root, { recursive: true }));

const source = (name: string, text: string) => writeFileSync(join(root, 'words', name), text);
const manifest = () => JSON.parse(readFileSync(join(out, MANIFEST), 'utf8')) as Record<string, string>;
/**
 * Stored names carry a hash of their content, so a file can be found only by way of the manifest.
 */
const stored = (path: string) => readFileSync(join(out, manifest()[path]!), 'utf8');

/** Copies each file of the folder "words". */
const copying: Step = {
  name: 'words',
  inputs: ['words'],
  // The root is read when the step runs, which is why one constant serves tests with different
  // roots.
  run(output) {
    for (const file of filesIn(root, 'words')) output.write(file, readFileSync(join(root, file)));
  },
};

describe('the resource build', () => {
  it('runs a step again only when its inputs, what they import, or its files have changed', async () => {
    writeFileSync(join(root, 'shared.ts'), 'export const size = 1;');
    // The import leads out of the folder "words", so the later change to shared.ts shows that
    // imports count as inputs.
    source('a.ts', "import { size } from '../shared';\nexport default size;");
    const build = () => runSteps([copying], root, out);

    expect(await build()).toEqual(['words']);
    expect(await build()).toEqual([]);
    writeFileSync(join(root, 'shared.ts'), 'export const size = 2;');
    expect(await build()).toEqual(['words']);
    // Here the sources stay as they are; the missing output alone must cause the run.
    rmSync(join(out, manifest()['words/a.ts']!));
    expect(await build()).toEqual(['words']);
  });

  it('gives changed files a new name and drops those whose source is gone', async () => {
    source('a.txt', 'one');
    source('b.txt', 'two');
    await runSteps([copying], root, out);
    const before = manifest();

    source('a.txt', 'changed');
    rmSync(join(root, 'words/b.txt'));
    await runSteps([copying], root, out);

    expect(stored('words/a.txt')).toBe('changed');
    expect(Object.keys(manifest())).toEqual(['words/a.txt']);
    // Both old files must be gone: that of a.txt because new content gives a new name, that of
    // b.txt because nothing lists it any more.
    expect(Object.values(before).filter((file) => existsSync(join(out, file)))).toEqual([]);
  });

  it('keeps the last files of a step that fails, builds the others, and tries again next time', async () => {
    source('a.txt', 'good');
    let broken = false;
    const failing: Step = {
      ...copying,
      // Name and inputs stay those of the copying step, so the build takes both for the same step.
      // The flag is looked up at each run.
      run(output) {
        if (broken) throw new Error('not now');
        return copying.run(output);
      },
    };
    const other: Step = {
      name: 'other',
      inputs: ['words'],
      run: (output) => output.write('other.txt', 'fresh'),
    };
    await runSteps([failing], root, out);

    broken = true;
    source('a.txt', 'better');
    await expect(runSteps([failing, other], root, out)).rejects.toThrow('words: ');
    expect([stored('words/a.txt'), stored('other.txt')]).toEqual(['good', 'fresh']);

    broken = false;
    // A failure is remembered with an empty fingerprint, which matches no inputs, so this step
    // runs again while the other one rests.
    expect(await runSteps([failing, other], root, out)).toEqual(['words']);
    expect(stored('words/a.txt')).toBe('better');
  });

  it('goes on after an interruption with the steps that are missing', async () => {
    const step = (name: string): Step => ({
      name,
      inputs: ['words'],
      run: (output) => output.write(`${name}.txt`, name),
    });
    // Nothing but the end of the process keeps the others from being finished.
    const endless: Step = { ...step('slow'), run: () => new Promise(() => {}) };
    // This run never settles and so is not awaited; it keeps its lock until the test removes it.
    void runSteps([step('quick'), endless], root, out);
    // The memory is written after each finished step, so its appearance means that "quick" is
    // done.
    await expect.poll(() => existsSync(`${out}.steps.json`)).toBe(true);
    rmSync(`${out}.lock`);
    // The second "slow" has the name and inputs of the endless step but can finish. Only it may
    // run, since "quick" was remembered.
    expect(await runSteps([step('quick'), step('slow')], root, out)).toEqual(['slow']);
    expect([stored('quick.txt'), stored('slow.txt')]).toEqual(['quick', 'slow']);
  });

  it('lets one build work at a time, and takes over from one that died', async () => {
    const noSuchProcess = '999999999';
    // A lock that names a process which does not exist stands for a build that died.
    writeFileSync(`${out}.lock`, noSuchProcess);
    let working = 0;
    let most = 0;
    const slow = (name: string): Step => ({
      name,
      inputs: [],
      async run() {
        // Counting up and comparing happen without a pause between them, and the wait that follows
        // gives other builds time to overlap. Any overlap would raise the maximum to 2 or more.
        most = Math.max(most, ++working);
        await new Promise((resolve) => setTimeout(resolve, 30));
        working -= 1;
      },
    });
    await Promise.all(['a', 'b', 'c'].map((name) => runSteps([slow(name)], root, out)));
    expect(most).toBe(1);
  });
});
