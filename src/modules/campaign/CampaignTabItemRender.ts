/*
 * Draws one tab of the trade window from its entry and the `selected` flag that CampaignView adds
 * when it builds the list. The red mark stays off here.
 */
import { hubTab, showHubTab } from '#controls/hubTab';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import type { TradeTab } from './tabs';

export class CampaignTabItemRender extends viewOf(
  hubTab('CampaignTabItemRender', { tab: 'TabButton', caption: 'TabName', width: 140 }),
) {
  declare Data: TradeTab & { selected: boolean };

  override commitData(): void {
    const { name, selected } = this.Data;
    showHubTab(this.TabButton, this.TabName, this.Red, {
      name: text(name),
      isSelected: selected,
      isRed: false,
    });
  }
}
