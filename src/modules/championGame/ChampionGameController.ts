import { whenUncovered } from '#controls/Popup';
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { ChampionGameModel } from './ChampionGameModel';
import type { ChampionGameView } from './ChampionGameView';
import { ChampionGameRewPopup } from './popups/ChampionGameRewPopup';

export class ChampionGameController extends Controller<ChampionGameModel, ChampionGameView> {
  override initialize(): void {
    this.model.addEventListener('season', this.view, this.view.invalidNow);
    // The server tells of the last season when the player comes to see the next one.
    GlobalModel.instance.addEventListener('championshipResult', this, (result) =>
      whenUncovered(() => ChampionGameRewPopup.Show(result)),
    );
  }

  override refresh(): void {
    this.model.askSeason();
  }
}
