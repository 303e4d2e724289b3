/*
 * Checks how files are found, fetched, shared and freed, with a server that is just a table of
 * texts by address. Most tests fill `files`, load or show something, and compare the results with
 * the addresses in `asked`. The loader and the pictures are shared by all tests and are not
 * emptied in between, so each test uses paths of its own; a path already loaded would not be
 * fetched again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host, Unreachable } from './host';
import { Image } from './Image';
import { Label } from './Label';
import type { Definition } from './layout';
import { loader } from './Loader';
import { Logger } from './Logger';
import { pictures } from './Picture';
import { sceneView } from './View';

const LATER = 60_000;

/** What the server has, by address. */
let files: Record<string, string>;
/** Addresses in the order they were asked for. */
let asked: string[];
const log = vi.spyOn(Logger, 'log').mockImplementation(() => {});

beforeEach(() => {
  files = {};
  asked = [];
  log.mockClear();
  loader.base = '';
  // Looks into `files` at the time of the call, so a test can add a file later and ask again.
  // Anything not listed fails.
  host.fetchFile = async (address) => {
    asked.push(address);
    if (files[address] === undefined) throw new Error('404');
    return new TextEncoder().encode(files[address]).buffer;
  };
  // Whatever the bytes are, an image is 200 by 100 pixels; a picture shown without an atlas comes
  // out as 100 by 50.
  host.decodePicture = async () => ({ pixels: {}, width: 200, height: 100 });
  pictures.request = (path) => void loader.demandPicture(path);
});
afterEach(() => {
  vi.useRealTimers();
  loader.removeEventListeners();
});

/**
 * A timer fires only after the promise callbacks that are waiting, and by then the loads from the
 * table are through.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/**
 * Gives an atlas and its image. With scale 2, a frame of 60 by 40 pixels is shown as 30 by 20.
 */
const atlas = (path: string, frames: object) => {
  files[`${path}.atlas`] = JSON.stringify({ image: `${path}.png`, scale: 2, frames });
  files[`${path}.png`] = 'pixels';
};

test('a file that fails is reported once and the rest of the list still loads', async () => {
  files = { 'a.json': '{"a":1}', 'broken.json': '{', 'c.txt': 'c' };
  const failed: string[] = [];
  const shares: number[] = [];
  loader.addEventListener('error', failed, (path: string) => failed.push(path));
  const list = ['a.json', 'broken.json', 'missing.json', 'c.txt', 'a.json'];
  // Five entries make steps of 0.2. The two that fail add none, so the share ends at 0.6, while
  // the repeated `a.json` counts twice though it is fetched once.
  expect(await loader.load(list, { progress: (share) => shares.push(share) })).toBe(false);
  expect(failed.sort()).toEqual(['broken.json', 'missing.json']);
  expect([loader.getRes('a.json'), loader.getRes('c.txt')]).toEqual([{ a: 1 }, 'c']);
  expect(shares).toEqual([0.2, 0.4, 0.6]);
  expect(asked.filter((address) => address === 'a.json')).toHaveLength(1);

  files['missing.json'] = '2';
  expect(await loader.load('missing.json')).toBe(true);
  expect(log.mock.calls.flat().join()).toMatch(/broken\.json.*missing\.json/);
});

test('files are fetched under their versioned names below the base address', async () => {
  loader.base = 'https://cdn.test/res/';
  files = {
    'https://cdn.test/res/version7.json': '{"a.txt":"a.1f.txt"}',
    'https://cdn.test/res/a.1f.txt': 'first',
  };
  expect(await loader.loadManifest('version7.json')).toBe(true);
  expect(await loader.load('a.txt')).toBe(true);
  expect(loader.getRes('a.txt')).toBe('first');
  expect(loader.addressOf('https://other.test/b.png')).toBe('https://other.test/b.png');
});

test('small files of a folder come together, again after one was cleared, and say when they lack one', async () => {
  // A key that ends in a slash names one file holding a whole folder, inner folders included: a
  // line for each file, with its path, a tab and its content. An entry for a single path goes
  // before that of its folder, so `big.txt` comes alone.
  files = {
    'version9.json': '{"ui/hall/":"ui/hall.1f.txt","ui/hall/big.txt":"big.2e.txt"}',
    'ui/hall.1f.txt': 'ui/hall/a.json\t{"a":"\\t"}\nui/hall/inner/b.json\t[2]',
    'big.2e.txt': 'alone',
  };
  await loader.loadManifest('version9.json');
  const paths = ['ui/hall/a.json', 'ui/hall/inner/b.json', 'ui/hall/big.txt'];
  expect(await loader.load(paths)).toBe(true);
  expect(paths.map((path) => loader.getRes(path))).toEqual([{ a: '\t' }, [2], 'alone']);
  expect(asked).toEqual(['version9.json', 'ui/hall.1f.txt', 'big.2e.txt']);

  loader.clearRes('ui/hall/a.json');
  expect(await loader.load('ui/hall/a.json')).toBe(true);
  expect(await loader.load('ui/hall/c.json')).toBe(false);
});

