import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { FormationRedAlert } from '../redDots/FormationRedAlert';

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

const behind = (condition: number, slots: readonly number[]) =>
  slots.map((slot) => [slot, condition] as const);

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
    reds: behind(73, [Slot.guildApplications, Slot.guildDungeon, Slot.guildEnvelopes, Slot.guildDonation]),
  },
  { name: 'Shop', label: 'common_sp', id: 8 },
  {
    name: 'Courtesy',
    label: 'common_hl',
    id: 75,
    reds: [
      [Slot.dailyTasks, 48],
      [Slot.checkIn, 11],
      [Slot.marketPass, 71],
      [Slot.battlePass, 74],
      [Slot.straightPackage, 77],
      [Slot.welfare, 22],
      ...behind(25, Slot.sevenDays),
      ...behind(21, Slot.activities),
    ],
  },
];

/** New players are left alone with what the last entry collects. */
const COURTESY_LEVEL = 5;

/** Whether something waits behind an entry. */
export function isRed({ name, id, reds = [] }: Entry): boolean {
  const { level, ext_icon: slots } = DataManager.userValue;
  if (name === 'Formation')
    return FormationRedAlert.instance.formationHeroRed.some(({ heroBool }) => heroBool);
  if (name === 'Courtesy' && level < COURTESY_LEVEL) return false;
  return isFeatureOpen(id) && reds.some(([slot, condition]) => slots[slot]! > 0 && isFeatureOpen(condition));
}
