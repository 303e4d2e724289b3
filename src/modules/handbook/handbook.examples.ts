import { amount, masterOrder } from '#content/items';
import { HandbookChallengePopup } from './HandbookChallengePopup';
import { HandbookModel } from './HandbookModel';
import { HandbookRewardPopup } from './HandbookRewardPopup';

export default {
  HandbookRewardPopup: () => HandbookRewardPopup.Show({ needed: 50, gift: amount('item', masterOrder, 10) }),
  HandbookChallengePopup: () => HandbookChallengePopup.Show(new HandbookModel()),
};
