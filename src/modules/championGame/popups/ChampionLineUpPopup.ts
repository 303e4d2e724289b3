/*
 * Shows the heroes the player has in the team now and lets the player send them in for the season.
 * The popup is opened with the championship's model, which tells the stage and carries the
 * request. Depending on the stage, either the button or a line explaining its absence is visible.
 */
import { dialogPaper, mainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { championGame } from '#data/addresses/championGame';
import { REST, Stage } from '#data/championship';
import type { HeroValue } from '#data/messages/hero';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import type { ChampionGameModel } from '../ChampionGameModel';
import { drawTeam, team } from './fighters';

/** The player's current team, which can take the place of the one that has fought so far. */
export class ChampionLineUpPopup extends popup(
  viewOf(
    dialog(
      'ChampionLineUpPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '刷新阵容', width: 600, height: 400 },
        softText('', { text: '以当前阵容出战本赛季的比赛', centerX: 0, top: 84 }),
        team('Desc', 120),
        softText('UpDesc', { text: '只有休整阶段才能进行阵容刷新', centerX: 0, bottom: 48 }),
        mainButton('BtnBuddy', '刷新', { centerX: 0, bottom: 28 }),
      ),
    ),
  ),
) {
  static Show = (model: ChampionGameModel) => ChampionLineUpPopup.open(model);
  declare Data: ChampionGameModel;

  override initEvent(): void {
    this.BtnBuddy.addEventListener('click', this, this.refresh);
  }

  override commitData(): void {
    // Filled by position, not in order: teamPos 3 goes to index 2 and is drawn in Desc3. Positions
    // that are skipped stay undefined, and drawTeam shows them as empty places.
    const heroes: HeroValue[] = [];
    for (const { openLevel, heroInfo } of DataManager.upHeros ?? [])
      if (heroInfo && openLevel <= DataManager.userValue.level)
        heroes[heroInfo.teamPos - 1] = heroInfo.heroValue!;
    drawTeam(this, 'Desc', heroes);
    const { curStage = Stage.off, smallStage = 0 } = this.Data.season ?? {};
    // Up to and including the preliminary stage the team can be changed at any time, later only
    // during a rest. Without a season the stage counts as off, so the button shows.
    const isFixed = curStage > Stage.preliminary && smallStage !== REST;
    this.UpDesc.visible = isFixed;
    this.BtnBuddy.visible = !isFixed;
  }

  protected refresh(): void {
    // The toast and the closing wait for the callback; the click alone leaves the popup open.
    this.Data.askServer(championGame.PinnacleUpLineReq, {}, () => {
      speaker.toast('刷新成功');
      this.hide();
    });
  }
}
