/*
 * Opens the ranked match window in chosen states: with its usual data, while waiting, and at the
 * lowest and highest level.
 */
import { RankMatchingInfoResponse } from '#data/messages/modules/rankMatch';
import type { Values } from '#data/codec';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import type { RankMatchModel } from './RankMatchModel';
import RankMatchModule from './RankMatchModule';

async function open(values?: Values<RankMatchingInfoResponse>): Promise<RankMatchModel> {
  const { model } = await loadModule(RankMatchModule);
  // Must be replaced before the window opens, since the controller's refresh calls it to get the
  // standing.
  if (values)
    model.doRankMatchInfo = () => {
      // The given values come last, so they can override the default end time.
      model.rankInfo = new RankMatchingInfoResponse({ rankEndTime: 590_461, ...values });
      model.dispatchEvent('changed');
    };
  ModuleManager.openByClass('RankMatch', undefined, false, false, false);
  return model;
}

export default {
  RankMatch: () => open(),
  'RankMatch, waiting': async () => (await open()).doRankMatch(),
  'RankMatch, lowest': () => open({ rankLevel: 1, rankNum: 0 }),
  'RankMatch, highest': () => open({ rankLevel: 82, rankNum: 12 }),
};
