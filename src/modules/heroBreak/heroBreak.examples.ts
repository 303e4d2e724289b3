/*
 * Opens both popups with fixed sample data: the details for hero 10205, and the success for one
 * piece of 10206, the id after it.
 */
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { HeroBreakDetailsPopup } from './HeroBreakDetailsPopup';
import { HeroBreakSuccessPopup } from './HeroBreakSuccessPopup';

const GOLDEN = 10205;

export default {
  HeroBreakDetailsPopup: () => HeroBreakDetailsPopup.Show(GOLDEN),
  HeroBreakSuccessPopup: () =>
    HeroBreakSuccessPopup.Show(new ResourceValue({ bid: ResourceType.HeroBid, id: GOLDEN + 1, num: 1 })),
};
