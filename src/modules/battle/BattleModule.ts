import { View } from '#engine/View';
import { Module } from '#framework/Module';
import { BattleConst } from './BattleConst';
import { BattleController } from './BattleController';
import { BattleModel } from './BattleModel';
import { type BattleScene, emptyScene } from './BattleScene';

/** Every battle of the game. It is there from the start, so that none is missed, and shows itself when one begins. */
export default class BattleModule extends Module<BattleModel, View & BattleScene, BattleController> {
  constructor() {
    super('Battle');
  }

  protected make() {
    const model = new BattleModel();
    // Without pictures a battle plays unseen, and its end leads straight back.
    const openResult = (): unknown => model.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT);
    const view = Object.assign(View.create(), emptyScene, { name: 'Battle', openResult });
    return { model, view, controller: new BattleController() };
  }
}
