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
  const open = (path: string) => fetch(`http://localhost:${port}/${path}`);
  const answerTo = async (path: string) => (await open(path)).status;

  expect(await answerTo('')).toBe(200);
  expect(await answerTo('src/engine/Ease.ts')).toBe(200);
  // Players' accounts and settings lie beside it.
  for (const path of ['package.json', 'package.json?raw', 'package.json?import&url', 'tools/page.ts?raw'])
    expect(await answerTo(path), path).toBe(403);

  // Whatever else the compiler is asked for would be kept for good as one more file.
  const asked = vi.spyOn(vite.environments.client, 'transformRequest');
  for (const path of ['src/none.ts', 'src//engine/Ease.ts', '@id/none', '@fs/none.ts'])
    expect(await answerTo(path), path).toBe(404);
  expect(asked).not.toHaveBeenCalled();
  for (const query of ['1', 't=1', 'import&2'])
    expect(await answerTo(`src/engine/Ease.ts?${query}`), query).toBe(200);
  await open('index.html?import&3');
  const known = [...vite.environments.client.moduleGraph.idToModuleMap.keys()];
  expect(known.filter((id) => /\?.*\d$/.test(id))).toEqual([]);
  expect(await (await open('src/engine/Ease.ts?import&t=1&raw')).text()).toMatch(/^export default "/);

  // An error's link to its file opens that, if there is one.
  expect(await answerTo('__open-in-editor?file=none.ts')).toBe(200);

  // The terminal shows what strangers send, and must not obey it.
  vite.config.logger.error('\u001B[2J\u202E');
  expect(told.mock.calls.at(-1)!.join()).toContain(String.raw`\u{202e}`);
  expect(told.mock.calls.at(-1)!.join()).not.toContain('\u001B[2J');
});
