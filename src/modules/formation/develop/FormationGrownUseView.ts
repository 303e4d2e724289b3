/*
 * Lets the player share out owned pills over a hero's attributes before anything is sent. Buttons
 * and sliders both change one private array of counts, and each change ends in a redraw that
 * carries the array back to the total, the sliders and the labels. The sum is held against the
 * number owned at every change and again on use, because that number is read afresh each time.
 * Only the final use hands the counts to the model, and then the window closes.
 */
import { CountSlider } from '#controls/CountSlider';
import {
  dialogPaper,
  heading,
  mainButton,
  numberText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import type { HeroInfo } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { caption, dialog, each, group, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { formationModel } from './formation';
import { statName, stats } from '#controls/heroes/stats';

/**
 * Node names count from 1, while `#allotted` and the listeners count from 0. This must stand above
 * the class, whose layout reads it as soon as the class is defined.
 */
const rows = stats.map((_, index) => index + 1);
const step = { width: 52, height: 52 };

/** Shares pills out over a hero's attributes; each raises one of them by a tenth of a percent for good. */
export class FormationGrownUseView extends popup(
  viewOf(
    dialog(
      'FormationGrownUseView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('formation_grownattrtitlelabel'), close: 'BoxClose', width: 560, height: 660 },
        softText('Title2', { text: caption('formation_hasgrownitemlabel'), left: 40, top: 92 }),
        numberText('Num', { left: 200, top: 90 }),
        each(rows, (row) => {
          // The third row, for example, stands at 130 + 2 * 66 = 262.
          const top = 130 + (row - 1) * 66;
          return group(
            heading(`Stat${row}`, { left: 36, top: top + 12, fontSize: 22 }),
            pictureButton(`BtnReduce${row}`, 'btn_minus', { ...step, left: 94, top }),
            view(`Slider${row}`, CountSlider, { left: 158, top }),
            pictureButton(`BtnAdd${row}`, 'btn_plus', { ...step, left: 370, top }),
            numberText(`AddNum${row}`, { left: 434, top: top + 13 }),
          );
        }),
        plainButton('BtnCancel', caption('formation_qx'), { left: 60, bottom: 36, width: 190 }),
        mainButton('BtnUse', caption('formation_newsy'), { right: 60, bottom: 36, width: 190 }),
      ),
    ),
  ),
  { closedBy: ['BoxClose', 'BtnCancel'] },
) {
  static Show = (hero: HeroInfo) => FormationGrownUseView.open(hero);
  declare Data: HeroInfo;
  /**
   * Pills set aside for each attribute, in the order of `stats`; empty until `commitData` fills it
   * with zeros.
   */
  #allotted: number[] = [];

  override initEvent(): void {
    const steps = [
      ['BtnReduce', -1],
      ['BtnAdd', 1],
    ] as const;
    for (const [name, by] of steps)
      numbered(this, name, 1, rows.length).forEach((button, row) =>
        button.addEventListener('click', this, this.allot, [row, by]),
      );
    // A slider only asks for a count; `pull` grants or refuses it and then draws the slider from
    // `#allotted` again.
    sliders(this).forEach((slider, row) => (slider.wanted = (count) => this.pull(row, count)));
    this.BtnUse.addEventListener('click', this, this.use);
  }

  override commitData(): void {
    // Starts from zeros for each hero; `use` also comes here when the counts no longer fit what is
    // owned.
    this.#allotted = rows.map(() => 0);
    numbered<FormationGrownUseView, 'Stat'>(this, 'Stat', 1, rows.length).forEach(
      (label, row) => (label.text = statName(row)),
    );
    this.#draw();
  }

  /** Never more than there are in all, nor less than none. */
  protected allot(row: number, by: number): void {
    // With 10 owned and 10 allotted nothing is free, so a plus adds min(1, 0) = 0, while a minus
    // still takes min(-1, 0) = -1. The outer max stops a row at 0.
    const free = ownedPills() - this.#sum;
    this.#allotted[row] = Math.max(this.#allotted[row]! + Math.min(by, free), 0);
    this.#draw();
  }

  /** What the other attributes have already can't be had once more. */
  protected pull(row: number, count: number): void {
    // The row's own count leaves the sum first. With 10 owned and rows of 4 and 3, the first may
    // go to 7, as 7 - 4 + 7 = 10; for 8 it would stay at 4.
    if (this.#sum - this.#allotted[row]! + count <= ownedPills()) this.#allotted[row] = count;
    this.#draw();
  }

  protected use(): void {
    if (this.#sum === 0) return speaker.toast(text('formation_nogrownitemlabel'));
    // The number owned may have fallen since the last change, so it is compared once more before
    // anything is sent.
    if (this.#sum > ownedPills()) {
      speaker.toast(text('formation_grownitemenoughlabel'));
      return this.commitData();
    }
    // Zeros are sent too, since a count's place in the text tells its attribute.
    formationModel().doHeroGrownUp(this.Data.heroValue!.pid, this.#allotted.join());
    this.close();
  }

  get #sum(): number {
    return this.#allotted.reduce((sum, count) => sum + count, 0);
  }

  #draw(): void {
    this.Num.text = `${this.#sum}/${ownedPills()}`;
    sliders(this).forEach((slider, row) => slider.show(this.#allotted[row]!, ownedPills()));
    numbered<FormationGrownUseView, 'AddNum'>(this, 'AddNum', 1, rows.length).forEach(
      (label, row) => (label.text = `+${this.#allotted[row]! / 10}%`),
    );
  }
}

const sliders = (view: FormationGrownUseView) =>
  numbered<FormationGrownUseView, 'Slider'>(view, 'Slider', 1, rows.length);

const ownedPills = (): number => DataManager.getDirectByIdNum(ResourceType.HeroGrownItemId);
