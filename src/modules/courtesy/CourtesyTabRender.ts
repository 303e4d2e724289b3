import { hubTab, showHubTab } from '#controls/hubTab';
import { viewOf } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { captionOf, type HubTab, isWaiting } from './tabs';

/** One tab of the hub. */
export class CourtesyTabRender extends viewOf(
  hubTab('CourtesyTabRender', { tab: 'BtnSelect', caption: 'labelname', width: 122 }),
) {
  declare Data: HubTab & { select: boolean };
  declare dataSource: HubTab & { select: boolean };

  override commitData(): void {
    const { select, id } = this.Data;
    showHubTab(this.BtnSelect, this.labelname, this.Red, {
      name: captionOf(this.Data),
      isSelected: select,
      isRed: isFeatureOpen(id) && isWaiting(this.Data),
    });
  }
}
