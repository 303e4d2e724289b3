import { FormationPropertyPopup } from '#controls/dialogs/FormationPropertyPopup';
import type { HeroValue } from '#data/messages/hero';
import { FormationPropertyData } from '#data/popupRecords';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const FULL_TEAM = 6;

/** What a full team gains by its least advanced hero, and by the one with the fewest stars. */
export const resonances = {
  advances: {
    type: 1,
    title: 'formation_newjjgm',
    worth: ({ reliveLevel }: HeroValue) => reliveLevel,
    isReached: (needed: number, lowest: number) => needed <= lowest,
  },
  stars: {
    type: 2,
    title: 'formation_newsxgm',
    worth: ({ qualifications }: HeroValue) => qualifications,
    isReached: (needed: number, lowest: number) => needed === lowest,
  },
} as const;

/** Lists the steps; the one that the team has reached stands out. */
export function showResonance({
  type,
  title,
  worth,
  isReached,
}: (typeof resonances)['advances' | 'stars']): void {
  const heroes = (DataManager.upHeros ?? []).flatMap(({ heroInfo }) => heroInfo?.heroValue ?? []);
  const lowest = Math.min(...heroes.map(worth));
  const steps = Object.values(DataManager.getJson('JsonHeroResonance')).filter((step) => step.type === type);
  const reached = steps.findLast(({ need_value }) => isReached(need_value, lowest));
  const isFull = heroes.length >= FULL_TEAM;
  const rows = steps.map((step) =>
    Object.assign(new FormationPropertyData(), {
      desc: StringHelper.unicodeDecode(step.desc),
      state: Number(isFull && step === reached),
    }),
  );
  FormationPropertyPopup.Show(text(title), '', rows);
}
