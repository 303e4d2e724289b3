import { ModuleManager } from '#managers/ModuleManager';
import { MineCardsPopup } from './MineCardsPopup';
import type { MineModel } from './MineModel';
import MineModule from './MineModule';
import { MineRankPopup } from './MineRankPopup';
import { MineSeePopup } from './MineSeePopup';

async function open(): Promise<MineModel> {
  ModuleManager.provide('Mine', () => Promise.resolve(MineModule));
  await ModuleManager.registerModule('Mine');
  const model = ModuleManager.getModelByName('Mine') as unknown as MineModel;
  Object.assign(model, { mine: undefined });
  ModuleManager.openByClass('Mine', undefined, false, false, false);
  while (!model.mine) await new Promise((done) => setTimeout(done, 50));
  return model;
}

/** Looks at a mine that somebody holds, or at a free one. */
async function look(isHeld: boolean): Promise<void> {
  const model = await open();
  MineSeePopup.Show(
    model,
    model.mine!.pageInfo.find(({ roleValue }) => Boolean(roleValue) === isHeld)!,
  );
}

export default {
  async Mine() {
    await open();
  },
  MineSeePopup: () => look(true),
  'MineSeePopup, free': () => look(false),
  'MineSeePopup, own': async () => {
    const model = await open();
    MineSeePopup.Show(model, model.mine!.ownInfo!);
  },
  MineRankPopup: async () => void MineRankPopup.Show(await open()),
  MineCardsPopup: async () => void MineCardsPopup.Show(await open(), 'protection'),
  'MineCardsPopup, gain': async () => void MineCardsPopup.Show(await open(), 'gain'),
  'MineCardsPopup, praise': async () => void MineCardsPopup.Show(await open(), 'praise'),
};