test('further images of an atlas come when one of their pictures is shown, and go with it', async () => {
  const frame = { x: 0, y: 0, w: 60, h: 40 };
  files = {
    'res/atlas/images/Fair.atlas': JSON.stringify({
      images: ['fair.png', 'fair-2.png'],
      scale: 2,
      frames: { 'tent.png': frame, 'drum.png': { ...frame, page: 1 } },
    }),
    'fair.png': 'pixels',
    'fair-2.png': 'pixels',
  };
  await loader.load('res/atlas/images/Fair.atlas', { group: 'Fair' });
  expect(asked).not.toContain('fair-2.png');
  const drum = Object.assign(new Image(), { skin: 'images/Fair/drum.png' });
  // Reading the width is what asks for the picture, and with it the second image of the atlas.
  // Without this line nothing would be on its way.
  expect(drum.width).toBe(0);
  await settled();
  expect(drum.width).toBe(30);
  loader.clearGroup('Fair');
  expect(['tent', 'drum'].map((name) => pictures.get(`images/Fair/${name}.png`))).toEqual([
    undefined,
    undefined,
  ]);
});

test('a picture that is shown comes by itself, alone or with its atlas', async () => {
  atlas('res/atlas/images/Arena', {
    'flag.png': { x: 0, y: 0, w: 60, h: 40, outset: [1, 2, 3, 4] },
  });
  atlas('res/atlas/sprites/ItemIcon', { 'gold.png': { x: 60, y: 0, w: 80, h: 80 } });
  const listed = 'res/atlas/sprites/ItemIcon.atlas';
  // Listing the atlas makes `gold.png` come from it. None is listed for `sprites/Hero`, so that
  // picture is fetched by its own path.
  files['version8.json'] = JSON.stringify({ [listed]: listed });
  await loader.loadManifest('version8.json');
  files['sprites/Hero/1.png'] = 'pixels';
  const images = ['images/Arena/flag.png', 'sprites/Hero/1.png', 'sprites/ItemIcon/gold.png'].map((skin) =>
    Object.assign(new Image(), { skin }),
  );
  expect(images.map((image) => image.width)).toEqual([0, 0, 0]);
  await settled();
  // The flag's 30 by 20 shrinks by its outset, which is left out of the size: 30 - 2 - 4 = 24 and
  // 20 - 1 - 3 = 16.
  expect(images.map((image) => [image.width, image.height])).toEqual([
    [24, 16],
    [100, 50],
    [40, 40],
  ]);
});

test('a missing picture draws nothing, is logged once and asked for again only after a while', async () => {
  // Only the date is faked, since `settled` needs a real `setTimeout` to resolve.
  vi.useFakeTimers({ toFake: ['Date'] });
  atlas('res/atlas/images/Mine', {});
  const images = ['sprites/Hero/none.png', 'images/Mine/none.png'].map((skin) =>
    Object.assign(new Image(), { skin }),
  );
  const look = async () => {
    for (const image of images) expect(image.width).toBe(0);
    await settled();
  };
  await look();
  await look();
  expect(asked.filter((address) => address === 'sprites/Hero/none.png')).toHaveLength(1);
  expect(log).toHaveBeenCalledTimes(2);

  files['sprites/Hero/none.png'] = 'pixels';
  // The wait counts from the failed request. The first read after it still gives 0 but asks again,
  // and the picture is there once that has settled.
  vi.setSystemTime(Date.now() + LATER);
  await look();
  expect(images[0]!.width).toBe(100);
  expect(log).toHaveBeenCalledTimes(2);
});

test('a picture that could not be reached comes by itself once the network is back', async () => {
  vi.useFakeTimers();
  const { fetchFile } = host;
  let isOffline = true;
  // Keeps the table of files behind a switch that is read at each call, so the same requests fail
  // at first and succeed later.
  host.fetchFile = (address) => (isOffline ? Promise.reject(new Unreachable()) : fetchFile(address));
  atlas('res/atlas/images/Camp', { 'tent.png': { x: 0, y: 0, w: 60, h: 40 } });
  files['sprites/Hero/7.png'] = 'pixels';
  const images = ['images/Camp/tent.png', 'sprites/Hero/7.png'].map((skin) =>
    Object.assign(new Image(), { skin }),
  );
  const arrived: string[] = [];
  for (const { skin, width } of images) {
    expect(width).toBe(0);
    pictures.once(skin, arrived, () => arrived.push(skin));
  }
  // Timers are faked here too, so this both lets the repeated attempts run and waits for their
  // promises.
  await vi.advanceTimersByTimeAsync(LATER);
  expect(arrived).toEqual([]);
  isOffline = false;
  await vi.advanceTimersByTimeAsync(LATER);
  expect(arrived.sort()).toEqual(images.map(({ skin }) => skin));
  // Once everything has arrived, no further attempt may be left waiting.
  expect(vi.getTimerCount()).toBe(0);
});

