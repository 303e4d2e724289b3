/*
 * Shows one of the player's heroes with what its next level takes, and redraws itself when a
 * level-up is reported. `Data` holds only the hero's `pid`; the hero is looked up anew at each
 * draw, so changed values are picked up. `LevelUp` works directly on the nodes of this dialog: it
 * fills in cost, chance and seals and answers both buttons.
 */
import { dialog, box, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import {
  costLine,
  dialogPaper,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '../kit';
import { flash } from '../gear/celebrate';
import { fit } from '../items/itemCell';
import { popup } from '../Popup';
import { HeroCard } from './HeroCard';
import { nameOf } from './HeroCell';
import { LevelUp } from './LevelUp';

/**
 * The name is fitted into this width with sizes between 28 and 18.
 */
const NAME_WIDTH = 330;

/** Takes one of the player's heroes to the next level. */
export class HeroLevelPopup extends popup(
  viewOf(
    dialog(
      'HeroLevelPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '升级', close: 'BoxClose', height: 470 },
        view('Card', HeroCard, { left: 44, top: 96, anchorX: 0.5, anchorY: 0.5 }),
        heading('Name', { left: 146, top: 100, fontSize: 28 }),
        paperText('Level', { left: 146, top: 142, bold: true }),
        softText('FailureDesc', { left: 146, top: 176 }),
        box(
          '',
          { left: 40, right: 40, top: 222, height: 60 },
          ground('row'),
          costLine({ name: 'MaterialNum', count: 'MaterialNums', left: 20, centerY: 0 }),
          numberText('SuccessDesc', { right: 20, centerY: 0 }),
        ),
        box(
          'OfficialBox',
          { left: 40, right: 40, top: 290, height: 70 },
          ground('row'),
          hbox(
            '',
            { left: 20, centerY: 0, align: 'middle' },
            paperText('OfficialNumDesc', { bold: true }),
            numberText('OfficialNum'),
          ),
          plainButton('BtnOfficial', '使用官印', { right: 12, centerY: 0, width: 150, height: 50 }),
        ),
        mainButton('BtnLevel', '升级', { centerX: 0, bottom: 28, width: 200 }),
      ),
    ),
  ),
  { opening: false, closing: false, closedBy: ['BoxClose'] },
) {
  static Show = (heroPid: number) => HeroLevelPopup.open(heroPid);
  declare Data: number;
  /**
   * `LevelUp` takes the popup itself as its view and wires the buttons at once. Nodes such as
   * `BtnLevel` and `MaterialNum` must therefore keep the names that it expects.
   */
  #next = new LevelUp(this);
  /** As it was drawn last. */
  #level: number | undefined;

  override initEvent(): void {
    this.hear(GlobalModel.instance, 'HeroUpLevel', this.invalidNow);
  }

  /**
   * If the hero is no longer found, everything stays as it was drawn last, `#level` included.
   */
  override commitData(): void {
    const info = DataManager.getHeroByPid(this.Data);
    const hero = info?.heroValue;
    if (!hero) return;
    const rank = DataManager.getJsonItem('JsonHerosLevelup', hero.level);
    this.Card.Data = hero;
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    fit(this.Name, NAME_WIDTH, [28, 18]);
    this.Level.text = rank?.name ?? '';
    this.Level.color = qualityColor(rank?.color ?? 1, 'paper');
    this.#next.draw(info);
    // The first draw has no earlier level to compare with and so never flashes. After that, going
    // from 41 to 42 does, while a redraw at 42 or a fall to 41 does not. The new level may be
    // stored only after this comparison, or no rise would ever be seen.
    if (this.#level !== undefined && hero.level > this.#level) flash([this.Card, this.Level]);
    this.#level = hero.level;
  }
}
