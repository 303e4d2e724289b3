import { goTo } from '#controls/goTo';
import { showPopup } from '#controls/popups';
import { sceneView } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { gainScreen } from './GainScreen';
import { ways } from './ways';

/** Ends a fight against somebody on the map who can be won over afterwards. */
export class BattleFinishCatchView extends gainScreen(
  sceneView<typeof import('../ui/BattleFinishCatchView.scene').default>(
    'modules/battle/ui/BattleFinishCatchView',
  ),
  ways.catch,
) {
  override initEvent(): void {
    super.initEvent();
    this.Catch.addEventListener('click', this, this.onClickCatch);
  }

  override draw(): void {
    super.draw();
    // The tutorial leads on by itself.
    this.Catch.visible = this.isWon && DataManager.userValue.step_point === 0;
  }

  onClickCatch(): void {
    const target = GlobalModel.instance.getIsWorldKey();
    if (target) void showPopup('CatchPopup', target);
    // The game was started anew during the fight: the hero waits on the map.
    else goTo('MapPopup');
    this.leave(false);
  }
}
