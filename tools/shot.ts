import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs, promisify } from 'node:util';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { startServer } from '#server/main';
import { launchBrowser } from './browser';
import { developmentPage } from './page';
import { resourceFolder, root } from './resources/project';

// npm run shot -- [--scale 2] [--strip 8] NAME FILE.png [NAME FILE.png …]

const WIDTH = 640;
const HEIGHT = 1136;
/** Between two pictures of a strip, in milliseconds. */
const STRIP_STEP = 100;

const { values, positionals } = parseArgs({
  options: { scale: { type: 'string', default: '1' }, strip: { type: 'string' } },
  allowPositionals: true,
});

const folder = mkdtempSync(join(tmpdir(), 'shot-'));
const [server, browser] = await Promise.all([
  startServer({
    port: 0,
    page: developmentPage({ reload: false }),
    resources: resourceFolder,
    stateFile: join(folder, 'state.json'),
  }),
  launchBrowser(),
  buildResources(),
]);
try {
  const page = await openPage();
  if (positionals.length === 0) {
    console.log((await page.evaluate(() => window.inspect!.names())).join('\n'));
  }
  for (let i = 0; i < positionals.length; i += 2) {
    await take(page, positionals[i]!, positionals[i + 1] ?? `${positionals[i]}.png`);
  }
} finally {
  await browser.close();
  await server.close();
  rmSync(folder, { recursive: true });
}
process.exit();

/** In a process of its own, so that a broken source of one resource leaves the others to look at. */
async function buildResources(): Promise<void> {
  await promisify(execFile)('npx', ['tsx', 'tools/resources.ts'], { cwd: root }).catch((error: Error) => {
    const reasons = error.message.split('\n').filter((line) => /Error:/.test(line));
    console.error(`Some resources are out of date:\n${reasons.join('\n')}`);
  });
}

async function openPage(): Promise<Page> {
  const page = await browser.newPage({
    viewport: { width: WIDTH, height: HEIGHT },
    deviceScaleFactor: Number(values.scale),
  });
  page.on('pageerror', (error) => console.error(error.stack));
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') console.error(message.text());
  });
  await page.goto(`${server.url}?inspect`);
  await page.waitForFunction(() => window.inspect);
  return page;
}

async function take(page: Page, name: string, file: string): Promise<void> {
  const opened = await page.evaluate((wanted) => window.inspect!.open(wanted), name);
  if (!opened) {
    console.error(`There is no example "${name}"; npm run shot lists them`);
    process.exitCode = 1;
    return;
  }
  const height = await page.evaluate(() => window.inspect!.screen.stage.height);
  await page.setViewportSize({ width: WIDTH, height: Math.ceil(height) });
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
