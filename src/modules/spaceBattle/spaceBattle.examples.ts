import { ModuleManager } from '#managers/ModuleManager';
import { popups } from './popups';
import { SpaceBattleArrayPopup } from './SpaceBattleArrayPopup';
import { SpaceBattleBuffPopup } from './SpaceBattleBuffPopup';
import SpaceBattleModule from './SpaceBattleModule';

export default {
  SpaceBattle: async () => {
    ModuleManager.provide('SpaceBattle', () => Promise.resolve(SpaceBattleModule));
    await ModuleManager.registerModule('SpaceBattle');
    ModuleManager.openByClass('SpaceBattle', undefined, false, false, false);
  },
  SpaceBattleArrayPopup: () => SpaceBattleArrayPopup.Show(),
  SpaceBattleBuffPopup: () => SpaceBattleBuffPopup.Show(),
  ...Object.fromEntries(
    Object.entries(popups).map(([type, one]) => [`SpaceBattle ${type}`, () => one?.Show()]),
  ),
};
