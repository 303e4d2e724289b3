/*
 * Opens the handbook's window and its two popups one by one, the popups with made-up data. A new
 * model is enough for the challenge popup, which uses it only once heroes are picked.
 */
import { amount, masterOrder } from '#content/items';
import { openModule } from '../../inspect/modules';
import { HandbookChallengePopup } from './HandbookChallengePopup';
import { HandbookModel } from './HandbookModel';
import HandbookModule from './HandbookModule';
import { HandbookRewardPopup } from './HandbookRewardPopup';

export default {
  Handbook: () => openModule(HandbookModule),
  HandbookRewardPopup: () => HandbookRewardPopup.Show({ needed: 50, gift: amount('item', masterOrder, 10) }),
  HandbookChallengePopup: () => HandbookChallengePopup.Show(new HandbookModel()),
};
