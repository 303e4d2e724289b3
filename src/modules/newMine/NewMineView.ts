/*
 * Adds the drawing of a kind to the screen of sites. A tap opens the popup if a vein can be built
 * at all, and redraws of the screen are handed on to it.
 */
import { SitesView } from '#controls/sites/SitesView';
import { text } from '#helpers/text';
import type { NewMineModel } from './NewMineModel';
import { NewMineRandomPopup } from './NewMineRandomPopup';

export class NewMineView extends SitesView {
  declare model: NewMineModel;

  override initUI(): void {
    this.name = 'NewMineModule';
    this.Tips.text = text('newmine_tips');
  }

  override initEvent(): void {
    super.initEvent();
    this.RandomExploitation.addEventListener('click', this, this.drawKind);
  }

  override commitData(): void {
    super.commitData();
    this.RandomExploitation.visible = this.Exploitation.visible;
    // The popup's own listeners are for taps, so a drawn kind reaches it this way.
    NewMineRandomPopup.current()?.commitData();
  }

  protected drawKind(): void {
    if (this.canBuild()) NewMineRandomPopup.Show(this.model);
  }
}
