/*
 * Tells what a cell holds, in one of two forms chosen by isGuarded: an enemy still to be beaten,
 * with its drops and an attack button, or a finished find with its story and the values received.
 * Show hands over the model, the cell and the values; commitData takes the wording from contentOf
 * and stacks the parts from top to bottom. The attack button then sends the fight through the
 * model and hides the popup.
 */
import { canFight } from '#controls/HeroFightSelectPopup';
import { inkText, lifeBar, mainButton, dialogPaper, outline, paperText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { rewardList, showRewards } from '#controls/rewards/rewardList';
import { showTitle } from '#controls/titles';
import { CellType } from '#data/maze';
import type { ResourceValue } from '#data/messages/common';
import type { SpaceMapGridData } from '#data/messages/modules/maze';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { isGuarded, type MazeModel } from './MazeModel';

const ABOVE = 92;
const GAP = 18;

/** What the player has found on a cell, or who stands there and what beating them brings. */
export class MazeTipsPopup extends popup(
  viewOf(
    dialog(
      'MazeTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '' },
        paperText('Information', { left: 44, right: 44, top: ABOVE, wrap: true, leading: 8 }),
        box(
          'MonsterFrame',
          { left: 44, right: 44, top: ABOVE, height: 32 },
          softText('SurplusHP', { text: caption('maze_surplushp'), left: 0, centerY: 0 }),
          lifeBar('', { left: 100, width: 352, centerY: 0, value: 1 }),
          inkText('', { text: '100%', left: 250, centerY: 0, fontSize: 18, ...outline(3) }),
        ),
        softText('RewardTips', { left: 44 }),
        rewardList(),
        mainButton('Attack', caption('maze_attack'), { centerX: 0, bottom: 30, width: 200 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /**
   * Without values the reward list of a finished cell is empty. For a guarded cell they are
   * ignored, as its drops come from the tables.
   */
  static Show = (model: MazeModel, cell: SpaceMapGridData, values: readonly ResourceValue[] = []) =>
    MazeTipsPopup.open({ model, cell, values });
  declare Data: { model: MazeModel; cell: SpaceMapGridData; values: readonly ResourceValue[] };

  override initEvent(): void {
    this.Attack.addEventListener('click', this, this.attack);
  }

  override commitData(): void {
    const { cell, values } = this.Data;
    const { title, story = '', drops } = contentOf(cell);
    // Depends on gridState as well as on the type: a monster already beaten keeps its title but is
    // shown as a find, without the attack button.
    const isFight = isGuarded(cell);
    showTitle(this.Title, title);
    this.Information.text = story;
    this.MonsterFrame.visible = isFight;
    this.Attack.visible = isFight;
    this.RewardTips.text = text(isFight ? 'maze_dropreward' : 'maze_getrewards');

    // Information and MonsterFrame begin at the same height, so just one of them counts here. In a
    // fight the tips stand at 92 + 32 + 18 = 142 and the list at 176. With neither fight nor story
    // they move up to 92 and 126.
    const above = isFight ? this.MonsterFrame.height : this.Information.textHeight;
    this.RewardTips.top = ABOVE + (isFight || story ? above + GAP : 0);
    this.RewardList.top = this.RewardTips.top + 34;
    const shown = isFight ? (ResourceHelper.itemStrToValue(drops) ?? []) : values;
    // Comes last because it builds on the list's final top and on the height that showRewards
    // returns. The larger margin in a fight leaves room for the attack button at the bottom.
    this.Box.height = this.RewardList.top + showRewards(this.RewardList, shown) + (isFight ? 114 : 40);
  }

  protected attack(): void {
    const { model, cell } = this.Data;
    // If no fight is possible, nothing is sent and the popup stays open.
    if (!canFight()) return;
    // The maze is read from the model at the click, the cell from the time of opening.
    model.fight.send({ mapId: model.mapId, gridId: cell.gridId });
    this.hide();
  }
}

interface Content {
  title: string;
  story?: string;
  /** What the winner gets. */
  drops?: string;
}

/**
 * Types are tested one after another, and whatever is neither boss, monster nor supplies is looked
 * up as an event. An event without a row gets an empty title and no story. A boss or monster
 * without a row has undefined drops, which commitData shows as an empty list.
 */
function contentOf({ gridType, gridTableId }: SpaceMapGridData): Content {
  if (gridType === CellType.boss)
    return { title: 'BOSS', drops: DataManager.getJsonItem('JsonMazeBoss', gridTableId)?.reward };
  if (gridType === CellType.monster)
    return {
      title: text('maze_monster'),
      drops: DataManager.getJsonItem('JsonMazeMonster', gridTableId)?.reward,
    };
  if (gridType === CellType.supplies) return { title: text('maze_supply') };
  const { name = '', desc } = DataManager.getJsonItem('JsonMazeEvents', gridTableId) ?? {};
  return { title: name, story: desc };
}
