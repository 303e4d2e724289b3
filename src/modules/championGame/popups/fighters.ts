import { HeroCell } from '#controls/heroes/HeroCell';
import { HeroValue } from '#data/messages/hero';
import type { FightHeroInfo } from '#data/messages/modules/championGame';
import { each, view } from '#engine/layout';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const places = [1, 2, 3, 4, 5, 6] as const;
const PITCH = { x: 186, y: 90 };

/** A place of a team; without a hero it says so. */
class Fighter extends HeroCell {
  declare Data: HeroValue | undefined;

  override commitData(): void {
    this.drawHero(this.Data);
    if (!this.Data) return this.write('未上阵', '#cdb98e');
    const race = DataManager.getJsonItem('JsonHero', this.Data.id)?.race_new ?? 0;
    this.Race.text = text(`restraint_race${race as 0}`);
    this.Relive.text = `${this.Data.level}级`;
  }
}

/** The six places of a team, 550 wide and 174 high, named by their number. */
export const team = <const Name extends string>(name: Name, top: number) =>
  each(places, (place, index) =>
    view(`${name}${place}`, Fighter, {
      x: 25 + (index % 3) * PITCH.x,
      y: top + Math.floor(index / 3) * PITCH.y,
    }),
  );

/** In the table the player's own hero has no name. */
const OWN = 2;

export function heroOf(hero: FightHeroInfo, nickname: string): HeroValue {
  const { heroId: id, herolevel: level, reliveLevel, qualifications } = hero;
  const row = DataManager.getJsonItem('JsonHero', id);
  const heroName = row?.hero_type === OWN ? nickname : undefined;
  return new HeroValue({ id, level, reliveLevel, qualifications, heroName, quality: row?.hero_quality ?? 1 });
}

export function drawTeam<const Name extends string>(
  view: Record<`${Name}${(typeof places)[number]}`, Fighter>,
  name: Name,
  heroes: readonly (HeroValue | undefined)[],
): void {
  for (const place of places) view[`${name}${place}`].Data = heroes[place - 1];
}
