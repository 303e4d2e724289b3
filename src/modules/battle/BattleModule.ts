import { Module } from '#framework/Module';
import { BattleController } from './BattleController';
import { BattleModel } from './BattleModel';
import { BattleView } from './BattleView';
import { resultScenes } from './results/screens';

/** Every battle of the game. It is there from the start, so that none is missed, and shows itself when one begins. */
export default class BattleModule extends Module<'Battle', BattleModel, BattleView, BattleController> {
  constructor() {
    super('Battle');
  }

  override get scenes() {
    return resultScenes;
  }

  protected make() {
    return { model: new BattleModel(), view: BattleView.create(), controller: new BattleController() };
  }
}
