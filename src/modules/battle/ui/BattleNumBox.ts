/*
 * Shows a panel with a row for each fighter that is counted, with damage, healing and damage
 * suffered as figures and bars. `toggle` opens and closes it; opening builds the rows afresh from
 * the statistics of the battle. After that `draw` refreshes the same rows while the panel is on
 * the stage. A map from count to row joins the two, so the count objects have to stay the same
 * while the panel is open.
 */
import {
  colors,
  frame,
  goldBar,
  heading,
  jadeBar,
  lifeBar,
  numberText,
  qualityColor,
  softText,
} from '#controls/kit';
import { box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { LayerManager } from '#managers/LayerManager';
import type { BattlePlayback } from '../BattlePlayback';
import { nameOf } from '../playback/Fighter';
import type { Count, Statistics } from '../playback/statistics';

const ROW = { width: 286, height: 94 };
/**
 * Three lines from y 27 end at 27 + 3 * 22 = 93, just within the row's height of 94.
 */
const LINE = 22;

/** What one number says, as a share of its side and as it is. */
const line = <const Text extends string, const Bar extends string>(
  place: number,
  caption: string,
  text: Text,
  bar: Bar,
  make: typeof goldBar,
) =>
  box(
    '',
    { x: 66, y: 27 + place * LINE, width: 220, height: LINE },
    softText('', { text: caption, fontSize: 18, centerY: 0 }),
    make(bar, { x: 42, width: 96, height: 14, centerY: 0 }),
    numberText(text, { x: 146, fontSize: 18, centerY: 0, color: colors.paper.text }),
  );

/** A hero with what it has dealt, healed and suffered. */
class CountRow extends viewOf(
  dialog(
    'CountRow',
    ROW,
    box(
      'Head',
      { y: 14, width: 58, height: 58 },
      image('HeadIcon', { left: 3, right: 3, top: 3, bottom: 3 }),
      image('Frame', { left: 0, right: 0, top: 0, bottom: 0 }),
    ),
    heading('Name', { x: 66, y: -2, fontSize: 20 }),
    line(0, '伤害', 'NumText', 'NumPro', goldBar),
    line(1, '治疗', 'TreatText', 'TreatPro', jadeBar),
    line(2, '承受', 'DefText', 'DefPro', lifeBar),
  ),
) {
  draw(count: Count, statistics: Statistics): void {
    const { heroId, quality } = count.fighter.hero;
    const row = DataManager.getJsonItem('JsonHero', heroId);
    // The picture is named after `model_id`, which comes from the table and not from the hero;
    // without a row there the skin stays empty.
    this.HeadIcon.skin = row ? GameConfig.getHeadImagePath(`hero_${row.model_id}`) : '';
    this.Frame.skin = GameConfig.getFrameImagePath(`Ring_${quality}`);
    this.Name.text = nameOf(count.fighter.hero);
    this.Name.color = qualityColor(quality, 'paper');
    this.NumText.text = StringHelper.formatNumber(count.dealt);
    this.TreatText.text = StringHelper.formatNumber(count.healed);
    this.DefText.text = StringHelper.formatNumber(count.taken);
    const shares = statistics.sharesOf(count);
    this.NumPro.value = shares.dealt;
    this.TreatPro.value = shares.healed;
    this.DefPro.value = shares.taken;
  }
}

/** What everybody has done so far. It lies below the fight, which goes on above it. */
export class BattleNumBox extends viewOf(
  dialog(
    'BattleNumBox',
    { x: 8, y: 350, width: 624, height: 706, tappable: true },
    frame('战斗统计'),
    heading('AtkNumName', { x: 26, y: 74 }),
    heading('DefNumName', { x: 324, y: 74 }),
    box('Rows', { x: 18, y: 108 }),
  ),
) {
  /**
   * Keyed by the count object itself: a count that joins later has no row until the panel is
   * opened again.
   */
  #rows = new Map<Count, CountRow>();

  override initEvent(): void {
    this.BtnClose.addEventListener('click', this, this.removeSelf);
  }

  toggle(battle: BattlePlayback): void {
    // Being on the stage is what counts as open, so no flag has to be kept in step.
    if (this.stage) return this.removeSelf();
    this.#muster(battle);
    CustomPopUpManager.addPopUp(this, LayerManager.modal);
  }

  /** Draws the numbers of this moment, as long as somebody looks at them. */
  draw(statistics: Statistics): void {
    if (this.stage) for (const [count, row] of this.#rows) row.draw(count, statistics);
  }

  #muster({ model, statistics }: BattlePlayback): void {
    this.AtkNumName.text = model.ownerUsers[0]?.nickname ?? '';
    this.DefNumName.text = model.enemyUsers[0]?.nickname ?? '';
    // Clearing the map alone would leave the old rows lying beneath the new ones.
    for (const row of this.#rows.values()) row.destroy();
    this.#rows.clear();
    const placed = [0, 0];
    for (const count of statistics.counts) {
      const column = count.fighter.side - 1;
      const row = this.Rows.addChild(CountRow.create());
      // Each side fills its own column from the top. The third fighter of side 2 comes to x = 302
      // and y = 2 * 96 = 192, and the counter then moves on to 3.
      Object.assign(row, { x: column * 302, y: placed[column]!++ * (ROW.height + 2) });
      // Drawn directly, because the panel's own `draw` does nothing before it is on the stage, and
      // `toggle` adds it only after this.
      row.draw(count, statistics);
      this.#rows.set(count, row);
    }
  }
}
