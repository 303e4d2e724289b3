/*
 * Draws one chip of the chat's tab strip and lets the player close a private conversation from it.
 * An item arrives as a tab with its selected flag, and commitData puts both on the button and
 * shows the cross for private tabs only. A tap on the cross hands the partner's id to the Chat
 * model; the strip itself isn't changed here.
 */
import { colors, kit, paperText } from '#controls/kit';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { ModuleManager } from '#managers/ModuleManager';
import type { ChatTab } from './ChatModel';

const SIZE = { width: 150, height: 50 } as const;
const LONGEST = 5;

export interface ShownTab {
  tab: ChatTab;
  selected: boolean;
}

/** A channel, or a private conversation that the player can close. */
export class ChatTabItemRender extends viewOf(
  box(
    'ChatTabItemRender',
    SIZE,
    button('TabButton', {
      ...SIZE,
      skin: kit('chip'),
      labelSize: 20,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    }),
    paperText('Close', {
      text: '×',
      fontSize: 26,
      width: 34,
      height: 50,
      right: 0,
      top: 0,
      tappable: true,
      align: 'center',
      valign: 'middle',
    }),
  ),
) {
  declare Data: ShownTab;
  declare dataSource: ShownTab;

  override initEvent(): void {
    this.Close.addEventListener('click', this, this.closeTab);
  }

  override commitData(): void {
    const { tab, selected } = this.Data;
    const name = nameOf(tab);
    const isPrivate = tab.place === 'private';
    this.TabButton.label = name.length > LONGEST ? `${name.slice(0, LONGEST)}...` : name;
    // The cross lies over the right end of the button, so a private name is padded to stay clear
    // of it.
    this.TabButton.labelPadding = isPrivate ? [0, 32, 0, 8] : [0, 0, 0, 0];
    // Measured on the full name: one of four characters is set at 18, one of three at 20.
    this.TabButton.labelSize = isPrivate && name.length > 3 ? 18 : 20;
    this.TabButton.selected = selected;
    this.Close.visible = isPrivate;
    this.Close.color = selected ? '#fff3d6' : colors.paper.text;
  }

  protected closeTab(): void {
    const { tab } = this.Data;
    // Only a private tab has a partner, so the place is checked before the id is read.
    if (tab.place === 'private') ModuleManager.getModelByName('Chat')?.closeChatPrivate(tab.partner.id);
  }
}

function nameOf(tab: ChatTab): string {
  if (tab.place === 'private') return tab.partner.nickname ?? '';
  return text(tab.place === 'world' ? 'chat_world' : 'chat_union');
}
