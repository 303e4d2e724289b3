/*
 * Adds to the shared sites screen a button that opens the log of the altars, and passes each
 * redraw on to that log.
 */
import { SitesView } from '#controls/sites/SitesView';
import type { GranaryModel } from './GranaryModel';
import { GranaryRecordPopup } from './GranaryRecordPopup';

export class GranaryView extends SitesView {
  declare model: GranaryModel;

  override initUI(): void {
    this.name = 'GranaryModule';
  }

  override initEvent(): void {
    super.initEvent();
    this.Record.visible = true;
    this.Record.addEventListener('click', this, () => GranaryRecordPopup.Show(this.model));
  }

  override commitData(): void {
    // The log comes from the same model, so its popup has to be redrawn along with the screen.
    super.commitData();
    GranaryRecordPopup.current()?.commitData();
  }
}
