import {
  advancePill,
  amount,
  inGold,
  inSilver,
  type ItemKind,
  kindOf,
  recruitOrder,
  refiningStone,
} from '#content/items';
import heroRows from '#content/tables/JsonHero';
import starRows from '#content/tables/JsonHeroUpstarNew';
import shopRows from '#content/tables/JsonShop';
import { fitness } from '#data/addresses/fitness';
import { formation } from '#data/addresses/formation';
import { gashapon } from '#data/addresses/gashapon';
import { global } from '#data/addresses/global';
import { synthesis } from '#data/addresses/synthesis';
import { type Draw, freeDraw, ordinaryDraw, Payment, Pool, specialDraw } from '#data/draws';
import { Fusible } from '#data/fusion';
import { currentTeam, figureOf, heroesOf, heroWith, type OwnedHero } from '#server/heroes';
import { pieceKinds } from '#server/kinds';
import { type Piece, piecesOf, qualityOf as qualityOfThing, stacksOf } from '#server/things';
import type { Bot } from './Bot';

const qualityOf = ({ id }: OwnedHero): number => heroRows[id]!.hero_quality;
export const teamOf = ({ player }: Bot): number[] => currentTeam(player).up.filter((pid) => pid > 0);
/** Who doesn't fight, the best first. */
export const idleHeroes = (bot: Bot): OwnedHero[] =>
  heroesOf(bot.player)
    .heroes.filter(({ pid, busy }) => !busy && !teamOf(bot).includes(pid))
    .toSorted((one, other) => qualityOf(other) - qualityOf(one));

const draws: readonly Draw[] = [
  freeDraw,
  specialDraw(10, Payment.item),
  specialDraw(1, Payment.item),
  specialDraw(10, Payment.gold),
  specialDraw(1, Payment.gold),
  ordinaryDraw(Pool.heroes, 1),
  ordinaryDraw(Pool.equipment, 1),
];

/** Draws heroes while there is something to draw with, and lets the best fight. */
export function recruit(bot: Bot): void {
  for (const type of [Fusible.heroes, Fusible.equipment])
    for (const quality of [2, 3, 4]) bot.repeat(synthesis.synthesisbatch, { type, quality, num: 1 });
  makeRoom(bot);
  for (const draw of draws) bot.repeat(gashapon.getGashaponReward, draw);
  for (const hero of idleHeroes(bot)) {
    const { up } = currentTeam(bot.player);
    const isWorse = (pid: number): boolean =>
      pid !== bot.profile.hpid && qualityOf(heroWith(bot.player, pid)!) < qualityOf(hero);
    const place = up.findIndex((pid) => pid === 0 || isWorse(pid));
    if (place < 0) return;
    bot.ask(formation.heroUp, { pid: hero.pid, pos: place + 1 });
  }
}

const CROWD = 60;
/** What can be broken down. */
const [HEROES, EQUIPMENT] = [1, 2];

/** Who can neither fight nor help goes, and leaves pills behind. */
function makeRoom(bot: Bot): void {
  for (const { pid } of idleHeroes(bot).slice(CROWD))
    bot.ask(global.resolve, { pids: String(pid), type: HEROES, view: 1 });
}

/** Raises all who fight as far as it can be paid. Tells whether anything has come of it. */
export function train(bot: Bot): boolean {
  const steps = teamOf(bot).flatMap((pid) => [
    bot.repeat(formation.heroLevelUp, { pid, num: 1 }),
    ...(bot.cares()
      ? [advance(bot, pid), addStars(bot, pid), bot.repeat(formation.heroRelifeReq, { pid })]
      : []),
    Number(bot.ask(formation.heroEquipOneLevel, { heroPid: pid }) !== undefined),
  ]);
  return steps.some((count) => count > 0);
}

function advance(bot: Bot, pid: number): number {
  for (let steps = 0; ; steps += 1) {
    const hero = heroWith(bot.player, pid)!;
    const count = pid === bot.profile.hpid ? 0 : Math.min(Math.floor(hero.advance / 5), 3);
    const spare = idleHeroes(bot).filter((other) => qualityOf(other) === qualityOf(hero));
    const relivePids = spare.slice(0, count).map((other) => other.pid);
    if (!bot.ask(formation.heroReliveUp, { pid, relivePids })) return steps;
  }
}

/** Copies of a hero become its stars. */
function addStars(bot: Bot, pid: number): number {
  const COPIES = 2;
  for (let steps = 0; ; steps += 1) {
    const hero = heroWith(bot.player, pid)!;
    const copies = idleHeroes(bot).filter(({ id }) => figureOf(id) === figureOf(hero.id));
    const relivePids = copies.slice(0, starRows[hero.stars]?.cons_hero_num).map((copy) => copy.pid);
    if (!bot.ask(formation.heroUpStarRewUp, { pid, type: COPIES, relivePids })) return steps;
  }
}

/** Buys something where it costs silver. */
function buy(bot: Bot, kind: ItemKind, id: number, num = 1): boolean {
  const [thing, price] = [amount(kind, id, 0), inSilver(0)].map((text) => text.slice(0, -1));
  const row = Object.values(shopRows).find(
    ({ purchase_things, gold_cost }) => purchase_things.startsWith(thing!) && gold_cost.startsWith(price!),
  );
  return row !== undefined && bot.ask(global.getBuyShop, { id: row.id, num }) !== undefined;
}

const [HELMET, ARMOUR, BAMBOO, DUST] = [30203, 30303, 18002, 19013];
/** So much stays for the levels of heroes and of what they wear. */
const RESERVE = 150_000;

