/*
 * Opens the module and its popup in set states to look at. The last example learns tactic 1 and
 * waits for that answer before it asks to put the tactic in use.
 */
import { openModule } from '../../inspect/modules';
import TemperamentModule from './TemperamentModule';
import type { TemperamentModel } from './TemperamentModel';
import { TemperamentOpenPopup } from './TemperamentOpenPopup';

async function open(): Promise<TemperamentModel> {
  return (await openModule(TemperamentModule)).model;
}

export default {
  Temperament: open,
  TemperamentOpenPopup: () => TemperamentOpenPopup.Show(3, 12),
  async 'Temperament, learnt'() {
    const model = await open();
    model.doGetUnlockTemperament(1);
    model.once('getUnlocktemperament', undefined, () => model.doGetSelectTemperament(1));
  },
};
