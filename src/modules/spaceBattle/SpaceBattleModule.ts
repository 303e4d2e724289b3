import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { SpaceBattleController } from './SpaceBattleController';
import { SpaceBattleView } from './SpaceBattleView';

/** A way through nodes, of which each brings something else. */
export default moduleOf('SpaceBattle', Model, SpaceBattleView, SpaceBattleController);
