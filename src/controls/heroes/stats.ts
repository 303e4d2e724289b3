import { paperText } from '../kit';
import type { HeroValue } from '#data/messages/hero';
import { each } from '#engine/layout';
import type { Label } from '#engine/Label';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

/** A hero's six attributes, in the order in which its base values and its growth are written. */
export const stats = [
  ['Hp', 'formation_newsm', 'hp'],
  ['PAtk', 'formation_newgj', 'pattack'],
  ['MAtk', 'formation_newfg', 'mattack'],
  ['PDef', 'formation_newwf', 'pdef'],
  ['MDef', 'formation_newff', 'mdef'],
  ['Speed', 'formation_sudu', 'speed'],
] as const;

type Name = (typeof stats)[number][0];
type Stats = Partial<Pick<HeroValue, (typeof stats)[number][2]>>;
export const statNames = ['Hp', 'PAtk', 'MAtk', 'PDef', 'MDef', 'Speed'] as const;

/** Where a line of the attributes stands. */
export const lineAt = (left: number, top: number, row: number, pitch = PITCH) => ({
  left,
  top: top + row * pitch,
});
const PITCH = 33;

/** Every attribute below the other. */
export const statLines = (left: number, top: number, pitch?: number) =>
  each(statNames, (name, row) => paperText(name, lineAt(left, top, row, pitch)));

/** "生命" */
export const statName = (index: number): string => text(stats[index]![1], '');

export function showStats(view: Record<Name, Label>, values: Stats): void {
  stats.forEach(([name, , stat], index) => {
    view[name].text = `${statName(index)}　${StringHelper.formatNumber7(values[stat] ?? 0)}`;
  });
}
