/*
 * Lets heroes be stationed on the platform, where a share of their stats strengthens the line-up.
 * A stationing is recorded twice, as the hero's pid under its place and as the hero's `busy`
 * state, and both must change together. `bonusOf` works out the share from the heroes found there,
 * for the team bonus as well as for the client's view.
 */
import heroRows from '#content/tables/JsonHero';
import places from '#content/tables/JsonCitySupport';
import { city } from '#data/addresses/city';
import { Building, Stationing } from '#data/buildings';
import { gearStats } from '#data/gearStats';
import { HeroState } from '#data/HeroState';
import { PointHeroHeroInfo } from '#data/messages/modules/city';
import { heroInfo, heroWith, type OwnedHero, totalsOf } from '../belongings/heroes';
import { teamBonuses, updateTeam } from '../belongings/teamBonus';
import { levelOf } from '../buildings';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { pushHeroes } from '../rewards';

/** How much of what the stationed heroes can do goes to the line-up. */
const SHARE = 0.06;

/** The stationed heroes by their place. */
const platformOf = record('platform', () => ({ heroes: {} as Record<number, number> }));

const stationed = (player: Player): [place: number, hero: OwnedHero][] =>
  Object.entries(platformOf(player).heroes).flatMap(([place, pid]) => {
    // A place whose hero can't be found is left out, so it adds nothing to the bonus.
    const hero = heroWith(player, pid);
    return hero ? [[Number(place), hero]] : [];
  });

function bonusOf(player: Player): string {
  const totals = stationed(player).map(([, hero]) => totalsOf(player, hero));
  if (!totals.length) return '';
  // Rounded down once, after adding up: attacks of 90 and 95 make 185, and 6% of that gives 11,
  // where rounding each hero would give 10.
  const sum = (stat: (hero: (typeof totals)[number]) => number): number =>
    Math.floor(totals.reduce((all, hero) => all + stat(hero), 0) * SHARE);
  // Each hero counts with the higher of its two attacks. The keys must also be names in
  // `gearStats`, which turns them into the ids written below.
  const share = {
    attack: sum(({ pattack, mattack }) => Math.max(pattack, mattack)),
    pdef: sum(({ pdef }) => pdef),
    mdef: sum(({ mdef }) => mdef),
    hp: sum(({ hp }) => hp),
  };
  return Object.entries(share)
    .map(([stat, value]) => `${gearStats[stat as keyof typeof share]},${value}`)
    .join('|');
}
teamBonuses.push(bonusOf);

handle(city.getSupportInfo, (_request, player) => {
  // The heroes may have been trained meanwhile.
  updateTeam(player);
  return {
    pointHeroLevel: levelOf(player, Building.platform),
    attr: bonusOf(player),
    pointHeroHeroInfo: stationed(player).map(([upPos, hero]) => {
      const { pid, level, heroName } = heroInfo(player, hero).heroValue!;
      return new PointHeroHeroInfo({ upPos, heroPid: pid, heroName, heroLevel: level });
    }),
  };
});

handle(city.getSupportInfoArraying, ({ changeType, upPos, heroPid }, player) => {
  const hero = heroWith(player, heroPid) ?? refuse('武将不存在');
  const { heroes } = platformOf(player);
  if (changeType === Stationing.in) {
    // Both checks come before the first change, so a refusal leaves place and hero as they were.
    checkPlace(player, upPos);
    checkHero(player, hero);
    heroes[upPos] = heroPid;
    hero.busy = HeroState.Stationed;
  } else if (changeType === Stationing.out && heroes[upPos] === heroPid) {
    // A hero leaves only from the place where it really stands; any other pair of place and hero
    // is refused.
    delete heroes[upPos];
    hero.busy = 0;
  } else refuse('请求无法读取');
  // The client gets the hero's new state first, then the team is worked out again with the changed
  // platform.
  pushHeroes(player, [hero]);
  updateTeam(player);
});

function checkPlace(player: Player, place: number): void {
  const row = places[place] ?? refuse('请求无法读取');
  const isOpen =
    levelOf(player, Building.platform) >= row.open_pos &&
    levelOf(player, Building.hall) >= row.need_main_level;
  if (!isOpen) refuse('该位置尚未开启');
  // An occupied place is not swapped: its hero has to be taken out first.
  if (platformOf(player).heroes[place]) refuse('该位置已有武将');
}

/** Nobody stands here twice, and nobody who is needed elsewhere. */
function checkHero(player: Player, hero: OwnedHero): void {
  const { state } = heroInfo(player, hero);
  // Partners get their own message; any other state but idle falls under the next line.
  if (state === HeroState.Partner) refuse('该武将正在助阵，无法驻守');
  if (state !== HeroState.Idle) refuse('该武将正忙，无法驻守');
  // Heroes with the same `id` share one table row, so a second copy is refused even though its pid
  // differs.
  if (stationed(player).some(([, other]) => heroRows[other.id] === heroRows[hero.id]))
    refuse('同名武将已在台上');
}
