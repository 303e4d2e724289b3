/*
 * Opens the dialog for adding friends by itself, after loading the friend module whose view opens
 * it.
 */
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import FriendModule from './FriendModule';
import type { FriendView } from './FriendView';

export default {
  async FriendAddPopup() {
    await loadModule(FriendModule);
    (ModuleManager.getModuleByName('Friend')!.view as FriendView).openFriendAddPopup();
  },
};
