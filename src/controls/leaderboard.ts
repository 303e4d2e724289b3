import { Ranking } from '#data/rankings';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';

/** Shows the rankings of all players, beginning with one of them, above whatever is open. */
export function openLeaderboard(ranking: number = Ranking.level): void {
  GlobalModel.instance.isModelType = ranking;
  ModuleManager.openByClass('Leaderboard', LayerManager.modal, false, true, false, true);
}
