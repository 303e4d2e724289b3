import { join } from 'node:path';
import { startServer } from '#server/main';
import { launchBrowser } from '../browser';
import { builtSite } from './builtSite';
import type { Figure } from './figure';
import { sizeOf } from './sizeOf';

/** What a new player's device fetches before the login screen is there. */
export default async function measureStart(): Promise<Figure[]> {
  const site = await builtSite();
  const server = await startServer({ ...site, port: 0, stateFile: join(site.page, 'state.json') });
  const browser = await launchBrowser();
  const page = await browser.newPage();
  const addresses: string[] = [];
  page.on('request', (request) => addresses.push(request.url()));
  // The fonts of later screens are fetched as soon as the login screen is shown.
  await Promise.all([page.waitForRequest(/-later/), page.goto(server.url)]);
  const loaded = upTo(/-later/, addresses);
  // Features are fetched behind the pictures that all of them share.
  const core = upTo(/Common.*atlas/, loaded).filter(isCode);
  const features = loaded.filter((address) => isCode(address) && !core.includes(address));
  const figures = [
    { name: 'code up to the login screen', value: await sizeOf(core), unit: 'KiB', budget: 350 },
    { name: 'code of the features started with it', value: await sizeOf(features), unit: 'KiB', budget: 250 },
    { name: 'everything up to the login screen', value: await sizeOf(loaded), unit: 'KiB', budget: 2000 },
  ];
  await browser.close();
  await server.close();
  return figures;
}

const isCode = (address: string): boolean => address.endsWith('.js');

function upTo(file: RegExp, addresses: readonly string[]): string[] {
  const end = addresses.findIndex((address) => file.test(address));
  return addresses.slice(0, end < 0 ? undefined : end);
}
