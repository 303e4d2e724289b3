/*
 * Lets the player choose rewards for a package and hands them to the caller's done. Each
 * commitData wraps the options in new GoodsData; a tap goes through choose, which updates the
 * chosen ones, sets the selected flags from them and redraws. The chosen array keeps the order of
 * the taps, while confirm reads the flags, so the two must change together.
 */
import { GoodsSelectItemRender } from '#controls/items/GoodsSelectItemRender';
import { dialogPaper, kit, mainButton, paperText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import type { ResourceValue } from '#data/messages/common';
import { GoodsData } from '#data/selection';
import { box, dialog, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

interface Question {
  options: readonly ResourceValue[];
  /** How many belong into the package. */
  count: number;
  /**
   * Gets the choice in the order of the options, not of the taps; it may hold fewer than count.
   */
  done: (chosen: ResourceValue[]) => void;
}

/** Something that can be chosen. */
class OptionRender extends viewOf(
  box(
    'OptionRender',
    { width: 136, height: 136 },
    view('Goods', GoodsSelectItemRender),
    image('Mark', { left: 8, top: 8, width: 36, height: 36 }),
  ),
) {
  declare Data: GoodsData;

  override commitData(): void {
    this.Goods.Data = this.Data;
    this.Mark.skin = kit(this.Data.selected ? 'check_selected' : 'check');
  }
}

/** Lets the player choose what a package brings. */
export class GiftOptionalSelectPopup extends popup(
  viewOf(
    dialog(
      'GiftOptionalSelectPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '奖励选择', width: 604, height: 524 },
        paperText('Tips', { centerX: 0, top: 86, fontSize: 24 }),
        list('GoodsList', {
          itemRender: OptionRender,
          repeatX: 4,
          gapX: 6,
          gapY: 6,
          left: 21,
          right: 21,
          top: 128,
          bottom: 110,
        }),
        mainButton('Confirm', '确定', { centerX: 0, bottom: 30, width: 220 }),
      ),
    ),
  ),
) {
  static Show = (question: Question) => GiftOptionalSelectPopup.open(question);
  declare Data: Question;
  #offered: GoodsData[] = [];
  /** What is chosen, the earliest first. */
  #chosen: GoodsData[] = [];

  override initEvent(): void {
    onPick(this.GoodsList, this, (goods) => this.choose(goods as GoodsData));
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    this.#offered = this.Data.options.map((resourceValue) =>
      Object.assign(new GoodsData(), { resourceValue }),
    );
    // The new wrappers start unselected, so a choice from before must go as well.
    this.#chosen = [];
    this.#draw();
  }

  /** One that doesn't fit in any more takes the place of the earliest. */
  protected choose(goods: GoodsData): void {
    // Compared by identity, so two equal rewards among the options remain separate choices.
    const others = this.#chosen.filter((other) => other !== goods);
    // With count 2 and A, B chosen, a tap on C keeps the last two of A, B, C, which are B and C. A
    // tap on B then leaves C alone.
    this.#chosen = goods.selected ? others : [...others, goods].slice(-this.Data.count);
    // Goes over all options, because one tap can select one and push out another.
    for (const offered of this.#offered) offered.selected = this.#chosen.includes(offered);
    this.#draw();
  }

  protected confirm(): void {
    // Read before hiding; done is called after hide.
    const chosen = this.#offered.filter(({ selected }) => selected);
    this.hide();
    this.Data.done(chosen.map(({ resourceValue }) => resourceValue!));
  }

  #draw(): void {
    const { count } = this.Data;
    const { length } = this.#chosen;
    // After a tap this is the same array with other flags, so the list has to redraw on each
    // assignment.
    this.GoodsList.array = this.#offered;
    this.Tips.text = length ? text('puList_yxz', length, count) : text('puList_xzjl', count);
  }
}
