import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Response } from 'playwright-core';
import { startServer } from '#server/main';
import { launchBrowser } from '../browser';
import { resourceFolder } from '../resources/project';
import { builtPage } from './builtPage';
import type { Figure } from './figure';

const KIB = 1024;

/** What a new player's device fetches before the login screen is there. */
export default async function measureStart(): Promise<Figure[]> {
  const folder = await builtPage();
  const stateFile = join(folder, 'state.json');
  const server = await startServer({ port: 0, page: folder, resources: resourceFolder, stateFile });
  const browser = await launchBrowser();
  const page = await browser.newPage();
  const responses: Response[] = [];
  page.on('response', (response) => responses.push(response));
  await page.goto(server.url, { waitUntil: 'networkidle' });

  // The fonts of later screens are fetched as soon as the login screen is shown.
  const loaded = upTo(/-later/, responses);
  // Features are fetched behind the pictures that all of them share.
  const core = upTo(/Common.*atlas/, loaded).filter(isCode);
  const features = loaded.filter((response) => isCode(response) && !core.includes(response));
  const figures = [
    { name: 'code up to the login screen', value: await sizeOf(core), unit: 'KiB', budget: 350 },
    { name: 'code of the features started with it', value: await sizeOf(features), unit: 'KiB', budget: 250 },
    { name: 'everything up to the login screen', value: await sizeOf(loaded), unit: 'KiB', budget: 2000 },
  ];
  await browser.close();
  await server.close();
  return figures;
}

const isCode = (response: Response): boolean => response.url().endsWith('.js');

function upTo(file: RegExp, responses: readonly Response[]): Response[] {
  const end = responses.findIndex((response) => file.test(response.url()));
  return responses.slice(0, end < 0 ? undefined : end);
}

/** Texts count as web servers send them: compressed. */
async function sizeOf(responses: readonly Response[]): Promise<number> {
  const sizes = responses.map(async (response) => {
    const body = await response.body();
    const isText = /text|json|javascript/.test(response.headers()['content-type'] ?? '');
    return isText ? gzipSync(body).length : body.length;
  });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / KIB;
}
