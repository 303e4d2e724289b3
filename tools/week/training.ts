import {
  advancePill,
  amount,
  heroDouble,
  inGold,
  inSilver,
  type ItemKind,
  kindOf,
  recruitOrder,
  refiningStone,
} from '#content/items';
import type { Quality } from '#content/table';
import heroRows from '#content/tables/JsonHero';
import starRows from '#content/tables/JsonHeroUpstarNew';
import shopRows from '#content/tables/JsonShop';
import tactics from '#content/tables/JsonTemperaments';
import { fitness } from '#data/addresses/fitness';
import { formation } from '#data/addresses/formation';
import { gashapon } from '#data/addresses/gashapon';
import { global } from '#data/addresses/global';
import { heroBreak } from '#data/addresses/heroBreak';
import { synthesis } from '#data/addresses/synthesis';
import { temperament } from '#data/addresses/temperament';
import { type Draw, freeDraw, ordinaryDraw, Payment, Pool, specialDraw } from '#data/draws';
import { Fusible } from '#data/fusion';
import { HeroState } from '#data/HeroState';
import { TacticPayment } from '#data/tactics';
import { amountsOf } from '#server/amounts';
import { currentTeam, figureOf, heroesOf, heroWith, type OwnedHero } from '#server/belongings/heroes';
import { pieceKinds } from '#server/belongings/kinds';
import type { Piece } from '#server/belongings/pieceStats';
import { countOf, piecesOf, qualityOf as qualityOfThing, stacksOf } from '#server/belongings/things';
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

/** Up to this share of a piece's level, silver brings more when it is refined than when it is strengthened. */
const CHEAPER = 0.15;

/** Raises all who fight as far as it can be paid. Tells whether anything has come of it. */
export function train(bot: Bot): boolean {
  refine(bot, ({ level }) => level * CHEAPER);
  const steps = teamOf(bot).flatMap((pid) => [
    raise(bot, pid),
    ...(bot.cares()
      ? [advance(bot, pid), addStars(bot, pid), bot.repeat(formation.heroRelifeReq, { pid })]
      : []),
    Number(bot.ask(formation.heroEquipOneLevel, { heroPid: pid }) !== undefined),
  ]);
  return steps.some((count) => count > 0) || support(bot);
}

/** Some tries fail, and cost half of the souls. */
function raise(bot: Bot, pid: number): number {
  for (let tries = 0; ; tries += 1) {
    const { hero_soul: before } = bot.profile;
    bot.ask(formation.heroLevelUp, { pid, num: 1 });
    if (bot.profile.hero_soul === before) return tries;
  }
}

