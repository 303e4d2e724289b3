/*
 * Draws one group of servers as a tab button. Name and selection are only read here; ChannelView
 * sets the selected flag on the group and then refreshes the list.
 */
import { colors, kit } from '#controls/kit';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { BigServerData } from './ChannelData';

/** The tab of a group of servers. */
export class ChannelBigServerItemRender extends viewOf(
  box(
    'ChannelBigServerItemRender',
    { width: 156, height: 61 },
    button('BigName', {
      skin: kit('tab'),
      labelSize: 22,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
      width: 156,
      height: 61,
    }),
  ),
) {
  declare Data: BigServerData;
  declare dataSource: BigServerData;

  override commitData(): void {
    this.BigName.label = this.Data.name;
    this.BigName.selected = this.Data.selected;
  }
}
