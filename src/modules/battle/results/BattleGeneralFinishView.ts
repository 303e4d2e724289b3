import { sceneView } from '#engine/View';
import { BattleConst } from '../BattleConst';
import { rewardScreen } from './RewardScreen';
import { ways } from './ways';

/** Ends the battles that need nothing of their own. */
export class BattleGeneralFinishView extends rewardScreen(
  sceneView<typeof import('../ui/BattleGeneralFinishView.scene').default>(
    'modules/battle/ui/BattleGeneralFinishView',
  ),
  ways.general,
) {
  /** A lost ranked match brings something, too. */
  override draw(): void {
    super.draw();
    if (this.isWon || this.model.battleType !== BattleConst.BATTLE_TYPE_RANK_MATCH) return;
    this.DefeatImg.visible = false;
    this.BaseRewardImg.visible = true;
    this.showItems(this.rewards);
  }
}
