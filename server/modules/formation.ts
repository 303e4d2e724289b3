/*
 * Places heroes in teams, manages the teams themselves and raises hero levels for souls. Handlers
 * look up the hero or team first, refuse what isn't allowed, take the price and only then change
 * the state that the reply is built from. Team numbers and places count from 1 in requests, but
 * the arrays behind them count from 0. `ownHero` and `told` also serve other modules as the common
 * start and end of a change to a hero.
 */
import { amount, inGold, inSouls } from '#content/items';
import levels from '#content/tables/JsonHerosLevelup';
import { formation } from '#data/addresses/formation';
import { HeroState } from '#data/HeroState';
import { ActionResult } from '#data/messages/common';
import { MOST_TEAMS } from '#data/teams';
import {
  battleNumOf,
  currentTeam,
  figureOf,
  heroesOf,
  heroInfo,
  heroWith,
  joinTeam,
  newTeam,
  type OwnedHero,
  ratesOf,
  type Team,
  teamInfo,
  totalsOf,
} from '../belongings/heroes';
import { remember } from '../belongings/spent';
import { bondedHeroes, wornPieces } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { canPay, give, pushHeroes, take, updatePower } from '../rewards';
import { countGuide, countTask, lesson, task } from '../tasks';

/**
 * `refuse` doesn't come back, so callers get a hero and needn't check for undefined.
 */
export const ownHero = (player: Player, pid: number): OwnedHero =>
  heroWith(player, pid) ?? refuse('武将不存在');

/** What changed in a hero, for the reply; the player's power changes with it. */
export function told(player: Player, hero: OwnedHero) {
  updatePower(player);
  return { pid: hero.pid, ...totalsOf(player, hero), ...ratesOf(player, hero) };
}

/** The player's own hero keeps its place, and nobody fights twice in one team. */
function checkPlace(player: Player, hero: OwnedHero, place: number): void {
  // The negated form also refuses NaN, which a test for `place < 1 || place > 6` would let
  // through.
  if (!(place >= 1 && place <= 6)) refuse('请求无法读取');
  // Whoever fights in a team already goes on doing so, whatever else there is to do.
  if (hero.busy && heroInfo(player, hero).state !== HeroState.Up) refuse('该武将正忙，无法上阵');
  const { hpid } = profileOf(player);
  const { up } = currentTeam(player);
  const replaced = up[place - 1];
  if (replaced === hpid && hero.pid !== hpid) refuse('formation_leader');
  // Left out of the comparison are the hero that makes room, the hero itself when it only moves,
  // and the player's own hero. What remains is compared by figure rather than by pid, so two
  // different copies of one figure can't stand together.
  const others = up.filter((pid) => pid !== replaced && pid !== hero.pid && pid !== hpid);
  const figures = others.map((pid) => figureOf(heroWith(player, pid)?.id ?? 0));
  if (figures.includes(figureOf(hero.id))) refuse('common_jzdwhero');
}

// Who comes into an occupied place takes over the gear, too.
handle(formation.heroUp, ({ pid, pos }, player) => {
  const hero = ownHero(player, pid);
  checkPlace(player, hero, pos);
  const replaced = joinTeam(player, pid, pos);
  // A set, because the hero that joins may be among the bonded ones, too, and is to be sent once.
  const changed = new Set([hero, ...bondedHeroes(player)]);
  if (replaced > 0 && replaced !== pid) {
    // The newcomer's own gear has to come off first. The other way round, the pieces just taken
    // over would count as its own and come off as well.
    for (const [, piece] of wornPieces(player, pid)) piece.heroPid = 0;
    for (const [, piece] of wornPieces(player, replaced)) piece.heroPid = pid;
    changed.add(ownHero(player, replaced));
  }
  pushHeroes(player, [...changed]);
  updatePower(player);
  return { pid, state: heroInfo(player, hero).state, upPos: pos, battleNum: battleNumOf(player) };
});

const ownTeam = (player: Player, number: number): Team =>
  heroesOf(player).teams[number - 1] ?? refuse('队伍尚未解锁');

handle(formation.heroTeamPos, ({ pid, pos, team }, player) => {
  const { positions } = ownTeam(player, team);
  const from = positions.indexOf(pid);
  if (from < 0 || !(pos >= 1 && pos <= positions.length)) refuse('武将不在队伍中');
  // The two heroes swap places: with [7, 8, 9], moving 9 to place 1 gives [9, 8, 7]. The right
  // side is read in full before anything is written.
  [positions[from], positions[pos - 1]] = [positions[pos - 1]!, pid];
});

