/*
 * Drives CustomPopUpManager with a small dialog on a real stage whose time moves only through run.
 * This makes it possible to stop in the middle of an effect and look at the half-open or
 * half-closed state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { dialog } from '#engine/layout';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { CustomPopUpManager } from './CustomPopUpManager';
import { UICustomEffect } from './UICustomEffect';

class Shop extends viewOf(dialog('Shop', { width: 101, height: 200 })) {
  opened = vi.fn();
  override initUI() {
    this.popupEffect = UICustomEffect.scalePopupEffect;
    this.closeEffect = UICustomEffect.scaleCloseEffect;
  }
  override onOpened() {
    this.opened();
  }
}

let stage: Stage;
let shop: Shop;
const run = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 20) stage.update(20);
};
const overlays = () => stage.children.filter((child) => child.name === 'Overlay').length;

// The manager's maps outlast a test; a new stage keeps earlier overlays out of the count.
beforeEach(() => {
  stage = new Stage(640, 1136);
  shop = Shop.create();
});

test('a dialog opens centred above one overlay and closes with its effect, taking no taps meanwhile', () => {
  CustomPopUpManager.addDialog(shop, stage);
  CustomPopUpManager.addDialog(shop, stage);
  run(320);
  // (640 - 101) / 2 is 269.5, rounded down to 269. The second addDialog cancels the first effect,
  // so onOpened runs once.
  expect([shop.x, shop.scaleX, overlays()]).toEqual([269, 1, 1]);
  expect(shop.opened).toHaveBeenCalledOnce();

  CustomPopUpManager.removeDialog(shop);
  expect([shop.tappable, overlays(), shop.stage]).toEqual([false, 0, stage]);
  run(320);
  // The place and tappable from before closing are put back, ready for the next opening.
  expect([shop.tappable, shop.stage, shop.scaleX]).toEqual([undefined, undefined, 1]);
});

test('a dialog that is shown again while it closes stays', () => {
  CustomPopUpManager.addDialog(shop, stage);
  run(100);
  CustomPopUpManager.removeDialog(shop);
  run(100);
  CustomPopUpManager.addDialog(shop, stage);
  // Longer than the closing effect, so a removal that was still pending would show.
  run(700);
  expect([shop.stage, shop.x, shop.scaleX, shop.tappable]).toEqual([stage, 269, 1, undefined]);
});

test('a pop-up is shown once and takes its overlay with it', () => {
  CustomPopUpManager.addPopUp(shop, stage, true);
  CustomPopUpManager.addPopUp(shop, stage, true);
  expect(overlays()).toBe(1);
  shop.removeSelf();
  expect(overlays()).toBe(0);
});
