import { sceneView } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { resultScreen } from './ResultScreen';
import { ways } from './ways';

/** Ends a fight for nothing but the victory: whom the player has beaten, or lost to. */
export class BattleRPGView extends resultScreen(
  sceneView<typeof import('../ui/BattleRPGView.scene').default>('modules/battle/ui/BattleRPGView'),
  ways.rpg,
) {
  override draw(): void {
    this.isWins.visible = this.isWon;
    this.BatlleDesc.text = DataManager.GetLanguage(this.isWon ? 'battle_jb' : 'battle_bd');
    this.BattleName.text = this.model.enemyUsers.at(-1)?.nickname ?? '';
  }
}
