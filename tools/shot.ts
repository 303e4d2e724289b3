import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs, promisify } from 'node:util';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import sharp from 'sharp';
import { readyNames } from '#server/modules/userCentreAccounts';
import { launchBrowser } from './browser';
import { drawEvery, openInspected, viewport } from './inspected';
import { buildPage, copyResources, sourceSite, type Site } from './page';
import { enterHome, Player } from './play';
import { root } from './resources/project';

// npm run shot -- [--scale 2] [--width 360] [--strip 8] NAME FILE.png [NAME FILE.png …]
// npm run shot -- [--scale 2] [--width 360] --as grown001 [TAP …] FILE.png [TAP … FILE.png …]

/** Between two pictures of a strip, in milliseconds. */
const STRIP_STEP = 100;

/** A tap that is still not possible after so many milliseconds was misspelt. */
const PATIENCE = 8000;
const NEVER = 1e9;

const { values, positionals } = parseArgs({
  options: {
    as: { type: 'string' },
    scale: { type: 'string', default: '1' },
    strip: { type: 'string' },
    width: { type: 'string', default: String(viewport.width) },
  },
  allowPositionals: true,
});
/** A window of this width with a stage of this height. */
const windowFor = (height: number) => {
  const width = Number(values.width);
  return { width, height: Math.ceil((height * width) / viewport.width) };
};

const folder = mkdtempSync(join(tmpdir(), 'shot-'));
process.once('exit', () => rmSync(folder, { recursive: true }));
if (values.as && !readyNames.includes(values.as)) {
  console.error(`"${values.as}" is no ready account: choose ${readyNames.join(' or ')}`);
  process.exit(1);
}
await takeAll().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});

async function takeAll(): Promise<void> {
  const [browser, shown] = await Promise.all([launchBrowser().then(warmUp), site()]);
  try {
    const context = await browser.newContext({
      viewport: windowFor(viewport.height),
      deviceScaleFactor: Number(values.scale),
    });
    showProblems(context);
    const { page, close } = await openInspected(context, shown, values.as ? 'game' : 'examples');
    await (values.as ? play(page, values.as) : showExamples(page)).finally(close);
  } finally {
    await browser.close();
  }
}

/** What the first page waits for can start while the game is being built. */
async function warmUp(browser: Browser): Promise<Browser> {
  const page = await browser.newPage();
  await page.evaluate(() => document.createElement('canvas').getContext('webgl2')?.finish());
  await page.close();
  return browser;
}

async function showExamples(page: Page): Promise<void> {
  if (positionals.length === 0) {
    console.log((await page.evaluate(() => window.inspect!.names())).join('\n'));
  }
  for (let i = 0; i < positionals.length; i += 2) {
    await take(page, positionals[i]!, positionals[i + 1] ?? `${positionals[i]}.png`);
  }
}

/** Logs in and taps one thing after the other; where a file is named instead, it takes a picture. */
async function play(page: Page, account: string): Promise<void> {
  await drawEvery(page, NEVER);
  await enterHome(page, account);
  const player = new Player(page, [], PATIENCE);
  for (const step of positionals) {
    if (step.endsWith('.png')) {
      await drawEvery(page, 0);
      await player.idle();
      await page.screenshot({ path: step });
      await drawEvery(page, NEVER);
    } else {
      await player.tap(step);
      await player.idle();
    }
  }
  if (!positionals.at(-1)?.endsWith('.png')) console.log(await player.view());
}

async function site(): Promise<Site> {
  const page = join(folder, 'page');
  const [problem] = await Promise.all([
    buildPage(page, { minify: false }).then(
      () => undefined,
      (error: Error) => error,
    ),
    buildResources(),
  ]);
  if (!problem) return { page, resources: await copyResources(page) };
  if (values.as) throw new Error(`The game can't be built: ${problem.message}`);
  // Examples that have nothing to do with the broken source are shown as they are.
  return sourceSite;
}

/** In a process of its own, so that a broken source of one resource leaves the others to look at. */
async function buildResources(): Promise<void> {
  const command = ['--import', 'tsx', 'tools/resources.ts'];
  await promisify(execFile)(process.execPath, command, { cwd: root }).catch((error: Error) => {
    const reasons = error.message.split('\n').filter((line) => /Error:/.test(line));
    console.error(`Some resources are out of date:\n${reasons.join('\n')}`);
  });
}

function showProblems(of: BrowserContext): void {
  of.on('weberror', (problem) => console.error(problem.error().stack));
  of.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning')
      console.error(message.text(), message.location().url);
  });
}

async function take(page: Page, name: string, file: string): Promise<void> {
  const opened = await page.evaluate((wanted) => window.inspect!.open(wanted), name);
  if (!opened) {
    console.error(`There is no example "${name}"; npm run shot lists them`);
    process.exitCode = 1;
    return;
  }
  const height = await page.evaluate(() => window.inspect!.screen.stage.height);
  await page.setViewportSize(windowFor(height));
  if (values.strip) {
    writeFileSync(file, await strip(page, Number(values.strip)));
  } else {
    await page.evaluate(() => window.inspect!.idle());
    await page.screenshot({ path: file });
  }
}

/** Pictures side by side, from the moment at which the example was opened. */
async function strip(page: Page, count: number): Promise<Buffer> {
  const pictures: Buffer[] = [];
  for (let i = 0; i < count; i++) {
    await page.evaluate((ms) => window.inspect!.step(ms), i === 0 ? 1 : STRIP_STEP);
    pictures.push(await page.screenshot());
  }
  return sharp(pictures, { join: { across: count, shim: 8 } })
    .png()
    .toBuffer();
}
