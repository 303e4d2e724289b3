/*
 * Opens the screen of veins, alone or with the popup for drawing over it.
 */
import { openModule } from '../../inspect/modules';
import type { NewMineModel } from './NewMineModel';
import NewMineModule from './NewMineModule';
import { NewMineRandomPopup } from './NewMineRandomPopup';

async function open(): Promise<NewMineModel> {
  return (await openModule(NewMineModule)).model;
}

export default {
  async NewMine() {
    await open();
  },
  async NewMineRandomPopup() {
    const model = await open();
    NewMineRandomPopup.Show(model);
    // Sends a draw at once, so that a drawn kind can be seen.
    model.draw();
  },
};
