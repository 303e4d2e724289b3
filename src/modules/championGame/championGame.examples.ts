/*
 * Gives each example a function that puts one screen of the championship on the stage. Those that
 * need the whole game go through open, which registers the module, opens it and hands over its
 * model; the others pass a small made-up object instead.
 */
import { Stage } from '#data/championship';
import { ModuleManager } from '#managers/ModuleManager';
import type { ChampionGameModel } from './ChampionGameModel';
import ChampionGameModule from './ChampionGameModule';
import { ChampionGameMainSchPopup } from './popups/ChampionGameMainSchPopup';
import { ChampionGameRankPopup } from './popups/ChampionGameRankPopup';
import { ChampionGameRewPopup } from './popups/ChampionGameRewPopup';
import { ChampionLineUpPopup } from './popups/ChampionLineUpPopup';

async function open(): Promise<ChampionGameModel> {
  // The loader has to be known before registerModule asks for the module by its name.
  ModuleManager.provide('ChampionGame', () => Promise.resolve(ChampionGameModule));
  await ModuleManager.registerModule('ChampionGame');
  ModuleManager.openByClass('ChampionGame', undefined, false, false, false);
  return ModuleManager.getModelByName('ChampionGame') as ChampionGameModel;
}

export default {
  ChampionGame: open,
  'ChampionGameMainSchPopup, no match yet': () => {
    // Answers at once with an empty schedule, so the popup shows its empty state without a server.
    const askServer = (_address: unknown, _values: unknown, granted: (reply: object) => void): void =>
      granted({ scheduleInfo: [] });
    ChampionGameMainSchPopup.Show({ askServer, season: { curStage: Stage.off } } as never, () => {});
  },
  ChampionGameRankPopup: async () => ChampionGameRankPopup.Show(await open()),
  ChampionLineUpPopup: async () => ChampionLineUpPopup.Show(await open()),
  ChampionGameRewPopup: () => ChampionGameRewPopup.Show({ rank: 38, matchNum: 6, winNum: 4 } as never),
};
