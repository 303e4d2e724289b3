import { hubTab, showHubTab } from '#controls/hubTab';
import { Slot } from '#data/Slot';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';

export interface ContactTabData {
  name: string;
  selected: boolean;
}

/** Whether something new waits behind the tab of this name. */
function isWaiting(name: string): boolean {
  const { ext_icon: slots } = DataManager.userValue;
  if (name === text('contact_chat')) return GlobalConst.ChatRed === 1;
  if (name === text('contact_mail')) return slots[Slot.mail] === 1;
  return name === text('contact_friend') && slots[Slot.friendApplications] === 1;
}

/** A tab of the hub: chat, mail or friends. */
export class ContactTabItemRender extends viewOf(
  hubTab('ContactTabItemRender', { tab: 'TabButton', caption: 'TabName', width: 140 }),
) {
  declare Data: ContactTabData;
  declare dataSource: ContactTabData;

  override commitData(): void {
    const { name, selected } = this.Data;
    // Chat is read where it is shown.
    const isRead = selected && name === text('contact_chat');
    showHubTab(this.TabButton, this.TabName, this.Red, {
      name,
      isSelected: selected,
      isRed: isWaiting(name) && !isRead,
    });
  }
}
