import { sceneView } from '#engine/View';
import { BattleConst } from '../BattleConst';
import { rewardScreen } from './RewardScreen';
import { ways } from './ways';

/** Battles that may bring something although they were lost. */
const consoled: readonly number[] = [
  BattleConst.BATTLE_TYPE_RANK_MATCH,
  BattleConst.BATTLE_TYPE_DAYTREASURE,
  BattleConst.BATTLE_TYPE_PASSFIGHT,
];

/** Ends the battles that need nothing of their own. */
export class BattleGeneralFinishView extends rewardScreen(
  sceneView<typeof import('../ui/BattleGeneralFinishView.scene').default>(
    'modules/battle/ui/BattleGeneralFinishView',
  ),
  ways.general,
) {
  override draw(): void {
    super.draw();
    const { isWon, model, rewards } = this;
    if (isWon || !consoled.includes(model.battleType) || !rewards.length) return;
    this.DefeatImg.visible = false;
    this.BaseRewardImg.visible = true;
    this.showItems(rewards);
  }
}
