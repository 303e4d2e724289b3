/*
 * Checks that a tap during the entrance of the level notice neither closes it nor reaches the node
 * beneath.
 */
import { expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { LayerManager } from '#managers/LayerManager';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { UpgradeMainPopup } from './UpgradeMainPopup';

it('keeps hasty taps from the screen below, also when the level opens nothing', async () => {
  await loadContent();
  const screen = new Screen();
  const below = Object.assign(new Node(), { width: 640, height: 1136 });
  const tapped = vi.fn();
  below.addEventListener('click', undefined, tapped);
  LayerManager.modal!.addChild(below);
  DataManager.userValue.level = 70;
  UpgradeMainPopup.Show(69);
  // 200 is well within the entrance of 700, so the notice must still ignore taps.
  screen.pass(200);
  screen.tap('beside');
  // The closing hint is still there, so the notice is open; the heading for new features is absent
  // because its box is hidden.
  expect(screen.texts()).toEqual(['恭喜您升级！', '69级', '70级', '点击空白处关闭']);
  expect(tapped).not.toHaveBeenCalled();
});
