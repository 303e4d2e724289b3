import { SitesView } from '#controls/sites/SitesView';
import type { NewMineModel } from './NewMineModel';
import { NewMineRandomPopup } from './NewMineRandomPopup';

export class NewMineView extends SitesView {
  declare model: NewMineModel;

  override initUI(): void {
    this.name = 'NewMineModule';
  }

  override initEvent(): void {
    super.initEvent();
    this.RandomExploitation.addEventListener('click', this, () => NewMineRandomPopup.Show(this.model));
  }

  override commitData(): void {
    super.commitData();
    this.RandomExploitation.visible = this.Exploitation.visible;
    NewMineRandomPopup.current()?.commitData();
  }
}
