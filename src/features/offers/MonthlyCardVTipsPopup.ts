/*
 * Presents three cards, one box each, and leads to the activity that `CARDS` names. The boxes with
 * their names and bonuses are laid out once from `cards`; `commitData` adds what each card brings
 * at once and daily, which `contentOf` reads from `JsonGifts`. The labels to fill are found by
 * names built from the card's number, so layout and `commitData` must build them alike.
 */
import { box, caption, dialog, each, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { DataManager } from '#managers/DataManager';
import { jumpToActivity } from '#controls/hud/activityJump';
import { dialogPaper, ground, heading, mainButton, paperText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { hidePopup } from '#controls/popups';

const CARDS = 1016;

/** Each card's name, the rows of JsonGifts that it brings at once and every day, and what it adds to idle experience. */
const cards = {
  1: { name: 'puList_newyk', now: 20002, daily: 20005, bonus: ['puList_gjjy', '10%'] },
  2: { name: 'puList_newzsyk', now: 20003, daily: 20006, bonus: ['puList_gjjy', '30%'] },
  3: { name: 'puList_newzk', now: 20004, daily: 20007, bonus: ['puList_bjjy', ''] },
} as const;
/**
 * Literal numbers rather than the keys of `cards`, which would come as strings: they type the
 * names of the labels and also set each box's place.
 */
const numbers = [1, 2, 3] as const;
/**
 * Height of one box; with a gap of 10 the boxes start at 88, 262 and 436, and the last one ends at
 * 600, above the button.
 */
const HEIGHT = 164;

/**
 * Shared by the three rows of a box; each adds its own `top`.
 */
const line = { left: 22, height: 28, gap: 6, align: 'middle' } as const;

/** Tells what the cards bring that are paid by the month, by the week, or for ever. */
export class MonthlyCardVTipsPopup extends popup(
  viewOf(
    dialog(
      'MonthlyCardVTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '特权月卡', width: 580, height: 702 },
        each(numbers, (card) =>
          box(
            '',
            { left: 28, right: 28, top: 88 + (card - 1) * (HEIGHT + 10), height: HEIGHT },
            ground('row'),
            heading('', { text: caption(cards[card].name), left: 22, top: 14 }),
            hbox(
              '',
              { ...line, top: 52 },
              softText('', { text: caption('puList_lijgm') }),
              paperText(`Coinsnum${card}_4`),
            ),
            hbox(
              '',
              { ...line, top: 86 },
              softText('', { text: caption('puList_mrlq') }),
              paperText(`GcardGold${card}_4`),
            ),
            hbox(
              '',
              { ...line, top: 120 },
              softText('', { text: caption(cards[card].bonus[0]) }),
              paperText('', { text: cards[card].bonus[1] }),
            ),
          ),
        ),
        mainButton('GoTo', '前往', { centerX: 0, bottom: 28, width: 220 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => MonthlyCardVTipsPopup.open();

  override initEvent(): void {
    this.GoTo.addEventListener('click', this, this.goThere);
  }

  override commitData(): void {
    for (const card of numbers) {
      // For card 2 this fills `Coinsnum2_4` from row 20003, and the line below fills
      // `GcardGold2_4` from row 20006.
      this[`Coinsnum${card}_4`].text = contentOf(cards[card].now);
      this[`GcardGold${card}_4`].text = contentOf(cards[card].daily);
    }
  }

  protected goThere(): void {
    // `LoginGiveGiftPopup` closes this dialog in the same way before it jumps.
    hidePopup('LoginGiveGiftPopup');
    this.hide();
    jumpToActivity(CARDS);
  }
}

/** "元宝x300、招募令x2" */
function contentOf(gift: number): string {
  // `drop_fix` holds the items with | between them. An item for which `GetNameColor` has no first
  // entry is dropped by `flatMap`, so it leaves no stray separator behind.
  const rewards = DataManager.getJsonItem('JsonGifts', gift)?.drop_fix ?? '';
  return rewards
    .split('|')
    .flatMap((item) => ItemNameHelper.GetNameColor(undefined, true, item)[0] ?? [])
    .join('、');
}
