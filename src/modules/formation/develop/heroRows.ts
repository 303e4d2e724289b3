import { FormationPropertyPopup } from '#controls/dialogs/FormationPropertyPopup';
import { details } from '#controls/items/details';
import type { TextKey } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import type { HeroValue } from '#data/messages/hero';
import { FormationPropertyData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import { HeroHelper } from '#helpers/HeroHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** The player's own hero pays in another way, and uses up nobody. */
export const isOwnHero = ({ pid }: HeroValue): boolean => pid === DataManager.userValue.hpid;

/** "战力 12.3万" */
export const powerText = (hero: HeroValue): string =>
  text('formation_battleNum', StringHelper.formatNumber7(HeroHelper.GetAbilityNum(hero)));

/** What one of the player's heroes can do. */
export const showHero = ({ id, pid: tid, heroName }: HeroValue): void =>
  details.item(new ResourceValue({ bid: ResourceType.HeroBid, id, tid, heroName }));

/** Heroes of one type share their tables of advances and rebirths. */
export const typeOf = ({ id }: HeroValue): number => DataManager.getJsonItem('JsonHero', id)?.hero_type ?? 0;

type Columns<Row, Name extends string> = Row[Extract<keyof Row, `${Name}_${number}`>];

/** The column of a hero's quality, as "cons_5"; there are seven. */
export const columnOf = <Row extends object, const Name extends string>(
  row: Row,
  name: Name,
  { quality }: HeroValue,
): Columns<Row, Name> => row[`${name}_${Math.min(quality, 7)}` as keyof Row] as Columns<Row, Name>;

/** Lists what awaits a hero on its way; what it has reached stands out. */
export function showMilestones(
  title: TextKey,
  note: TextKey,
  milestones: readonly { desc: string; isReached: boolean }[],
): void {
  const rows = milestones.map(({ desc, isReached }) =>
    Object.assign(new FormationPropertyData(), { desc, state: Number(isReached) }),
  );
  FormationPropertyPopup.Show(text(title), text(note), rows);
}
