/*
 * Makes popups in which one of several cards is chosen. A function returns a class with layout and
 * handling, and the two popups at the end supply title, caption, number of cards and the text for
 * a missing choice. A tap stores the card and repaints them all; Confirm looks at what is stored.
 */
import { dialogPaper, heading, kit, mainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { TextKey } from '#data/content';
import type { Image } from '#engine/Image';
import { dialog, each, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';

interface Choice {
  title: string;
  /** Read on each card, with its number. */
  caption: string;
  /**
   * The layout has three cards in either case; one whose index isn't below this number is hidden,
   * so 2 hides Select2.
   */
  count: 2 | 3;
  /** Read by whoever confirms without having chosen. */
  missing: TextKey;
}

/** One of several cards can be chosen. */
const choosing = (name: string, { title, caption, count, missing }: Choice) =>
  class extends popup(
    viewOf(
      dialog(
        name,
        { width: 640, height: 1136 },
        dialogPaper(
          '',
          { title, height: 400 },
          hbox(
            '',
            { centerX: 0, top: 100, height: 180, gap: 14 },
            each([0, 1, 2], (card) =>
              image(
                `Select${card}`,
                { width: 140, height: 180, tappable: true, visible: card < count },
                heading('', { text: `${caption}${card + 1}`, centerX: 0, centerY: 0 }),
              ),
            ),
          ),
          mainButton('Confirm', '确定', { centerX: 0, bottom: 32 }),
        ),
      ),
    ),
  ) {
    /**
     * Undefined as long as no card has been tapped, which is what confirm tests.
     */
    #chosen: Image | undefined;

    override initEvent(): void {
      for (const card of this.#cards) card.addEventListener('click', this, this.choose, [card]);
      this.Confirm.addEventListener('click', this, this.confirm);
      // Without an argument this clears the choice and gives the cards their plain skin, so they
      // needn't be painted elsewhere at the start.
      this.choose();
    }

    /**
     * The hidden card is among them too, so listeners and skins need no look at count.
     */
    get #cards(): readonly Image[] {
      return [this.Select0, this.Select1, this.Select2];
    }

    protected choose(chosen?: Image): void {
      this.#chosen = chosen;
      // Repainting all of them takes the mark off the card chosen before. If chosen is undefined,
      // none matches and all become plain.
      for (const card of this.#cards) card.skin = kit(card === chosen ? 'row_selected' : 'row');
    }

    protected confirm(): void {
      if (!this.#chosen) speaker.toast(text(missing));
    }
  };

export class SpaceBattleRewardSelectPopup extends choosing('SpaceBattleRewardSelectPopup', {
  title: '选择奖励',
  caption: '奖励',
  count: 2,
  missing: 'spacebattle_selectreward',
}) {
  static Show = () => SpaceBattleRewardSelectPopup.open();
}

export class SpaceBattleBuffSelectPopup extends choosing('SpaceBattleBuffSelectPopup', {
  title: '选择加成',
  caption: '加成',
  count: 3,
  missing: 'spacebattle_selectbuff',
}) {
  static Show = () => SpaceBattleBuffSelectPopup.open();
}