/** What the team can't use raises the heroes who stand behind it. */
function support(bot: Bot): boolean {
  const { heroes } = heroesOf(bot.player);
  const isGrown = heroes.every(({ pid, level }) => level >= bot.profile.level || !teamOf(bot).includes(pid));
  const behind = isGrown ? heroes.filter(({ busy }) => busy === HeroState.Stationed) : [];
  const steps = behind.toSorted((one, other) => one.level - other.level).map(({ pid }) => raise(bot, pid));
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

/** Copies of a hero, and cards that stand for them, become its stars. */
function addStars(bot: Bot, pid: number): number {
  const [CARD, COPIES] = [1, 2];
  for (let steps = 0; ; steps += 1) {
    const hero = heroWith(bot.player, pid)!;
    const copies = idleHeroes(bot).filter(({ id }) => figureOf(id) === figureOf(hero.id));
    const row = starRows[hero.stars]!;
    const relivePids = copies.slice(0, row.cons_hero_num).map((copy) => copy.pid);
    const [stones] = amountsOf(row[`cons_${qualityOf(hero) as Quality}`]);
    const cards = countOf(bot.player, kindOf('item'), heroDouble);
    if (Math.max(copies.length, cards) >= row.cons_hero_num)
      buy(bot, 'item', stones!.id, stones!.num - countOf(bot.player, stones!.bid, stones!.id));
    const isDone = [COPIES, CARD].some((type) =>
      bot.ask(formation.heroUpStarRewUp, { pid, type, relivePids }),
    );
    if (!isDone) return steps;
  }
}

/** Buys something where it costs silver, or gold. */
function buy(bot: Bot, kind: ItemKind, id: number, num = 1, currency = inSilver(0)): boolean {
  const [thing, price] = [amount(kind, id, 0), currency].map((text) => text.slice(0, -1));
  const row = Object.values(shopRows).find(
    ({ purchase_things, gold_cost }) => purchase_things.startsWith(thing!) && gold_cost.startsWith(price!),
  );
  return row !== undefined && bot.ask(global.getBuyShop, { id: row.id, num }) !== undefined;
}

/** The exchange of pills for a card that stands for any hero. */
const FOR_CARD = 5;
const FINE_STONE = 12073;
const [HELMET, ARMOUR, BAMBOO, DUST] = [30203, 30303, 18002, 19013];
/** So much stays for the levels of heroes and of what they wear. */
const RESERVE = 150_000;

/** Turns what has gathered into strength: opens bags, trades, dresses everybody. */
export function invest(bot: Bot): void {
  const { player } = bot;
  for (const { pid, num } of [...stacksOf(player, kindOf('item'))])
    bot.ask(global.getUseDirect, { pid, num });
  for (const { pid } of [...stacksOf(player, kindOf('heroFragment'))])
    bot.repeat(global.heroFragmentSynthesis, { pid, count: 1 });
  bot.repeat(fitness.fitnessUpgrade);
  spendTokens(bot);
  bot.repeat(heroBreak.HeroConvertReq, { tableId: FOR_CARD });
  // Late stars take cards as well as what only gold buys.
  if (countOf(player, kindOf('item'), heroDouble) >= 2 && countOf(player, kindOf('item'), FINE_STONE) < 100)
    buy(bot, 'item', FINE_STONE, 10, inGold(0));
  for (const { id } of Object.values(tactics)) {
    bot.ask(temperament.unlocktemperament, { id });
    bot.ask(temperament.selecttemperament, { id });
  }
  bot.repeat(temperament.strengthtemperament, { type: TacticPayment.fragments });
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
  const isBetter = [enchant(bot, wornIn(bot)), refine(bot, () => MOST_REFINED)].includes(true);
  for (const pid of teamOf(bot)) {
    bot.repeat(formation.heroGrownUp, { pid, grown: '1,0,0,0,0,0' });
    wash(bot, pid);
    if (bot.profile.silver > RESERVE && buy(bot, 'food', BAMBOO, 20))
      bot.ask(formation.heroIntimacyUp, { pid, isOneUp: 1 });
  }
  return isBetter;
}

/** Looks for a better character. */
function wash(bot: Bot, pid: number): void {
  const worthOf = (character = ''): number =>
    character.split('|').reduce((sum, trait) => sum + Number(trait.split(',')[1] ?? 0), 0);
  for (
    let told = bot.ask(formation.heroChaWash, { pid });
    told;
    told = bot.ask(formation.heroChaWash, { pid })
  )
    bot.ask(formation.heroChaWash, { pid, isReplace: Number(worthOf(told.chaWash) > worthOf(told.cha)) });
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

const wornIn = ({ player }: Bot): Piece[] =>
  piecesOf(player, kindOf('equipment')).filter(({ heroPid }) => heroPid > 0);

/** The plainest first, each up to its limit. */
function refine(bot: Bot, limitOf: (piece: Piece) => number): boolean {
  const worn = wornIn(bot);
  let steps = 0;
  for (let isPaid = true; isPaid;) {
    const unfinished = worn
      .filter((piece) => piece.refineLevel < limitOf(piece))
      .toSorted((one, other) => one.refineLevel - other.refineLevel);
    const refined = unfinished.filter(({ pid }) => bot.ask(global.equipRefine, { pid, num: 1 })).length;
    steps += refined;
    isPaid = refined > 0 || (unfinished.length > 0 && buy(bot, 'item', refiningStone, 20));
  }
  return steps > 0;
}
