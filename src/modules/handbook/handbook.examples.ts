import { amount, masterOrder } from '#content/items';
import { ModuleManager } from '#managers/ModuleManager';
import { HandbookChallengePopup } from './HandbookChallengePopup';
import { HandbookModel } from './HandbookModel';
import HandbookModule from './HandbookModule';
import { HandbookRewardPopup } from './HandbookRewardPopup';

export default {
  async Handbook(): Promise<void> {
    ModuleManager.provide('Handbook', () => Promise.resolve(HandbookModule));
    await ModuleManager.registerModule('Handbook');
    ModuleManager.openByClass('Handbook', undefined, false, false, false);
  },
  HandbookRewardPopup: () => HandbookRewardPopup.Show({ needed: 50, gift: amount('item', masterOrder, 10) }),
  HandbookChallengePopup: () => HandbookChallengePopup.Show(new HandbookModel()),
};
