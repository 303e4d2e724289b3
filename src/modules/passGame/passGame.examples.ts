/*
 * Opens the module for examples. Given values, it replaces the model's request method before the
 * module opens, so a made up reply arrives instead of the server's.
 */
import { PassBattleGetInfoResponse } from '#data/messages/modules/passGame';
import type { Values } from '#data/codec';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import PassGameModule from './PassGameModule';

/** As the server tells it; with values, as it could be elsewhere. */
async function open(values?: Values<PassBattleGetInfoResponse>): Promise<void> {
  const { model } = await loadModule(PassGameModule);
  if (values)
    model.doPassBattleGetInfo = () => {
      // Difficulty 4 is closed with maxPass 2, unless the given values replace these.
      model.passGetInfo = new PassBattleGetInfoResponse({ bossId: 4, maxPass: 2, ...values });
      // The 0 makes the view select bossId.
      model.dispatchEvent('arrived', [0]);
    };
  ModuleManager.openByClass('PassGame', undefined, false, false, false);
}

export default {
  PassGame: () => open(),
  'PassGame, closed': () => open({ remainFightNum: 0 }),
};
