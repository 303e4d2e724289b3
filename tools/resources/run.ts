import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, extname, join } from 'node:path';
import { filesIn, fingerprint } from './inputs';
import { withLock } from './lock';
import type { Output, Step } from './step';

/** The list that turns the path which the client names into the path of the stored file. */
export const MANIFEST = 'version1.json';

type Files = Record<string, string>;

/** What a step wrote last, and from what. */
interface Result {
  fingerprint: string;
  files: Files;
}

/**
 * Brings the folder `out` up to date and returns the names of the steps that had to run. A step that fails keeps
 * what it wrote before; the others go on, and the failures are thrown together at the end. After an interruption the
 * next run goes on with the steps that are missing.
 */
export function runSteps(steps: readonly Step[], root: string, out: string): Promise<string[]> {
  return withLock(`${out}.lock`, async () => {
    const memory = `${out}.steps.json`;
    const before = readJson<Record<string, Result>>(memory) ?? {};
    const after: Record<string, Result> = {};
    const waiting: { step: Step; current: string }[] = [];
    for (const step of steps) {
      const current = fingerprint(root, step.inputs) + ((await step.key?.()) ?? '');
      const last = before[step.name];
      const isThere = last && Object.values(last.files).every((file) => existsSync(join(out, file)));
      if (isThere && last.fingerprint === current) after[step.name] = last;
      else waiting.push({ step, current });
    }
    const ran = waiting.map(({ step }) => step.name);
    const failures: Error[] = [];

    const handle = async (step: Step, current: string): Promise<void> => {
      const files: Files = {};
      try {
        await step.run(outputInto(out, files));
        after[step.name] = { fingerprint: current, files };
      } catch (error) {
        failures.push(
          new Error(`${step.name}: ${error instanceof Error ? error.message : String(error)}`, {
            cause: error,
          }),
        );
        after[step.name] = { fingerprint: '', files: { ...before[step.name]?.files, ...files } };
      }
      writeWhole(memory, JSON.stringify({ ...before, ...after }));
    };
    const progress = new Progress(ran.length);
    await Promise.all(
      Array.from({ length: 6 }, async () => {
        for (let next = waiting.shift(); next; next = waiting.shift()) {
          progress.begin(next.step.name);
          await handle(next.step, next.current);
          progress.end();
        }
      }),
    );

    const files: Files = Object.assign({}, ...Object.values(after).map((result) => result.files));
    const list = JSON.stringify(files);
    const manifest = join(out, MANIFEST);
    if (ran.length > 0 || !existsSync(manifest) || readFileSync(manifest, 'utf8') !== list) {
      writeWhole(manifest, list);
      writeWhole(memory, JSON.stringify(after));
      removeOthers(out, new Set([MANIFEST, ...Object.values(files)]));
    }
    if (failures.length > 0)
      throw new AggregateError(failures, failures.map((failure) => failure.message).join('\n'));
    return ran;
  });
}

const FEW = 8;
const PAUSE = 5000;

/** Names a few steps one by one; of many, as on the first start, it tells how far they are. */
class Progress {
  #count: number;
  #done = 0;
  #told = Date.now();

  constructor(count: number) {
    this.#count = count;
    if (this.#isLong)
      this.#tell('Building pictures, sounds, fonts and tables, which takes a minute or two …');
  }

  begin(name: string): void {
    if (!this.#isLong) this.#tell(`Building ${name} …`);
  }

  end(): void {
    this.#done += 1;
    if (this.#isLong && Date.now() - this.#told >= PAUSE)
      this.#tell(`${this.#done} of ${this.#count} parts are built`);
  }

  get #isLong(): boolean {
    return this.#count > FEW;
  }

  /** Not among the output of a command, which may be for programs. */
  #tell(text: string): void {
    console.error(text);
    this.#told = Date.now();
  }
}

function outputInto(out: string, files: Files): Output {
  const store = (path: string, name: string, content: Uint8Array | string, extension: string): void => {
    const version = createHash('sha256').update(content).digest('hex').slice(0, 8);
    const stored = `${name}.${version}.${extension}`;
    if (!existsSync(join(out, stored))) writeWhole(join(out, stored), content);
    files[path] = stored;
  };
  return {
    write: (path, content, extension = extname(path).slice(1)) =>
      store(path, path.slice(0, -extname(path).length), content, extension),
    pack(folder, contents) {
      const lines = Object.entries(contents).map(
        ([name, content]) => `${folder}/${name}\t${JSON.stringify(content)}`,
      );
      store(`${folder}/`, folder, lines.sort().join('\n'), 'txt');
    },
  };
}

/** A reader sees the old file or the new one, never half of one. */
function writeWhole(file: string, content: Uint8Array | string): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.new`, content);
  renameSync(`${file}.new`, file);
}

function removeOthers(out: string, wanted: ReadonlySet<string>): void {
  for (const file of filesIn(out, '.')) {
    if (!wanted.has(file)) rmSync(join(out, file));
  }
}

function readJson<T>(file: string): T | undefined {
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as T) : undefined;
}