test('clearing a group frees what no other group needs, also what is still on its way', async () => {
  atlas('res/atlas/images/Battle', { 'hit.png': { x: 0, y: 0, w: 60, h: 40 } });
  files['shared.txt'] = 'shared';
  await loader.load(['res/atlas/images/Battle.atlas', 'shared.txt'], { group: 'Battle' });
  await loader.load('shared.txt', { group: 'Arena' });
  // Taken before the group is cleared, as the picture cannot be looked up afterwards, to see that
  // its pixels are let go.
  const { source } = pictures.get('images/Battle/hit.png')!;
  loader.clearGroup('Battle');
  expect(loader.getRes('shared.txt')).toBe('shared');
  expect([pictures.get('images/Battle/hit.png'), source.pixels]).toEqual([undefined, undefined]);

  // The group is cleared while its file is still being fetched. The load then ends with false, and
  // its late result must not bring the picture back.
  const late = loader.load('res/atlas/images/Battle.atlas', { group: 'Battle' });
  loader.clearGroup('Battle');
  expect(await late).toBe(false);
  expect(pictures.get('images/Battle/hit.png')).toBeUndefined();
});

test('a few files load at a time, the urgent ones first', async () => {
  const finish: (() => void)[] = [];
  host.fetchFile = (address) => {
    asked.push(address);
    return new Promise((resolve) => finish.push(() => resolve(new ArrayBuffer())));
  };
  const names = Array.from({ length: 10 }, (_, index) => `${index}.txt`);
  const all = loader.load(names);
  // Six files, 0 to 5, are already under way and are not interrupted. `8.txt` waits from the first
  // list and is moved up by the second, ahead of `urgent.txt`, which joins later; 6, 7 and 9
  // follow in their old order.
  void loader.load(['urgent.txt', '8.txt'], { priority: 0 });
  expect(asked).toHaveLength(6);
  // Ten names and the urgent one make 11 files, as `8.txt` is fetched once for both lists. Each
  // one finished lets the next start, which adds its entry to `finish`.
  for (let done = 0; done < 11; done++) {
    finish[done]!();
    await settled();
  }
  expect(await all).toBe(true);
  expect(asked.slice(6)).toEqual(['8.txt', 'urgent.txt', '6.txt', '7.txt', '9.txt']);
});

test('a view is built from its scene file once that is loaded', async () => {
  const Hall = sceneView<never>('modules/hall/ui/Hall');
  files['ui/modules/hall/ui/Hall.json'] = JSON.stringify({
    kind: 'Dialog',
    name: 'Hall',
    props: { width: 300 },
    children: [{ kind: 'Label', name: 'Title', props: { text: '大厅' }, children: [] }],
  });
  await loader.load('ui/modules/hall/ui/Hall.json');
  const view = Hall.create();
  expect([view.width, (view.getChildByName('Title') as Label).text]).toEqual([300, '大厅']);
});

test.each(['{"kind":"Dialog"}', undefined])(
  'a view whose scene is %s stays empty and does no harm',
  async (file) => {
    const path = `modules/bad/ui/${file ? 'Broken' : 'Missing'}`;
    class Bad extends sceneView<Definition<{ Title: Label }>>(path) {
      override commitData() {
        this.Title.text = '';
      }
    }
    if (file) files[`ui/${path}.json`] = file;
    await loader.load(`ui/${path}.json`);
    // Loading may have logged the missing file already; from here on only the views count, two of
    // them with one message.
    log.mockClear();
    Bad.create();
    const view = Bad.create();
    // The empty view has no `Title`, so `commitData` would throw if it ran; new data must get past
    // that.
    view.Data = 1;
    expect(view.children).toEqual([]);
    expect(log).toHaveBeenCalledTimes(1);
    expect(log).toHaveBeenCalledWith(expect.stringContaining(path));
  },
);

test('a font made of pictures measures its characters, other texts fall back as a whole', async () => {
  files = {
    'bitmapFont/digits.fnt': `<font><info face="x" size="60"/><pages><page id="0" file="digits.png"/></pages>
      <chars><char id="49" x="1" y="2" width="20" height="30" xoffset="1" yoffset="3" xadvance="24" page="0"/></chars></font>`,
    'bitmapFont/digits.png': 'pixels',
    'fonts/faces.json': JSON.stringify([
      { family: 'brush', path: 'brush.ttf', stage: 'login', characters: '关羽' },
      { family: 'brush', path: 'brush-later.ttf', stage: 'later', characters: '惇' },
    ]),
    'brush.ttf': 'font',
    'brush-later.ttf': 'font',
  };
  await loader.load('bitmapFont/digits.fnt');
  const label = Object.assign(new Label(), { font: 'digits', fontSize: 30, text: '1 1' });
  // The font is drawn at size 60 and used at 30, so the advance of 24 becomes 12 for each "1",
  // character 49. The space, which the font lacks, takes 5.
  expect(label.width).toBe(12 + 5 + 12);

  const fontOf = (text: string) =>
    Object.assign(new Label(), { font: 'brush', text }).layout.runs[0]!.style.font;
  expect(await loader.loadFonts('login')).toBe(true);
  // The second character of the second text is only in the later file, so until that is loaded the
  // whole text changes font, not just the one character.
  expect([fontOf('关羽'), fontOf('关惇')]).toEqual(['brush', 'py']);
  expect(await loader.loadFonts('later')).toBe(true);
  expect(fontOf('关惇')).toBe('brush');
});
