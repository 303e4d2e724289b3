/*
 * Maps names to functions that open the module and its popups. Those belonging to a cell type are
 * read from popups, so an entry added there also turns up here, under a name like "SpaceBattle 1".
 */
import { openModule } from '../../inspect/modules';
import { popups } from './popups';
import { SpaceBattleArrayPopup } from './SpaceBattleArrayPopup';
import { SpaceBattleBuffPopup } from './SpaceBattleBuffPopup';
import SpaceBattleModule from './SpaceBattleModule';

export default {
  SpaceBattle: () => openModule(SpaceBattleModule),
  SpaceBattleArrayPopup: () => SpaceBattleArrayPopup.Show(),
  SpaceBattleBuffPopup: () => SpaceBattleBuffPopup.Show(),
  ...Object.fromEntries(
    Object.entries(popups).map(([type, one]) => [`SpaceBattle ${type}`, () => one?.Show()]),
  ),
};
