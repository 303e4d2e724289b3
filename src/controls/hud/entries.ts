import type { TextKey } from '#data/content';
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
  /** Slots of the player's record that light it, each with the condition that it waits for. */
  reds?: readonly (readonly [slot: number, condition: number])[];
}

const sevenDays = [0, 14, 15, 16, 17, 18, 19];
const activities = [7, 73, 74, 75, 76, 77];

export const entries: readonly Entry[] = [
  { name: 'Formation', label: 'city_formationlabel', id: 33 },
  { name: 'City', label: 'common_zc', id: 33 },
  { name: 'Bag', label: 'common_xn', id: 30 },
  { name: 'Play', label: 'city_playlabel', id: 32 },
  { name: 'Battlefield', label: 'common_battlefield', id: 81 },
  {
    ...{ name: 'Union', label: 'common_jt', id: 73 },
    // Applications, dungeon fights, red envelopes, donations.
    reds: [40, 41, 42, 43].map((slot) => [slot, 73]),
  },
  { name: 'Shop', label: 'common_sp', id: 8 },
  {
    ...{ name: 'Courtesy', label: 'common_hl', id: 75 },
    reds: [
      // Daily tasks, sign-in, the passes of market and battle, the straight package, welfare.
      ...([
        [12, 48],
        [11, 11],
        [49, 71],
        [45, 74],
        [38, 77],
        [8, 22],
      ] as const),
      ...sevenDays.map((slot) => [slot, 25] as const),
      ...activities.map((slot) => [slot, 21] as const),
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
