/*
 * Checks on a real Stage which texts count as readable and where a tap has to go. The tests build
 * their scenes node by node, and what is added later lies on top. The scene then changes step by
 * step, so an expectation depends on all the lines before it in the same test.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button } from '#engine/Button';
import { Label } from '#engine/Label';
import { Node } from '#engine/Node';
import { Panel } from '#engine/Panel';
import { Stage } from '#engine/Stage';
import { readableTexts } from './drawn';
import { findTapPoint } from './tap';

let stage: Stage;
beforeEach(() => (stage = new Stage(640, 1136)));

const texts = () => readableTexts(stage).map(({ text }) => text);

/**
 * The default parent is looked up at the call, so it is the stage of the running test.
 */
function put<N extends Node>(node: N, props: Partial<N>, parent: Node = stage): N {
  return parent.addChild(Object.assign(node, props));
}
/**
 * Ends at 500, so nodes further down stay free; it catches taps even when half transparent.
 */
const cover = (alpha: number) => {
  const node = put(new Node(), { width: 640, height: 500, tappable: true });
  node.graphics.rectangle(0, 0, 640, 500, '#000000', alpha);
  return node;
};

test('reads what can be seen: no hidden, faded, scrolled away or covered texts', () => {
  put(new Label(), { text: '关羽', x: 20, y: 20 });
  put(new Label(), { text: '张飞', x: 20, y: 490 });
  put(new Label(), { text: '赵云', x: 20, y: 600, visible: false });
  put(new Label(), { text: '马超', x: 20, y: 630, alpha: 0 });
  put(new Label(), { text: '黄忠', x: 20, y: 1200 });
  put(new Label(), { text: '魏延', x: 20, y: 640, scale: 0 });
  const panel = put(new Panel(), { x: 0, y: 700, width: 300, height: 100 });
  put(new Label(), { text: '刘备', y: 10 }, panel);
  // Starts 5 above the panel's lower edge and still counts; the next one, at 110, lies wholly
  // outside.
  put(new Label(), { text: '曹操', y: 95 }, panel);
  put(new Label(), { text: '孙权', y: 110 }, panel);
  expect(texts()).toEqual(['关羽', '张飞', '刘备', '曹操']);
  cover(0.6);
  expect(texts()).toEqual(['关羽', '张飞', '刘备', '曹操']);
  cover(1);
  // 张飞 starts at 490 and sticks out below the cover, which ends at 500.
  expect(texts()).toEqual(['张飞', '刘备', '曹操']);
});

test('finds where to tap a text or a name, and nothing below a cover', () => {
  put(new Button(), { name: 'BtnOk', label: '确定', x: 100, y: 100, width: 120, height: 60 });
  const plate = put(new Button(), { name: 'Plate', x: 100, y: 600, width: 200, height: 100 });
  put(new Label(), { text: '登录', x: 180, y: 630 });
  expect(findTapPoint(stage, '确定')).toEqual({ x: 160, y: 130 });
  expect(findTapPoint(stage, 'BtnOk')).toEqual({ x: 160, y: 130 });
  expect(findTapPoint(stage, '登录')).toEqual({ x: 200, y: 643 });
  expect(findTapPoint(stage, 'Nobody')).toBeUndefined();

  const alert = cover(0.5);
  expect(findTapPoint(stage, 'BtnOk')).toBeUndefined();
  put(new Button(), { name: 'BtnOk', x: 300, y: 300, width: 100, height: 60 }, alert);
  expect(findTapPoint(stage, 'BtnOk')).toEqual({ x: 350, y: 330 });
  alert.tappable = false;
  // The upper BtnOk is now ruled out because its parent takes no taps, so the search falls back to
  // the lower one: 100 + 120 / 2 and 100 + 60 / 2.
  expect(findTapPoint(stage, 'BtnOk')).toEqual({ x: 160, y: 130 });
  plate.scale = 0;
  expect(findTapPoint(stage, 'Plate')).toBeUndefined();
});
