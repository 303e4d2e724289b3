/*
 * Drives a stage through its pointer and frame methods and compares what nodes hear, or which node
 * is found at a point, with what is expected. A fresh stage before each test keeps presses and
 * last taps from carrying over. The timer is shared, so a test that registers a loop has to clear
 * it again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Button } from './Button';
import { Node } from './Node';
import { Stage, type Pointer } from './Stage';
import { timer } from './Timer';

let stage: Stage;
let heard: string[];
beforeEach(() => {
  stage = new Stage(640, 1136);
  heard = [];
});

function add(parent: Node, name: string, props: Partial<Node>, ...events: string[]): Node {
  const node = parent.addChild(Object.assign(new Node(), { name, width: 100, height: 100, ...props }));
  for (const event of events)
    node.addEventListener(event, node, ({ type }: Pointer) => heard.push(`${name} ${type}`));
  return node;
}
const tap = (x: number, y: number) => {
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
};

test('a tap tells the node and those around it, but not a disabled button', () => {
  const panel = add(stage, 'panel', { width: 300, height: 300 }, 'click');
  const button = Object.assign(new Button(), { width: 100, height: 50 });
  panel.addChild(button).addEventListener('click', button, () => heard.push('button click'));
  tap(50, 20);
  button.disabled = true;
  tap(50, 20);
  // The first tap bubbles from the button to the panel; the second passes over the disabled
  // button, and the panel takes it.
  expect(heard).toEqual(['button click', 'panel click', 'panel click']);
});

test('the second half of a double tap is for what the first one hit, or for nothing', () => {
  const alert = add(stage, 'alert', {}, 'click');
  alert.addEventListener('click', stage, () => alert.removeSelf());
  add(stage, 'shop', { x: 200 }, 'click');
  // Put at the bottom, so the alert covers it at x 50 and the shop at x 250; once the alert is
  // gone, it lies open at x 50.
  stage.addChildAt(add(new Node(), 'list', { width: 300 }, 'click'), 0);
  tap(50, 50);
  // Swallowed: it hits the spot of the tap that removed the alert, and the list now there neither
  // contains the alert nor lies in it.
  tap(50, 50);
  tap(250, 50);
  tap(250, 50);
  stage.update(400);
  tap(50, 50);
  expect(heard).toEqual(['alert click', 'shop click', 'shop click', 'list click']);
});

test.each([
  ['a node above without listeners', {}, 'below'],
  ['one with a listener further down', { listens: true }, 'above'],
  ['an invisible node that is only see-through', { alpha: 0, tappable: true }, 'above'],
  ['a hidden node', { visible: false, tappable: true }, 'below'],
  ['a node that lets taps through around its children', { passThrough: true, listens: true }, 'below'],
  ['a node that takes no taps, nor do its children', { tappable: false, listens: true }, 'below'],
  ['a turned node beside the pointer', { rotation: 45, tappable: true, x: 150 }, 'below'],
])(
  '%s: the tap reaches the right one',
  (_, { listens = false, ...props }: Partial<Node> & { listens?: boolean }, expected) => {
    add(stage, 'below', { tappable: true });
    const above = add(stage, 'above', props);
    // Sits in the corner, away from the tap at 50, 50, so its listener matters only for its
    // parent.
    if (listens) add(above, 'child', { width: 10, height: 10 }, 'click');
    expect(stage.nodeAt(50, 50)?.name).toBe(expected);
  },
);

test('leaving a node ends its press without a tap, yet a drag hears the release anywhere', () => {
  add(stage, 'icon', {}, 'mousedown', 'mouseout', 'mousemove', 'mouseup', 'click');
  stage.pointerDown(50, 50);
  stage.pointerMove(300, 300);
  stage.pointerUp(300, 300);
  // The move is sent before the pointer counts as having left; the release still follows, but no
  // click.
  expect(heard).toEqual(['icon mousedown', 'icon mousemove', 'icon mouseout', 'icon mouseup']);
});

test('a node that left the display during its press hears the release but gets no tap', () => {
  const button = add(stage, 'button', {}, 'mouseup', 'click');
  stage.pointerDown(50, 50);
  button.removeSelf();
  stage.pointerUp(50, 50);
  // The press keeps its target, but a target without a stage gets no click.
  expect(heard).toEqual(['button mouseup']);
});

test('a failing handler is reported and does not stop the frame for all others', () => {
  // Runs the queued callback at once, which has to throw the handler's error again.
  const reported = vi.fn((report: () => void) => expect(report).toThrow('broken screen'));
  vi.stubGlobal('queueMicrotask', reported);
  const broken = () => {
    throw new Error('broken screen');
  };
  timer.frameLoop(stage, broken);
  timer.frameLoop(heard, () => heard.push('frame'));
  stage.update(16);
  stage.update(16);
  timer.clear(stage, broken);
  timer.clearAll(heard);
  vi.unstubAllGlobals();
  expect(heard).toEqual(['frame', 'frame']);
  expect(reported).toHaveBeenCalledTimes(2);
});
