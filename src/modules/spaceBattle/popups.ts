import { SpaceBattleBuffSelectPopup, SpaceBattleRewardSelectPopup } from './choices';
import { SpaceBattleRecoveryPopup, SpaceBattleResurrectionPopup } from './rests';
import { SpaceBattleDetailsPopup } from './SpaceBattleDetailsPopup';
import { SpaceBattleSurpriseShopPopup } from './SpaceBattleSurpriseShopPopup';

/** What a cell opens, by its type in JsonSpaceBattle. */
export const popups: Partial<Record<number, { Show(): unknown }>> = {
  1: SpaceBattleDetailsPopup,
  2: SpaceBattleRewardSelectPopup,
  3: SpaceBattleBuffSelectPopup,
  4: SpaceBattleSurpriseShopPopup,
  5: SpaceBattleRecoveryPopup,
  6: SpaceBattleResurrectionPopup,
};
