/*
 * Registers the trade window under its name and then opens it; registration has to finish first.
 */
import { ModuleManager } from '#managers/ModuleManager';
import CampaignModule from './CampaignModule';

export default {
  async Campaign() {
    ModuleManager.provide('Campaign', () => Promise.resolve(CampaignModule));
    await ModuleManager.registerModule('Campaign');
    ModuleManager.openByClass('Campaign', undefined, false, false, false);
  },
};
