/*
 * Checks three kinds of animation: effects that a layout hangs into a node, key frames that belong
 * to a view, and the pictures of an atlas. The effects are registered once for all tests, while
 * each test gets a stage of its own. The tests move time by updating that stage, so a value can be
 * worked out from the frames that have passed.
 */
import { beforeEach, expect, test } from 'vitest';
import { build } from './build';
import { FrameAnimation } from './FrameAnimation';
import { host } from './host';
import { effects, type KeyAnimation } from './KeyAnimation';
import { animation, dialog, effect, image, label } from './layout';
import { Node } from './Node';
import { Stage } from './Stage';

const FRAME = 1000 / 60;

effects.register('Widen', {
  width: [
    [0, 120],
    [25, 120],
    [35, 130],
    [45, 120],
    [60, 120],
  ],
});
effects.register('Flash', {
  color: [
    [0, '#000000', 'held'],
    [30, '#51702f', 'held'],
    [45, '#000000', 'held'],
    [60, '#000000'],
  ],
  scaleX: [
    [0, 1],
    [30, 1.2],
    [60, 1],
  ],
});

/**
 * As a key's value it gives back whatever the node had of its own, be it a colour or a width.
 */
const own = <T>(value: T): T => value;
effects.register('Glow', {
  color: [
    [0, own, 'held'],
    [30, '#ffffff', 'held'],
    [60, own],
  ],
  width: [
    [0, own, 'held'],
    [30, (width: number) => width + 10, 'held'],
    [60, own],
  ],
});

let stage: Stage;
beforeEach(() => {
  stage = new Stage(640, 1136);
});
/**
 * Passes all the time in one update, without showing the frames between: `frames(24)` is one step
 * of 400 ms.
 */
const frames = (count: number) => stage.update(count * FRAME);

/**
 * Hangs the named effects into one text; the view goes on the stage because effects advance only
 * on display.
 */
function buttonWith(...names: string[]) {
  const view = new Node() as Node & { Text: Node & { color: string } } & Record<string, KeyAnimation>;
  const effectsOfText = names.map((name) => effect(name, name));
  build(dialog('View', {}, label('Text', { color: '#ff0000' }, ...effectsOfText)), view);
  stage.addChild(view);
  return view;
}

test('an effect runs from the present value over its keys and starts again after its last frame', () => {
  const { Text, Widen } = buttonWith('Widen');
  Text.width = 110;
  Widen!.play(0, true);
  // Together the counts reach frames 0, 24, 25, 35, 45, 60 and 61. The present width 110 replaces
  // the first key, so frame 24 gives 110 + 10 * 24 / 25 = 119.6. Frame 61 is past the last one,
  // 60, and starts again at 110.
  const widths = [0, 24, 1, 10, 10, 15, 1].map((count) => {
    frames(count);
    return Math.round(Text.width * 100) / 100;
  });
  expect(widths).toEqual([110, 119.6, 120, 130, 120, 120, 110]);
});

test('held values change at their key only, and stopping past the end leaves the last ones', () => {
  const { Text, Flash } = buttonWith('Flash');
  Flash!.play(0, true);
  frames(29);
  expect(Text.color).toBe('#ff0000');
  frames(1);
  expect([Text.color, Text.scaleX]).toEqual(['#51702f', 1.2]);
  Flash!.stop(Flash!.count);
  frames(5);
  expect([Text.color, Text.scaleX, Flash!.isPlaying]).toEqual(['#000000', 1, false]);
});

test('starting an effect stops the others of the same node', () => {
  const { Widen, Flash } = buttonWith('Widen', 'Flash');
  Widen!.play(0, true);
  Flash!.play(0, true);
  expect([Widen!.isPlaying, Flash!.isPlaying]).toEqual([false, true]);
});

test('a node that is drawn anew keeps its new colour and width, whether the effect runs or rests', () => {
  const { Text, Glow } = buttonWith('Glow');
  Glow!.play(0, true);
  frames(10);
  Object.assign(Text, { color: '#0000ff', width: 80 });
  // At frame 40 the effect finds values that it did not set, takes them as the node's own and
  // makes its keys anew: 80 + 10 = 90.
  frames(30);
  expect([Text.color, Text.width]).toEqual(['#ffffff', 90]);
  Glow!.stop();
  expect([Text.color, Text.width]).toEqual(['#0000ff', 80]);
  Object.assign(Text, { color: '#00ff00', width: 60 });
  Glow!.stop(Glow!.count);
  expect([Text.color, Text.width]).toEqual(['#00ff00', 60]);
});

test('an animation moves the named nodes, waits while its view is off the display and ends once', () => {
  const view = new Node() as Node & { Star: Node; ani1: KeyAnimation };
  const tracks = {
    Star: {
      y: [
        [0, 0],
        [10, 100],
      ],
    },
  } as const;
  build(dialog('View', {}, image('Star'), animation('ani1', { fps: 30, tracks })), view);
  let ends = 0;
  view.ani1.addEventListener('complete', view, () => (ends += 1));
  view.ani1.play();
  frames(10);
  expect(view.Star.y).toBe(0);
  stage.addChild(view);
  // Ten frames of the stage are five at 30 fps, halfway to the last key. After the time off
  // display the animation goes on from there.
  frames(10);
  view.removeSelf();
  frames(60);
  expect(view.Star.y).toBe(50);
  stage.addChild(view);
  frames(60);
  frames(60);
  expect([view.Star.y, ends]).toEqual([100, 1]);
});

// Each picture is as wide as its number, so the widths show the order. Sorting by characters would
// put 10 before 2.
test('a frame animation plays the pictures of its atlas in the order of their names', async () => {
  const files: Record<string, unknown> = {
    'hit.atlas': {
      image: 'hit.png',
      scale: 1,
      frames: Object.fromEntries([10, 2, 1].map((n) => [`fx/${n}.png`, { x: 0, y: 0, w: n, h: n }])),
    },
  };
  host.fetchFile = async (address) => new TextEncoder().encode(JSON.stringify(files[address] ?? '')).buffer;
  const hit = stage.addChild(new FrameAnimation());
  expect([hit.count, await hit.loadAtlas('hit.atlas'), hit.count]).toEqual([0, true, 3]);
  let ends = 0;
  hit.addEventListener('complete', hit, () => (ends += 1));
  hit.interval = 50;
  hit.play(0, false);
  const widths = [0, 50, 50, 50, 50].map((ms) => {
    stage.update(ms);
    return hit.width;
  });
  expect([widths, ends]).toEqual([[1, 2, 10, 10, 10], 1]);

  hit.stop(hit.count);
  expect(hit.width).toBe(0);
  const second = new FrameAnimation();
  void second.loadAtlas('hit.atlas');
  expect(second.count).toBe(3);
  second.clear();
  expect(second.count).toBe(0);
});