handle(formation.heroTeamChange, ({ team }, player) => {
  const owned = heroesOf(player);
  // Called only for its refusal, so that `current` can't point to a team that isn't there.
  ownTeam(player, team);
  owned.current = team;
  updatePower(player);
  return { heroList: owned.heroes.map((hero) => heroInfo(player, hero)) };
});

handle(formation.heroTeamName, ({ team, name = '' }, player) => {
  ownTeam(player, team).name = name.slice(0, 10);
});

handle(formation.heroTeamUnlock, ({ team }, player) => {
  const { teams } = heroesOf(player);
  // Teams open strictly in order: with two teams, only number 3 is accepted.
  if (team !== teams.length + 1 || team > MOST_TEAMS) refuse('请先解锁前一支队伍');
  // Team 2 is free, team 3 costs 1000 and team 4 costs 2000.
  take(player, inGold(1000 * (team - 2)));
  teams.push(newTeam());
  return { teamInfo: teamInfo(player, team) };
});

/** Souls for so many levels more. */
function costOf(player: Player, hero: OwnedHero, count: number): number {
  // Each row holds the price of leaving its level, so 3 levels from level 10 add up rows 10, 11
  // and 12. Qualities above 7 share the column of 7, and levels past the table add nothing.
  const quality = Math.min(heroInfo(player, hero).heroValue!.quality, 7);
  const steps = Array.from({ length: count }, (_, step) => levels[hero.level + step]);
  return steps.reduce((sum, row) => sum + (row?.[`cus_${quality}` as 'cus_1'] ?? 0), 0);
}

/** High levels work out less often, but never below half of the tries. */
const usualRate = (level: number): number => Math.max(100 - Math.floor(level / 10) * 5, 50);

/** Nobody rises above the player's own hero, who follows the player. */
function highestLevel(player: Player, { pid }: OwnedHero): number {
  // The own hero is bound by the player's level, the others by the level of the own hero.
  const { hpid, level } = profileOf(player);
  return pid === hpid ? level : (heroWith(player, hpid)?.level ?? level);
}

const SOULS = inSouls(1);

handle(formation.heroLevelUp, ({ pid, num, ischeck }, player) => {
  const hero = ownHero(player, pid);
  // A function, because the prices have to be worked out again once the level has risen.
  const costs = () => ({ oneCost: costOf(player, hero, 1), moreCost: costOf(player, hero, 5) });
  if (ischeck === 1) {
    // A preview works on a copy, so nothing is paid or stored.
    const next = { ...hero, level: Math.min(hero.level + 1, Object.keys(levels).length) };
    return { ...totalsOf(player, next), pid, level: hero.level, upRate: hero.upRate, ...costs() };
  }
  // A hero at level 18 under a limit of 20 gets 2 levels, even if 5 are asked for.
  let count = Math.min(Math.max(num, 1), highestLevel(player, hero) - hero.level);
  if (count < 1) refuse(pid === profileOf(player).hpid ? 'develop_leaderAtTop' : 'formation_newwjgjbncgzj');
  // Settles for fewer levels when the souls don't reach, but stops at 1 and leaves that price to
  // `take`.
  while (count > 1 && !canPay(player, inSouls(costOf(player, hero, count)))) count -= 1;
  const price = costOf(player, hero, count);
  take(player, SOULS, price);
  // One roll decides over all the levels asked for. A rate of 100 can't fail, as the roll stays
  // below 100.
  if (Math.random() * 100 >= hero.upRate) {
    // A failure returns `fail_back` percent of the price: 50 percent of 200 souls gives 100 back.
    // The level stays, and the next try gets 5 points more.
    give(player, SOULS, (price * levels[hero.level]!.fail_back) / 100);
    hero.upRate = Math.min(hero.upRate + 5, 100);
    return { actionResult: new ActionResult({ result: false, msg: '2_3_10' }), pid, upRate: hero.upRate };
  }
  // Only a successful try is remembered as spent on the hero.
  remember(hero, SOULS, price);
  hero.level += count;
  // What failures and items had added to the rate ends here: level 45 starts again at 80.
  hero.upRate = usualRate(hero.level);
  countTask(player, task.heroLevel, count);
  countGuide(player, lesson.heroLevel);
  return { ...told(player, hero), level: hero.level, upRate: hero.upRate, ...costs() };
});

handle(formation.heroLevelUpRate, ({ pid, num, itemId }, player) => {
  const hero = ownHero(player, pid);
  if (itemId !== levels[hero.level]!.use_itemid || num < 1) refuse('请求无法读取');
  if (hero.upRate >= 100) refuse('formation_newgycglyb');
  take(player, amount('item', itemId, num));
  // Each item adds 5 points, up to 100: two items lift 85 to 95.
  hero.upRate = Math.min(hero.upRate + num * 5, 100);
  return { upRate: hero.upRate };
});
