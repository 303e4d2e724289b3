import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { FormationRedAlert } from '../redDots/FormationRedAlert';
import { hubTabs, isListed, isWaiting } from './hubTabs';

/** A main entry below the screen. */
export interface Entry {
  /** The module that it opens. */
  name: 'Formation' | 'City' | 'Bag' | 'Play' | 'Battlefield' | 'Union' | 'Shop' | 'Courtesy';
  label: TextKey;
  /** The open condition that its red dot waits for. */
  id: number;
  /** Slots of the player's record that light it, each with the condition that it waits for. Halls count tries of today. */
  reds?: readonly (readonly [slot: number, condition: number])[];
}

export const entries: readonly Entry[] = [
  { name: 'Formation', label: 'city_formationlabel', id: 33 },
  { name: 'City', label: 'common_zc', id: 33, reds: [[Slot.city, 31]] },
  { name: 'Bag', label: 'common_xn', id: 30 },
  {
    name: 'Play',
    label: 'city_playlabel',
    id: 32,
    reds: [
      [Slot.crusadeBoss, 111],
      [Slot.challenges[0], 112],
      [Slot.dailyDungeon, 113],
      [Slot.challenges[1], 115],
    ],
  },
  {
    name: 'Battlefield',
    label: 'common_battlefield',
    id: 81,
    reds: [
      [Slot.trialTower, 121],
      [Slot.arena, 122],
      [Slot.crossServerArena, 123],
      [Slot.kyushu, 124],
      [Slot.rankedMatchesLeft, 125],
    ],
  },
  {
    name: 'Union',
    label: 'common_jt',
    id: 73,
    reds: [
      [Slot.guildApplications, 73],
      [Slot.guildDungeon, 73],
      [Slot.guildEnvelopes, 73],
      [Slot.guildDonation, 73],
    ],
  },
  { name: 'Shop', label: 'common_sp', id: 8 },
  { name: 'Courtesy', label: 'common_hl', id: 75 },
];

/** New players are left alone with what the last entry collects. */
const COURTESY_LEVEL = 5;

/** Whether something waits behind an entry. */
export function isRed({ name, id, reds = [] }: Entry): boolean {
  const { level, ext_icon: slots } = DataManager.userValue;
  if (name === 'Formation')
    return FormationRedAlert.instance.formationHeroRed.some(({ heroBool }) => heroBool);
  if (!isFeatureOpen(id)) return false;
  if (name === 'Courtesy')
    return level >= COURTESY_LEVEL && hubTabs.some((tab) => isListed(tab) && isWaiting(tab));
  return reds.some(([slot, condition]) => slots[slot]! > 0 && isFeatureOpen(condition));
}
