/*
 * Sets up the mine window and its popups in chosen states, each under a name in the exported
 * table. Most of them go through `open`, which loads the module, opens its window and waits for
 * the mines, because the popups need a filled model. The records need no model and are built here
 * by hand.
 */
import type { Values } from '#data/codec';
import { MailValue, OreHolePageInfoValue } from '#data/messages/modules/mine';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import { MineCardsPopup } from './MineCardsPopup';
import type { MineModel } from './MineModel';
import MineModule from './MineModule';
import { LAST_PAGE } from './mines';
import { MineRankPopup } from './MineRankPopup';
import { MineRecordsPopup } from './MineRecordsPopup';
import { MineSeePopup } from './MineSeePopup';

async function open(): Promise<MineModel> {
  const { model } = await loadModule(MineModule);
  // Forgets the mines of an earlier example, so that the loop below waits for a new answer instead
  // of passing at once.
  Object.assign(model, { mine: undefined });
  ModuleManager.openByClass('Mine', undefined, false, false, false);
  while (!model.mine) await new Promise((done) => setTimeout(done, 50));
  return model;
}

/** Looks at a mine that somebody holds, or at a free one. */
async function look(isHeld: boolean): Promise<void> {
  const model = await open();
  // The page must have a mine of the wanted kind, since the `!` passes on what `find` gives.
  MineSeePopup.Show(
    model,
    model.mine!.pageInfo.find(({ roleValue }) => Boolean(roleValue) === isHeld)!,
  );
}

/**
 * Title, story, state and `info`. The state of 0 shows the bad colour, and the empty `info` a row
 * without its replay button.
 */
const records = [
  ['矿场失守', '慕容断水夺走了你的白银矿，你带走元宝36、银币259200。', 0, '14_1'],
  ['守矿成功', '诸葛惊雷来抢白银矿，被你击退。', 1, '14_2'],
  ['更换矿场', '你离开赤铜矿，前往白银矿，带走元宝3、银币11204。', 1, ''],
].map(
  ([ctitle, text, state, info]) =>
    new MailValue({ ctitle, text, state, info, time: 1_798_080_000 } as Values<MailValue>),
);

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
  'MineSeePopup, own last': async () => {
    const model = await open();
    // Borrows a holder from the page and gives them the player's id, which makes the popup take
    // the mine for the player's own. The object is changed in place, so the entry on the page
    // changes too.
    const { roleValue } = model.mine!.pageInfo.find((place) => place.roleValue)!;
    const spot = { regionId: 3, pageId: LAST_PAGE, pagePos: 1 };
    const role = Object.assign(roleValue!, { id: DataManager.userValue.id });
    model.pageValue = new OreHolePageInfoValue({ ...spot, type: 3, hasTime: 9000, roleValue: role });
    // The popup asks about its mine when it opens. An answer would replace the value made up here,
    // so the request is left out.
    model.doGetSeeMine = () => {};
    MineSeePopup.Show(model, spot);
  },
  MineRecordsPopup: () => MineRecordsPopup.Show(records),
  'MineRecordsPopup, none': () => MineRecordsPopup.Show([]),
  // `void` drops what `Show` returns, so the example gives back only a promise of nothing.
  MineRankPopup: async () => void MineRankPopup.Show(await open()),
  MineCardsPopup: async () => void MineCardsPopup.Show(await open(), 'protection'),
  'MineCardsPopup, gain': async () => void MineCardsPopup.Show(await open(), 'gain'),
  'MineCardsPopup, praise': async () => void MineCardsPopup.Show(await open(), 'praise'),
};
