import { Node } from '#engine/Node';
import { sceneView, type View, type ViewClass } from '#engine/View';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { GameConfig } from '#managers/GameConfig';
import { LayerManager } from '#managers/LayerManager';
import type { BattleModel } from '../BattleModel';
import type { Result } from '../BattleScene';
import { BattleCrossServiceArenaFinishView } from './BattleCrossServiceArenaFinishView';
import { BattleFinishCatchView } from './BattleFinishCatchView';
import { BattleFinishReportView } from './BattleFinishReportView';
import { BattleFloorFinishView } from './BattleFloorFinishView';
import { BattleGeneralFinishView } from './BattleGeneralFinishView';
import { BattleRPGView } from './BattleRPGView';
import { gainScreen } from './GainScreen';
import { rewardScreen } from './RewardScreen';
import { ways } from './ways';

// Screens that are told apart by their scenes and by `ways` alone.

class BattleFinishView extends gainScreen(
  sceneView<typeof import('../ui/BattleFinishView.scene').default>('modules/battle/ui/BattleFinishView'),
  ways.win,
) {}
class BattleFinishNpcView extends gainScreen(
  sceneView<typeof import('../ui/BattleFinishNpcView.scene').default>(
    'modules/battle/ui/BattleFinishNpcView',
  ),
  ways.npc,
) {}
class BattleMineFinishView extends rewardScreen(
  sceneView<typeof import('../ui/BattleMineFinishView.scene').default>(
    'modules/battle/ui/BattleMineFinishView',
  ),
  ways.mine,
) {}
class BattleTowerView extends rewardScreen(
  sceneView<typeof import('../ui/BattleTowerView.scene').default>('modules/battle/ui/BattleTowerView'),
  ways.tower,
) {}

const classes: Record<Result, ViewClass> = {
  general: BattleGeneralFinishView,
  win: BattleFinishView,
  catch: BattleFinishCatchView,
  npc: BattleFinishNpcView,
  floor: BattleFloorFinishView,
  mine: BattleMineFinishView,
  arena: BattleCrossServiceArenaFinishView,
  rpg: BattleRPGView,
  tower: BattleTowerView,
  report: BattleFinishReportView,
};

/** The scene files of all result screens. */
export const resultScenes = [
  'BattleGeneralFinishView',
  'BattleFinishView',
  'BattleFinishCatchView',
  'BattleFinishNpcView',
  'BattleFloorFinishView',
  'BattleMineFinishView',
  'BattleCrossServiceArenaFinishView',
  'BattleRPGView',
  'BattleTowerView',
  'BattleFinishReportView',
  'itemRender/BattleDefeaRender',
] as const;

const made = new Map<Result, View>();
let shown: View | undefined;

/** The screens that end battles, above everything else. Each is made once. */
export const resultScreens = {
  open(result: Result, model: BattleModel): void {
    resultScreens.close();
    shown = made.get(result) ?? classes[result].create();
    made.set(result, shown);
    const { gameWidth: width, gameHeight: height } = GameConfig;
    Object.assign(shown, { model, width, height });
    CustomPopUpManager.addPopUp(shown, LayerManager.modal, true, darkness);
    shown.commitData();
  },

  close(): void {
    shown?.removeSelf();
    shown = undefined;
  },
};

/** The battle can still be guessed below. */
function darkness(): Node {
  const { gameWidth: width, gameHeight: height } = GameConfig;
  const node = Object.assign(new Node(), { width, height });
  node.graphics.rectangle(0, 0, width, height, '#0b0805', 0.82);
  return node;
}
