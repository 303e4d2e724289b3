import type { BattleUserValue } from '#data/messages/modules/battle';
import type { Label } from '#engine/Label';
import { sceneView } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { serverOf } from '../serverOf';
import { resultScreen } from './ResultScreen';
import { ways } from './ways';

const ATTACKERS = 1;
const DEFENDERS = 2;

/** Ends a battle that was shown again: which side has won, and who led both. */
export class BattleFinishReportView extends resultScreen(
  sceneView<typeof import('../ui/BattleFinishReportView.scene').default>(
    'modules/battle/ui/BattleFinishReportView',
  ),
  ways.report,
) {
  override draw(): void {
    const winner = this.result?.win ?? 0;
    const isDraw = winner !== ATTACKERS && winner !== DEFENDERS;
    const outcome = isDraw ? 'battle_sfps' : winner === ATTACKERS ? 'battle_jgfsl' : 'battle_fsfsl';
    this.EndLabel.text = DataManager.GetLanguage(outcome);
    this.WinLabel.text = isDraw ? '平手' : DataManager.GetLanguage('battle_sl');
    this.LoseLabel.text = isDraw ? '平手' : DataManager.GetLanguage('battle_sb');

    const upper = this.model.getPlayerCaptain(winner === DEFENDERS ? DEFENDERS : ATTACKERS);
    const lower = this.model.getPlayerCaptain(winner === DEFENDERS ? ATTACKERS : DEFENDERS);
    this.AtkName.text = upper?.nickname ?? '';
    this.DefName.text = lower?.nickname ?? '';
    this.#drawServers(upper, lower);
  }

  #drawServers(upper?: BattleUserValue, lower?: BattleUserValue): void {
    const names = [upper, lower].map((user) => serverOf(user));
    const areKnown = names.every(Boolean);
    const labels: Label[] = [this.AtkServer, this.DefServer];
    for (const [index, label] of labels.entries()) label.text = areKnown ? names[index]! : '';
  }
}
