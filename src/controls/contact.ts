import type { RoleValue } from '#data/messages/common';
import { speaker } from '#framework/speaker';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';

/** The tabs of the hub for other players. */
export const ContactTab = { chat: 0, mail: 1, friends: 2 } as const;

interface Hub {
  openPopup?(): void;
}

/** Shows chat, mail or friends, also when the hub is open already. */
export function openContact(tab: (typeof ContactTab)[keyof typeof ContactTab]): void {
  GlobalModel.instance.gotoModuleType = tab;
  const view = ModuleManager.getModuleByName('Contact')?.view;
  if (view?.stage) (view as Hub).openPopup?.();
  else ModuleManager.openByClass('Contact', LayerManager.modal, false, true, false, true);
}

/** Shows the private conversation with a player. */
export async function openPrivateChat(partner: RoleValue): Promise<void> {
  const chat = await ModuleManager.registerModule('Chat', (tasks) => speaker.load(tasks));
  ModuleManager.getModelByName('Chat')?.chatPrivate(partner);
  if (!chat?.view?.stage) openContact(ContactTab.chat);
}