/** Turns what has gathered into strength: opens bags, trades, dresses everybody. */
export function invest(bot: Bot): void {
  const { player } = bot;
  for (const { pid, num } of [...stacksOf(player, kindOf('item'))])
    bot.ask(global.getUseDirect, { pid, num });
  bot.repeat(fitness.fitnessUpgrade);
  spendTokens(bot);
  for (const id of [recruitOrder, advancePill]) if (bot.cares()) while (buy(bot, 'item', id));
  dress(bot);
}

/** Everybody wears at least what the shop sells for silver. */
function dress(bot: Bot): void {
  const team = teamOf(bot);
  for (const piece of [HELMET, ARMOUR]) {
    const owned = piecesOf(bot.player, kindOf('equipment')).filter(
      ({ id }) => Math.floor(id / 100) === Math.floor(piece / 100) && id >= piece,
    );
    for (let missing = team.length - owned.length; missing > 0; missing -= 1) buy(bot, 'equipment', piece);
  }
  for (const pid of team) {
    bot.ask(formation.heroEquip, { pid, type: 3, isSubmit: 1 });
    for (const [kind, wear] of Object.entries(finery))
      for (const piece of piecesOf(bot.player, Number(kind)))
        if (!piece.heroPid && isBetter(bot, Number(kind), pid, piece)) wear(bot, pid, piece);
  }
  // What was spent on pieces that finer ones have replaced pays for these.
  const replaced = piecesOf(bot.player, kindOf('equipment')).filter(
    ({ heroPid, level }) => !heroPid && level,
  );
  for (const { pid } of replaced) bot.ask(global.resolve, { pids: String(pid), type: EQUIPMENT, view: 1 });
}

type Wear = (bot: Bot, pid: number, piece: Piece) => void;
const on = 1;
const slotOf = (kind: number, id: number): number =>
  (pieceKinds[kind]!.table[id] as { minor_type?: number; equip_type?: number }).minor_type ?? 1;

/** What can be worn besides equipment. */
const finery: Record<number, Wear> = {
  [kindOf('halo')]: (bot, pid, { pid: genuinePid, id }) =>
    bot.ask(formation.heroHalo, { pid, type: on, genuinePid, pos: slotOf(kindOf('halo'), id) }),
  [kindOf('treasure')]: (bot, pid, { pid: treasurePid, id }) =>
    bot.ask(formation.heroWeaponReq, { pid, type: on, treasurePid, pos: slotOf(kindOf('treasure'), id) }),
  [kindOf('stone')]: (bot, pid, { pid: stoneNewPid, id }) =>
    bot.ask(formation.herodharmReq, { pid, type: on, stoneNewPid, pos: slotOf(kindOf('stone'), id) }),
  [kindOf('artifact')]: (bot, pid, { pid: artifactPid }) =>
    bot.ask(formation.heroFetishReq, { pid, type: on, artifactPid }),
  [kindOf('mount')]: (bot, pid, { pid: petgodPid }) =>
    bot.ask(formation.heroMountReq, { pid, type: on, petgodPid }),
};

function isBetter({ player }: Bot, kind: number, heroPid: number, { id }: Piece): boolean {
  const worn = piecesOf(player, kind).find(
    (piece) => piece.heroPid === heroPid && slotOf(kind, piece.id) === slotOf(kind, id),
  );
  return !worn || qualityOfThing(kind, worn.id) < qualityOfThing(kind, id);
}

const tokenGoods = Object.values(shopRows)
  .filter(
    ({ gold_cost }) => ![inGold(0), inSilver(0)].some((price) => gold_cost.startsWith(price.slice(0, -1))),
  )
  .toSorted((one, other) => priceOf(other) - priceOf(one));
function priceOf({ gold_cost }: { gold_cost: string }): number {
  return Number(gold_cost.split(',').at(-1));
}

/** Prestige, merit and the like buy the dearest that they pay for. */
function spendTokens(bot: Bot): void {
  for (const { id } of tokenGoods) bot.repeat(global.getBuyShop, { id, num: 1 }, 5);
}

/** What silver is left goes into what is worn, and into food. Tells whether anything has come of it. */
export function polish(bot: Bot): boolean {
  if (!bot.cares()) return false;
  const worn = piecesOf(bot.player, kindOf('equipment')).filter(({ heroPid }) => heroPid > 0);
  const isBetter = [enchant(bot, worn), refine(bot, worn)].includes(true);
  for (const pid of teamOf(bot)) {
    bot.ask(formation.heroGrownUp, { pid, grown: '1,0,0,0,0,0' });
    if (bot.profile.silver > RESERVE && buy(bot, 'food', BAMBOO, 20))
      bot.ask(formation.heroIntimacyUp, { pid, isOneUp: 1 });
  }
  return isBetter;
}

/** The shop's dust enchants, and raises gems. */
function enchant(bot: Bot, worn: readonly Piece[]): boolean {
  while (buy(bot, 'item', DUST));
  const steps = worn
    .toSorted((one, other) => one.enchant - other.enchant)
    .flatMap(({ pid }) => [
      bot.ask(global.equipEnchant, { pid }),
      ...[0, 1, 2, 3].map((type) => bot.ask(global.equipGemStone, { pid, type })),
    ]);
  return steps.some(Boolean);
}

const MOST_REFINED = 50;

function refine(bot: Bot, worn: readonly Piece[]): boolean {
  let steps = 0;
  for (let isPaid = true; isPaid;) {
    const unfinished = worn
      .filter(({ refineLevel }) => refineLevel < MOST_REFINED)
      .toSorted((one, other) => one.refineLevel - other.refineLevel);
    const refined = unfinished.filter(({ pid }) => bot.ask(global.equipRefine, { pid, num: 1 })).length;
    steps += refined;
    isPaid = refined > 0 || (unfinished.length > 0 && buy(bot, 'item', refiningStone, 20));
  }
  return steps > 0;
}
