/*
 * Sets up the head-up bar in three states for the inspector: a new player, a grown one, and one
 * with notices running. Each example writes its player into `DataManager.userValue` first and then
 * creates the view from it.
 */
import { ResourceValue } from '#data/messages/common';
import { PushDropRedInfo } from '#data/messages/red';
import type { Examples } from '../../inspect/examples';
import { DataManager } from '#managers/DataManager';
import { CityUserInfoView } from './CityUserInfoView';

const bar = (values: Partial<typeof DataManager.userValue>): CityUserInfoView => {
  // The record is shared and only overlaid, so a field that an example leaves out keeps what an
  // earlier example wrote.
  Object.assign(DataManager.userValue, { id: 1, pay_money: [] }, values);
  const view = CityUserInfoView.create<CityUserInfoView>();
  view.invalidNow();
  return view;
};

export default {
  'Head-up bar, new player': () => {
    const view = bar({ nickname: '关羽', level: 1, silver: 1000, gold: 0, battleNum: 312, ext_icon: [] });
    view.playSilverAnim(700);
    return view;
  },
  'Head-up bar, grown player': () => {
    // With 1 in all 128 slots, every counter read from them is above 0, which is what lights a red
    // dot.
    const reds = Array.from({ length: 128 }, () => 1);
    return bar({
      nickname: '常胜将军赵子龙',
      level: 70,
      vip: 12,
      silver: 320_000_000,
      gold: 5_000_000,
      battleNum: 12_864_000,
      ext_icon: reds,
    });
  },
  'Head-up bar, notices': () => {
    const view = bar({ nickname: '关羽', level: 12, silver: 5000, gold: 100, battleNum: 3120, ext_icon: [] });
    view.playSilverAnim(3500);
    view.playGoldAnim(350);
    view.textBordc('恭喜|常胜将军,#ffd979|招募到传说武将|吕布,#ff7d6e');
    const values = [new ResourceValue({ bid: 9, id: 99902, num: 88 })];
    view.pushRedEnvelope(new PushDropRedInfo({ characterId: 1, redId: 1, values }));
    return view;
  },
} satisfies Examples;
