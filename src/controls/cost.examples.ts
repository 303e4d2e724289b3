/*
 * Shows two cost lines above each other on one row, beside a button that has no handler here.
 */
import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CostLine } from './cost';
import { costLine, ground, mainButton } from './kit';

class Costs extends viewOf(
  dialog(
    'Costs',
    { width: 560, height: 100 },
    box('', { left: 0, right: 0, top: 0, bottom: 0 }, ground('row')),
    costLine({ name: 'ItemDesc', count: 'ItemNum', left: 24, top: 8 }),
    costLine({ name: 'GoldDesc', count: 'GoldNum', left: 24, top: 46 }),
    mainButton('BtnRefine', '精炼', { right: 16, centerY: 0 }),
  ),
) {
  /**
   * The `CostLine`s need not be stored: the listeners they put on the name labels keep them alive
   * and following the player's resources.
   */
  override initUI(): void {
    new CostLine(this.ItemDesc, this.ItemNum).draw('6,12071,900');
    new CostLine(this.GoldDesc, this.GoldNum).draw('9,99901,12000');
  }
}

export const inGallery = true;

export default { 'Cost lines': () => Costs.create() };
