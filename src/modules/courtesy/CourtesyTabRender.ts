/*
 * Draws one tab of the hub from its data, as selected or not and with or without a red mark.
 */
import { hubTab, showHubTab } from '#controls/hubTab';
import { type HubTab, isWaiting } from '#controls/hud/hubTabs';
import { viewOf } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { captionOf } from './tabs';

/** One tab of the hub. */
export class CourtesyTabRender extends viewOf(
  hubTab('CourtesyTabRender', { tab: 'BtnSelect', caption: 'labelname', width: 122 }),
) {
  declare Data: HubTab & { select: boolean };
  declare dataSource: HubTab & { select: boolean };

  override commitData(): void {
    // The mark needs both an open feature and something waiting, so a tab that is still locked
    // stays unmarked.
    const { select, id } = this.Data;
    showHubTab(this.BtnSelect, this.labelname, this.Red, {
      name: captionOf(this.Data),
      isSelected: select,
      isRed: isFeatureOpen(id) && isWaiting(this.Data),
    });
  }
}
