import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';
import { featuresStarted } from '#controls/boot/features';
import { host } from '#engine/host';
import { files } from '#engine/page/files';
import { sendHttp } from '#engine/page/HttpRequest';
import { Logger } from '#engine/Logger';
import { Stage } from '#engine/Stage';
import { settings } from '#data/settings';
import { index } from '../src/index';
import { readableTexts } from '../src/inspect/drawn';
import { tables, texts } from '../tools/resources/content';
import { atlasNames } from '../tools/resources/pictures';
import { root } from '../tools/resources/project';
import { runSteps } from '../tools/resources/run';
import { scenes } from '../tools/resources/scenes';
import type { Step } from '../tools/resources/step';
import { startAbsentServer } from './absentServer';

const folder = mkdtempSync(join(tmpdir(), 'boot-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** In place of the real pictures and fonts, which take long to make. */
const standIns: Step = {
  name: 'stand-ins',
  inputs: [],
  run(output) {
    for (const name of atlasNames) {
      const image = `res/atlas/${name}.png`;
      output.write(image, '');
      // An atlas without frames is still valid JSON, so the loader gets through although there is
      // nothing to draw.
      output.write(`res/atlas/${name}.atlas`, JSON.stringify({ image, scale: 2, frames: {} }));
    }
    output.write('fonts/faces.json', '[]');
  },
};

/** The first file of each stage after the server list, as the client asks for it. */
const stages = [
  /version1\.json/,
  /Load\..*atlas/,
  /faces\./,
  /Config\..*txt/,
  /JsonLanguage\./,
  /Common\..*atlas/,
  /ui\/modules\/login/,
];
/** What comes while the player reads the login screen. */
const behind = [/later\/JsonLanguage/, /json\/cn\./, /ui\/modules\/battle/];

test('the start goes on after the server was away at any stage, and says meanwhile that it tries', async () => {
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  await runSteps([texts, tables, scenes, standIns], root, join(folder, 'res'));
  const stage = new Stage(640, 1136);
  let notice = '';
  // The callback tells the absent server whether the player can read that the client is trying
  // again, either in the page's notice or on the stage.
  const server = await startAbsentServer(
    { page: folder, resources: join(folder, 'res'), stateFile: join(folder, 'state.json') },
    () => [notice, ...readableTexts(stage).map(({ text }) => text)].join().includes('正在重试'),
  );

  const away = new Set<RegExp>();
  // The first three HTTP answers are a page instead of JSON, an empty value and an object without
  // the expected content. Each must lead to another try, after which real answers follow.
  const unreadable = ['<html>', 'null', '{"dataset":{}}'];
  host.sendHttp = async (call) => unreadable.shift() ?? sendHttp(call);
  host.fetchFile = async (address) => {
    // A file counts only once, so the repeated request for it passes and the start can move on.
    const first = [...stages, ...behind].find((file) => file.test(address) && !away.has(file));
    if (first) {
      away.add(first);
      // Cleared so that a notice from an earlier stage is not taken for the one this absence must
      // bring up.
      notice = '';
      // Whoever wants to go on already is told.
      if (behind.includes(first)) setTimeout(featuresStarted);
      await server.leave();
    }
    return files.fetchFile(address);
  };
  settings.serverLists.fill(`localhost:${server.port}`);
  await server.leave();
  // Nothing draws frames in Node, so the stage is updated by hand, or texts and timed steps would
  // stand still.
  const frames = setInterval(() => stage.update(16), 16);
  await index(stage, {
    notice: { show: (text) => (notice = text), hide: () => (notice = '') },
    showPerformance: () => {},
  });
  clearInterval(frames);
  // Proves that the start has really asked for every listed file, or some absence would have gone
  // untested.
  expect([...stages, ...behind].filter((file) => !away.has(file))).toEqual([]);
  expect(stage.getChildByName('Game')).toBeDefined();
  expect(stage.getChildByName('LoadAlert')).toBeUndefined();
  await server.close();
});
