import { BattleConst } from '../BattleConst';
import type { BattleModel } from '../BattleModel';
import type { Result } from '../BattleScene';

/** Battles that end without a screen of their own: the window that they were begun from tells their outcome. */
const withoutScreen: readonly number[] = [
  BattleConst.BATTLE_TYPE_BOSS,
  BattleConst.BATTLE_TYPE_ATTACKBOSS,
  BattleConst.BATTLE_TYPE_UNIONBATTLE,
];

const screens = new Map<number, Result>([
  [BattleConst.BATTLE_TYPE_CATCH, 'catch'],
  [BattleConst.BATTLE_TYPE_MAP, 'win'],
  [BattleConst.BATTLE_TYPE_MAPBOSS, 'win'],
  [BattleConst.BATTLE_TYPE_MAPROLE, 'win'],
  [BattleConst.BATTLE_TYPE_MAPCATC, 'catch'],
  [BattleConst.BATTLE_TYPE_MAPNPC, 'npc'],
  [BattleConst.BATTLE_TYPE_HANGUP, 'floor'],
  [BattleConst.BATTLE_TYPE_OREHOLE, 'mine'],
  [BattleConst.BATTLE_TYPE_CROSSSERVICEARENA, 'rpg'],
  [BattleConst.BATTLE_TYPE_RPG, 'rpg'],
  [BattleConst.BATTLE_TYPE_TOWER, 'tower'],
]);

/** The screen that ends the battle of the model, if it has one. */
export function resultOf(model: BattleModel): Result | undefined {
  const { battleType, isRecover, rewardValue } = model;
  if (model.isStored) return 'report';
  // One that is taken up again has no such window.
  if (withoutScreen.includes(battleType)) return isRecover ? 'general' : undefined;
  const screen = screens.get(battleType);
  if (screen) return screen;
  return rewardValue?.luckyRewards.some(({ tid }) => tid === 1) ? 'arena' : 'general';
}
