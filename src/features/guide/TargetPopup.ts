/*
 * Presents a rank on a scroll, with the tasks that lead to the next one coloured by whether they
 * are met. commitData reads the rows for this rank and the next and writes the labels, then
 * #reveal times the opening: first the story if there is one, then the congratulations except at
 * the first rank, and last the scroll. The times build on one another, so a change to one step
 * shifts those after it. Closing also settles a pending recommendation kept in DataManager.
 */
import type { TableRow } from '#data/content';
import { ease } from '#engine/Ease';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { colors, heading, qualityColor } from '#controls/kit';
import { scrollLayout, scrollPopup } from './scroll';

const lines = ['Target1', 'Target2', 'Target3', 'Target4'] as const;

/** The player's official rank and what the next one takes. */
export class TargetPopup extends scrollPopup(
  viewOf(
    scrollLayout(
      'TargetPopup',
      lines,
      heading('Tips1', { fontSize: 36, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5, alpha: 0 }),
    ),
  ),
) {
  static Show = (rank: number) => TargetPopup.open(rank);
  declare Data: number;

  override commitData(): void {
    const row = rankOf(this.Data);
    // There is no next row after the highest rank; the labels about it are then left empty.
    const next = rankOf(this.Data + 1);
    const way = DataManager.findLanguage(`formation_target${DataManager.userValue.fashionId}`);
    const opening = DataManager.getJsonItem('JsonPlot', this.Data)?.target_info;
    this.Tips1.text = opening ? StringHelper.stringFormat(StringHelper.unicodeDecode(opening), [way]) : '';
    this.Tips2.text = text('target_congratulations');
    this.CurrentPosition.text = text('target_is');
    // nameOf gives text and colour together, so both are copied onto the label in one step.
    for (const label of [this.Tips3, this.CurrentPositionName]) Object.assign(label, nameOf(row));
    Object.assign(this.PositionName, nameOf(next));
    this.PositionWantTo.text = next ? text('target_become') : '';
    this.PositionNeed.text = next ? text('target_needcomplete') : '';
    const tasks = row ? [row.task1, row.task2, row.task3, row.task4] : [];
    const reached = standing();
    for (const [index, name] of lines.entries()) {
      // A missing task falls back to id 0; when no row is found, its line is left empty.
      const task = DataManager.getJsonItem('JsonTargetTask', tasks[index] ?? 0);
      this[name].text = task ? `· ${StringHelper.unicodeDecode(task.task_info)}` : '';
      // Compared by position, so standing must keep the order of task1 to task4: a first task that
      // needs 30 is 'bad' at level 28 and 'good' from 30 on.
      this[name].color = colors.paper[reached[index]! >= (task?.need ?? 0) ? 'good' : 'bad'];
    }
    this.#reveal();
  }

  /** The beginning of the story, or congratulations; then the rank. */
  #reveal(): void {
    const isFirst = this.Data <= 1;
    // When the story has faded: it starts at 1000 and is gone after 3000 more. A higher rank adds
    // a pause of 400, giving 4400, and its scroll follows at 4400 + 3250 = 7650, just as the
    // congratulations vanish.
    const opened = this.Tips1.text ? 1000 + 3000 + (isFirst ? 0 : 400) : 600;
    this.unroll(
      opened + (isFirst ? 100 : 3250),
      lines.map((name) => this[name]),
    );
    // Put back to the start, as the label may still stand where an earlier showing left it.
    Object.assign(this.Tips1, { alpha: 0, scale: 1 });
    if (this.Tips1.text) {
      this.move(this.Tips1, { alpha: 1, scale: 1.2 }, 1000, 2000);
      this.move(this.Tips1, { alpha: 0, scale: 1 }, 3000, 1000, ease.strongIn);
    }
    if (isFirst) return;
    this.move(this.TipsBox, { alpha: 1, scale: 1.2 }, opened, 2000);
    this.move(this.TipsBox, { alpha: 0, scale: 1 }, opened + 2250, 1000, ease.strongIn);
  }

  /** Who has named a recommender learns now that it was accepted. */
  override hide(): void {
    if (!this.isOpen) return;
    super.hide();
    // An empty playName means that no recommender was named, so there is nothing to report or
    // clear.
    if (!DataManager.playName) return;
    if (DataManager.ifRecommendNumber === 1) speaker.toast(text('target_recommend'));
    // Cleared whether or not the toast was shown, so that the next closing stays silent.
    Object.assign(DataManager, { ifRecommendNumber: 0, playName: '' });
  }
}

/** What the tasks of a rank ask for, in their order: level, floors, heroes and power. */
function standing(): number[] {
  const { level, floor_star: floors, battleNum } = DataManager.userValue;
  return [level, floors, DataManager.Heros.length, battleNum];
}

const rankOf = (level: number) => DataManager.getJsonItem('JsonTarget', level);

/** The name of a rank is that of the player's look. */
function nameOf(row: TableRow<'JsonTarget'> | undefined): { text: string; color: string } {
  // The column depends on the look and is known only at run time; the cast lends it the type of
  // one known column. Without a row the name is empty and the colour is that of quality 1.
  const name = row?.[`name_${DataManager.userValue.fashionId}` as 'name_11110'] ?? '';
  return { text: name && StringHelper.unicodeDecode(name), color: qualityColor(row?.quality ?? 1, 'paper') };
}
