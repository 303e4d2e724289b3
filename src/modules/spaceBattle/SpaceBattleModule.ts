import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { SpaceBattleController } from './SpaceBattleController';
import { SpaceBattleView } from './SpaceBattleView';

export default moduleOf('SpaceBattle', Model, SpaceBattleView, SpaceBattleController);
