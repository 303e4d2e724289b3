import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs, promisify } from 'node:util';
import type { BrowserContext, Page } from 'playwright-core';
import sharp from 'sharp';
import { launchBrowser } from './browser';
import { openInspected, viewport } from './inspected';
import { buildPage, developmentSite, type Site } from './page';
import { resourceFolder, root } from './resources/project';

// npm run shot -- [--scale 2] [--strip 8] NAME FILE.png [NAME FILE.png …]

/** Between two pictures of a strip, in milliseconds. */
const STRIP_STEP = 100;

const { values, positionals } = parseArgs({
  options: { scale: { type: 'string', default: '1' }, strip: { type: 'string' } },
  allowPositionals: true,
});

const folder = mkdtempSync(join(tmpdir(), 'shot-'));
process.once('exit', () => rmSync(folder, { recursive: true }));
const [browser, shown] = await Promise.all([launchBrowser(), site()]);
const context = await browser.newContext({ viewport, deviceScaleFactor: Number(values.scale) });
showProblems(context);
try {
  const { page, close } = await openInspected(context, shown, 'examples');
  if (positionals.length === 0) {
    console.log((await page.evaluate(() => window.inspect!.names())).join('\n'));
  }
  for (let i = 0; i < positionals.length; i += 2) {
    await take(page, positionals[i]!, positionals[i + 1] ?? `${positionals[i]}.png`);
  }
  await close();
} finally {
  await browser.close();
}

/** While somebody is editing a source that the page can't be built with, the others are shown as they are. */
async function site(): Promise<Site> {
  const page = join(folder, 'page');
  const [isBuilt] = await Promise.all([
    buildPage(page, { minify: false }).then(
      () => true,
      () => false,
    ),
    buildResources(),
  ]);
  return isBuilt ? { page, resources: resourceFolder } : developmentSite({ reload: false });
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
    if (message.type() === 'error' || message.type() === 'warning') console.error(message.text());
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
  await page.setViewportSize({ width: viewport.width, height: Math.ceil(height) });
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
