import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test, vi } from 'vitest';
import { servePage } from './page';

test('who reaches the development server reads the sources of the page, and no other file of the project', async () => {
  const server = createServer();
  const vite = await servePage(server, { watch: null });
  server.on('request', vite.middlewares);
  await new Promise<void>((listening) => server.listen(0, listening));
  onTestFinished(() => void server.close());
  const { port } = server.address() as AddressInfo;
  const told = vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => told.mockRestore());
  const answerTo = async (path: string) => (await fetch(`http://localhost:${port}/${path}`)).status;

  expect(await answerTo('')).toBe(200);
  expect(await answerTo('src/engine/Ease.ts')).toBe(200);
  // Players' accounts and settings lie beside it.
  for (const path of ['package.json', 'package.json?raw', 'package.json?import&url', 'tools/page.ts?raw'])
    expect(await answerTo(path), path).toBe(403);

  // Every other query would be kept for good as one more file.
  for (const query of ['1', 't=1', 'import&2'])
    expect(await answerTo(`src/engine/Ease.ts?${query}`), query).toBe(200);
  const known = [...vite.environments.client.moduleGraph.idToModuleMap.keys()];
  expect(known.filter((id) => id.includes('Ease.ts?'))).toEqual([]);

  // The terminal names the address, and must not obey it.
  await answerTo('package.json?import&raw&url=%1b%5b2J%E2%80%AE');
  expect(told.mock.calls.at(-1)!.join()).toContain(String.raw`package.json?raw&url=\u{202e}`);
});
