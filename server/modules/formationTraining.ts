/*
 * Trains heroes beyond their level: advances, stars, evolution, rebirths, growth, character and
 * favour. Most handlers follow one path: find the hero, look up the row for its present step,
 * check the conditions and materials, pay with `invest`, and raise the step before `told` works
 * out the new totals. Checks come before payment, so a refusal there costs nothing. The player's
 * own hero has prices of its own for advances and stars and uses up no other heroes. Previews pass
 * a changed copy to the same calculations.
 */
import { advancePill, amount, growthPill, inGold, list } from '#content/items';
import food from '#content/tables/JsonFood';
import heroRows from '#content/tables/JsonHero';
import rebirths from '#content/tables/JsonHeroRelife';
import advances from '#content/tables/JsonHeroReliveNew';
import starRows from '#content/tables/JsonHeroUpstarNew';
import { formation } from '#data/addresses/formation';
import { FAVOUR_FOR_GOLD, favourLevels } from '#data/favour';
import { heroStats } from '#data/heroStats';
import { ResourceType as type } from '#data/ResourceType';
import { ANYBODY, COPIES, starSlots } from '#data/starSlots';
import { amountsOf, priceAt } from '../amounts';
import { figureOf, heroInfo, type OwnedHero, totalsOf } from '../belongings/heroes';
import { invest, rebirthPrice, remember, useUp } from '../belongings/spent';
import { countOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { give, isUntrainedHero, merged, take, updatePower } from '../rewards';
import { countTask, task } from '../tasks';
import { ownHero, told } from './formation';

const AT_THE_TOP = '已达到上限';

const isLeader = (player: Player, { pid }: OwnedHero): boolean => profileOf(player).hpid === pid;
/**
 * Qualities above 7 share the price columns of 7.
 */
const qualityOf = ({ id }: OwnedHero): number => Math.min(heroRows[id]!.hero_quality, 7);
const typeOf = ({ id }: OwnedHero): number => heroRows[id]!.hero_type;

/** A column that each quality has its own of, as "cons_3". */
const columnOf = (row: object, name: string, hero: OwnedHero): string =>
  String((row as Record<string, string | number>)[`${name}_${qualityOf(hero)}`]);

/** The heroes that a step uses up. */
function materialsOf(
  player: Player,
  pids: readonly number[],
  count: number,
  isFitting: (hero: OwnedHero) => boolean,
): number[] {
  // Duplicates, unfit or trained heroes and surplus ones all end in the same refusal, since both
  // the list as sent and the list that is left must have exactly `count` entries. With a count of
  // 2, [5, 5] shrinks to [5] and is refused.
  const fitting = [...new Set(pids)].filter((pid) => {
    const hero = ownHero(player, pid);
    return isFitting(hero) && isUntrainedHero(player, hero);
  });
  if (fitting.length !== count || pids.length !== count) refuse('材料武将不足');
  return fitting;
}

/**
 * Rows are keyed by hero type and level, so type 2 at advance 3 reads "2_3".
 */
const advanceRow = (hero: OwnedHero, level = hero.advance) => advances[`${typeOf(hero)}_${level}`];

handle(formation.heroReliveUp, ({ pid, relivePids }, player) => {
  const hero = ownHero(player, pid);
  const row = advanceRow(hero);
  // The present row holds the price of the next step, so the last row has nothing to lead to and
  // marks the top.
  if (!row || !advanceRow(hero, hero.advance + 1)) return refuse(AT_THE_TOP);
  const isOwn = isLeader(player, hero);
  const isFitting = (other: OwnedHero): boolean => other !== hero && qualityOf(other) === qualityOf(hero);
  // Chosen before the payment, so unfit materials are refused while nothing has been taken.
  const materials = isOwn ? [] : materialsOf(player, relivePids, row.cons_hero_num, isFitting);
  const pills = isOwn ? row.role_cons : columnOf(row, 'cons', hero);
  const rareItem = !isOwn && qualityOf(hero) === 7 ? row.cons_item_7 : '';
  invest(player, hero, list(amount('item', advancePill, Number(pills)), rareItem));
  const values = useUp(player, materials, hero);
  hero.advance += 1;
  return { ...told(player, hero), reliveLevel: hero.advance, values };
});

handle(formation.heroReliveNextUp, ({ pid }, player) => {
  const hero = ownHero(player, pid);
  // The present hero stays as it is; only the copy is one advance higher.
  const next = totalsOf(player, { ...hero, advance: hero.advance + 1 });
  return {
    reliveLevelNext: hero.advance + 1,
    pattackNext: next.pattack,
    mattackNext: next.mattack,
    hpNext: next.hp,
    pdefNext: next.pdef,
    mdefNext: next.mdef,
  };
});

/** Copies of the hero that a star takes, or the card that stands for them. */
handle(formation.heroUpStarRewUp, ({ pid, type: paidBy, relivePids }, player) => {
  const hero = ownHero(player, pid);
  const row = starRows[hero.stars];
  // As with advances, a star needs both a row to pay from and a row to arrive at.
  if (!row || !(hero.stars + 1 in starRows)) return refuse(AT_THE_TOP);
  if (isLeader(player, hero)) {
    invest(player, hero, row.role_cons);
  } else if (paidBy === 1) {
    invest(
      player,
      hero,
      `${columnOf(row, 'cons', hero)}|${columnOf(row, 'card_cost', hero) || refuse('材料武将不足')}`,
    );
  } else {
    // Copies are matched by figure, not by id, so a hero whose id has changed through evolution
    // can still fit.
    const isCopy = (other: OwnedHero): boolean => other !== hero && figureOf(other.id) === figureOf(hero.id);
    const materials = materialsOf(player, relivePids, row.cons_hero_num, isCopy);
    invest(player, hero, columnOf(row, 'cons', hero));
    const values = useUp(player, materials, hero);
    hero.stars += 1;
    return { ...told(player, hero), star: hero.stars, values };
  }
  hero.stars += 1;
  return { ...told(player, hero), star: hero.stars };
});

/** The wide way to a star, for those who lack copies; heroes are named as "kind#pid,pid" joined by "|". */
handle(formation.heroEvolveUp, ({ pid, relivePids = '', ischeck }, player) => {
  const hero = ownHero(player, pid);
  const row = starRows[hero.stars];
  if (!row?.next_star) return refuse(AT_THE_TOP);
  if (ischeck === 1) {
    const next = { ...hero, stars: row.next_star };
    // In this reply and in the final one, `quality` carries the stars, not the quality from the
    // hero's row.
    return { ...totalsOf(player, next), pid, quality: next.stars };
  }
  const sideOf = ({ id }: OwnedHero): number => heroRows[id]!.race_new;
  // A slot asks for copies of the hero, for anybody, or for heroes of one side, in which case the
  // kind is the side itself.
  const fits = (other: OwnedHero, kind: number): boolean =>
    kind === COPIES ? figureOf(other.id) === figureOf(hero.id) : kind === ANYBODY || sideOf(other) === kind;
  // Only the part behind "#" is used, and groups match the slots by their order: "1#12,15|2#20"
  // gives [12, 15] for the first slot and [20] for the second. The kinds that are asked for come
  // from the table, not from the request.
  const groups = relivePids.split('|').map((group) => (group.split('#')[1] ?? '').split(',').map(Number));
  const materials = starSlots(row, sideOf(hero)).flatMap(({ kind, count }, index) =>
    materialsOf(player, groups[index] ?? [], count, (other) => other !== hero && fits(other, kind)),
  );
  // Each group was checked only against itself, so a hero named in two groups would pay for two
  // slots without this.
  if (new Set(materials).size < materials.length) refuse('材料武将不足');
  invest(player, hero, row.res);
  const values = useUp(player, materials, hero);
  hero.stars = row.next_star;
  return { ...told(player, hero), quality: hero.stars, values };
});

handle(formation.heroEvolve, ({ pid, ischeck }, player) => {
  const hero = ownHero(player, pid);
  const { evolve_next: id, evolve_level: advance, evolve_item: price } = heroRows[hero.id]!;
  if (!id) refuse('formation_heroevolvemaxlabel');
  // Answered before the advance is checked, so a hero can see its next form before it is ready for
  // it.
  if (ischeck === 1) return { hero: heroInfo(player, { ...hero, id }) };
  if (hero.advance < advance) refuse('formation_heroevolvelevelnolabel');
  invest(player, hero, price);
  // Set at the first evolution only; later ones keep the id the hero began with.
  hero.found ??= hero.id;
  hero.id = id;
  updatePower(player);
  return { hero: heroInfo(player, hero) };
});

const rebirthRow = (hero: OwnedHero, step: number) => rebirths[`${typeOf(hero)}_${step}`];

handle(formation.heroRelifeReq, ({ pid }, player) => {
  const hero = ownHero(player, pid);
  const row = rebirthRow(hero, hero.rebirth);
  // The row of the present step holds the condition, and a following row must exist to be reborn
  // into.
  if (!row || !rebirthRow(hero, hero.rebirth + 1)) return refuse(AT_THE_TOP);
  if (hero.advance < row.need_relive_level) refuse('武将转生等级不足');
  invest(player, hero, rebirthPrice(typeOf(hero), hero.rebirth));
  hero.rebirth += 1;
  return { ...told(player, hero), relifeLevel: hero.rebirth };
});

/** Begins anew for gold; all that the rebirths have cost comes back. */
handle(formation.heroRelifeBackReq, ({ pid }, player) => {
  const hero = ownHero(player, pid);
  if (!hero.rebirth) refuse('develop_neverReborn');
  take(player, priceAt(7101));
  // A hero reborn twice has paid for steps 0 and 1, which are exactly the prices listed here.
  const spent = Array.from({ length: hero.rebirth }, (_, step) => rebirthPrice(typeOf(hero), step)).join('|');
  // The factor -1 takes these prices out of what is remembered as spent on the hero, so that they
  // don't count there as well as being given back.
  remember(hero, spent, -1);
  hero.rebirth = 0;
  return { ...told(player, hero), values: give(player, merged(amountsOf(spent))) };
});

handle(formation.heroGrownUp, ({ pid, grown = '' }, player) => {
  const hero = ownHero(player, pid);
  const counts = grown.split(',').map(Number);
  // One number for each growth stat, in the order of `growth`. Missing, unreadable and negative
  // ones become 0 and fractions are cut: "2,-1,x" gives 2, 0, 0. A negative one would otherwise
  // lower the price of the others.
  const fruits = hero.growth.map((_, stat) => Math.max(Math.trunc(counts[stat]!) || 0, 0));
  const count = fruits.reduce((sum, fruit) => sum + fruit, 0);
  if (!count) refuse('formation_nogrownitemlabel');
  // One pill is paid for each point, whichever stat it goes to.
  invest(player, hero, amount('item', growthPill, count));
  hero.growth = hero.growth.map((value, stat) => value + fruits[stat]!);
  countTask(player, task.growth);
  return { ...told(player, hero), quality: heroRows[hero.id]!.hero_quality, grownvalue: hero.growth.join() };
});

const TRAITS = 2;
const attributes = Object.values(heroStats);

/** Two different attributes rise or fall; a fixed character only has good sides. */
function rollCharacter(isFixed: boolean): string {
  const left = [...attributes];
  const traits = Array.from({ length: TRAITS }, (_, place) => {
    // Whole percents from 1 to 10.
    const percent = 1 + Math.floor(Math.random() * 10);
    // The first trait is always good; the second is bad half of the time, unless the character is
    // fixed.
    const isBad = !isFixed && place > 0 && Math.random() < 0.5;
    // Taking the attribute out of the list is what keeps the second from being the same.
    const [attribute] = left.splice(Math.floor(Math.random() * left.length), 1);
    return `${attribute},${isBad ? -percent : percent}`;
  });
  return traits.join('|');
}

handle(formation.heroChaWash, (request, player) => {
  const hero = ownHero(player, request.pid);
  // With `ischeck` at 1 the handler only shows the present character and the roll that is waiting.
  if (request.ischeck !== 1) {
    // An answer to the waiting roll: 1 takes it over, anything else drops it. It is cleared in
    // both cases, so one roll can't be used twice.
    if (request.hasIsReplace) {
      if (request.isReplace === 1 && hero.rolled) hero.character = hero.rolled;
      hero.rolled = '';
    } else {
      take(player, list(priceAt(7001), request.isFix === 1 ? priceAt(7002) : ''));
      // A new roll waits beside the character in use and doesn't touch the stats until it is
      // accepted. It replaces a roll still unanswered.
      hero.rolled = rollCharacter(request.isFix === 1);
      countTask(player, task.character);
    }
  }
  return { ...told(player, hero), cha: hero.character, chaWash: hero.rolled ?? '' };
});

function winFavour(hero: OwnedHero, favour: number): void {
  hero.favourExp += favour;
  // One gift can lift several levels, and the rest carries over: 90 points plus 60 against a level
  // of 100 leave 50 on the next. The row is read again after each rise, as the levels differ in
  // length. Without a further row the loop stops and the points stay.
  for (
    let next = favourLevels[hero.favour];
    next && hero.favourExp >= next.maxExp;
    next = favourLevels[hero.favour]
  ) {
    hero.favourExp -= next.maxExp;
    hero.favour += 1;
  }
}

handle(formation.heroIntimacyUp, ({ pid, itemId, isOneUp, isBuy }, player) => {
  const hero = ownHero(player, pid);
  const next = favourLevels[hero.favour] ?? refuse('formation_intimacylevelmaxtipslabel');
  const missing = next.maxExp - hero.favourExp;
  if (isBuy === 1) {
    // Gold buys just what is missing to the next level, rounded up: 25 points at 10 for each gold
    // cost 3, and 25 are won.
    invest(player, hero, inGold(Math.ceil(missing / FAVOUR_FOR_GOLD)));
    winFavour(hero, missing);
  } else {
    // Either as many gifts as the next level needs, or a single one of the food named.
    const gifts = isOneUp === 1 ? giftsFor(player, missing) : [[itemId, 1] as const];
    invest(
      player,
      hero,
      list(...gifts.map(([id, count]) => amount('food', id, count))) || refuse('没有可赠送的食物'),
    );
    for (const [id, count] of gifts) winFavour(hero, (food[id]?.award_gifts ?? 0) * count);
  }
  countTask(player, task.favour);
  return { ...told(player, hero), intimacyLevel: hero.favour, intimacyExp: hero.favourExp };
});

/** The plainest food that wins so much favour, as far as there is some. */
function giftsFor(player: Player, favour: number): (readonly [id: number, count: number])[] {
  let missing = favour;
  const gifts = Object.values(food).map(({ id, award_gifts }) => {
    // Relies on the order of the table, since each food sees what the earlier ones left missing.
    // With 50 missing, two of 20 leave 10, then one of 30 covers it. `missing` is then -20 and
    // counts as 0, so later foods get a count of 0 and are filtered out.
    const count = Math.min(countOf(player, type.FoodBid, id), Math.ceil(Math.max(missing, 0) / award_gifts));
    missing -= count * award_gifts;
    return [id, count] as const;
  });
  return gifts.filter(([, count]) => count > 0);
}
