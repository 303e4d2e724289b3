import { ModuleManager } from '#managers/ModuleManager';
import FriendModule from './FriendModule';
import type { FriendView } from './FriendView';

export default {
  async FriendAddPopup() {
    ModuleManager.provide('Friend', () => Promise.resolve(FriendModule));
    await ModuleManager.registerModule('Friend');
    (ModuleManager.getModuleByName('Friend')!.view as FriendView).openFriendAddPopup();
  },
};
