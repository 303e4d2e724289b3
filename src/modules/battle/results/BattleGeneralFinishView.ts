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
  /** A lost ranked match may bring something, too. */
  override draw(): void {
    super.draw();
    const { isWon, model, rewards } = this;
    if (isWon || model.battleType !== BattleConst.BATTLE_TYPE_RANK_MATCH || !rewards.length) return;
    this.DefeatImg.visible = false;
    this.BaseRewardImg.visible = true;
    this.showItems(rewards);
  }
}
