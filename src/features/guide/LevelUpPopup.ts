/*
 * Fills a scroll with the title that belongs to a level and the features that have opened, then
 * hands the level back to whoever asked for it. Show packs the level and an optional callback into
 * Data; commitData reads the title from JsonHerosLevelup, writes the lines and starts the
 * animation. At level 1 the scroll unrolls at once, otherwise TipsBox appears and fades first. The
 * callback stays in Data until hide takes it out and calls it.
 */
import { ease } from '#engine/Ease';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { qualityColor } from '#controls/kit';
import { openedAbove } from './opened';
import { scrollLayout, scrollPopup } from './scroll';

const lines = ['Function1', 'Function2', 'Function3', 'Function4', 'Function5'] as const;
/** A new title comes after so many levels. */
const TITLES_APART = 10;

interface Promotion {
  level: number;
  /** Runs once when the player has closed it. */
  closed: ((level: number) => unknown) | undefined;
}

/** Celebrates the title that the player's own hero bears from a level on, and what opens with it. */
export class LevelUpPopup extends scrollPopup(viewOf(scrollLayout('LevelUpPopup', lines))) {
  /**
   * The callback is bound to the caller here, so hide can call it plainly; without one, closed
   * stays undefined.
   */
  static Show = <Caller>(level: number, caller?: Caller, closed?: (this: Caller, level: number) => unknown) =>
    LevelUpPopup.open({ level, closed: closed?.bind(caller as Caller) });
  declare Data: Promotion;

  override commitData(): void {
    const { level } = this.Data;
    const rank = DataManager.getJsonItem('JsonHerosLevelup', level);
    if (!rank) return;
    this.Tips2.text = text('common_legendcontinue');
    this.CurrentPosition.text = text('common_promotionto');
    this.CurrentPositionName.text = StringHelper.unicodeDecode(rank.name);
    this.CurrentPositionName.color = qualityColor(rank.color, 'paper');
    // Here the features come from the player's present level, while the title comes from the level
    // in Data.
    const opened = openedAbove(DataManager.userValue.level - 1).filter(({ display }) => display === 1);
    // Runs through all five lines, not through the features, so that spare lines are emptied: with
    // two features, Function3 to Function5 become ''.
    for (const [index, name] of lines.entries())
      this[name].text = opened[index] ? StringHelper.unicodeDecode(opened[index].name) : '';
    this.PositionWantTo.text = wishFor(level, opened.length);
    // The frame grows with the lines in use: three features give 102 + 3 * 75 = 327, seven are
    // held to five and give 477.
    this.TargetFrame.height = 102 + Math.min(opened.length, lines.length) * 75;

    const isFirst = level === 1;
    // The later start waits for TipsBox, whose fade begins at 2600 and takes 300, thus ends at
    // 2900.
    this.unroll(
      isFirst ? 700 : 2900,
      lines.map((name) => this[name]),
    );
    if (isFirst) return;
    this.move(this.TipsBox, { alpha: 1, scale: 1.2 }, 600, 900, ease.elasticOut);
    this.move(this.TipsBox, { alpha: 0, scale: 1 }, 2600, 300);
  }

  override hide(): void {
    if (!this.isOpen) return;
    const { level, closed } = this.Data;
    // Cleared before super.hide, so that a further hide finds no callback to run a second time.
    this.Data.closed = undefined;
    super.hide();
    closed?.(level);
  }
}

function wishFor(level: number, opened: number): string {
  // At level 5 this looks for row 15; when there is none, no further title can be promised.
  if (!DataManager.getJsonItem('JsonHerosLevelup', level + TITLES_APART)) return text('common_above');
  return opened ? `${text('common_unlockingfunction')}：` : text('common_cityupgradetips');
}
