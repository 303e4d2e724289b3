import { colors, heading, kit, redDot } from '#controls/kit';
import { Slot } from '#data/Slot';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';

export interface ContactTabData {
  name: string;
  selected: boolean;
}

const SIZE = { width: 140, height: 58 } as const;

/** Whether something new waits behind the tab of this name. */
function isWaiting(name: string): boolean {
  const { ext_icon: slots } = DataManager.userValue;
  if (name === text('contact_chat')) return GlobalConst.ChatRed === 1;
  if (name === text('contact_mail')) return slots[Slot.mail] === 1;
  return name === text('contact_friend') && slots[Slot.friendApplications] === 1;
}

/** A tab of the hub: chat, mail or friends. */
export class ContactTabItemRender extends viewOf(
  box(
    'ContactTabItemRender',
    SIZE,
    button('TabButton', { ...SIZE, skin: kit('tab') }),
    heading('TabName', { centerX: 0, centerY: 0 }),
    redDot('Red', { right: 0, top: 0 }),
  ),
) {
  declare Data: ContactTabData;
  declare dataSource: ContactTabData;

  override commitData(): void {
    const { name, selected } = this.Data;
    this.TabName.text = name;
    this.TabName.color = selected ? colors.ink.text : colors.paper.text;
    this.TabButton.selected = selected;
    // Chat is read where it is shown.
    this.Red.visible = isWaiting(name) && !(selected && name === text('contact_chat'));
  }
}
