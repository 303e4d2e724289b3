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

type Resonance = (typeof resonances)[keyof typeof resonances];

const stepsOf = ({ type }: Resonance) =>
  Object.values(DataManager.getJson('JsonHeroResonance')).filter((step) => step.type === type);

/** The step that the team has reached; none while a place is empty. */
function reachedStep(resonance: Resonance) {
  const heroes = (DataManager.upHeros ?? []).flatMap(({ heroInfo }) => heroInfo?.heroValue ?? []);
  if (heroes.length < FULL_TEAM) return undefined;
  const lowest = Math.min(...heroes.map(resonance.worth));
  return stepsOf(resonance).findLast(({ need_value }) => resonance.isReached(need_value, lowest));
}

/** Percent by which the team fights better than its heroes' own attributes tell. */
export const resonanceBonus = (): number =>
  Object.values(resonances).reduce((sum, resonance) => sum + (reachedStep(resonance)?.bonus ?? 0), 0);

/** Lists the steps; the one that the team has reached stands out. */
export function showResonance(resonance: Resonance): void {
  const reached = reachedStep(resonance);
  const rows = stepsOf(resonance).map((step) =>
    Object.assign(new FormationPropertyData(), {
      desc: StringHelper.unicodeDecode(step.desc),
      state: Number(step === reached),
    }),
  );
  FormationPropertyPopup.Show(text(resonance.title), '', rows);
}
