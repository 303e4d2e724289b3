/*
 * Raises golden, untrained heroes, turns them into others of their side, or exchanges them for a
 * reward. A breakthrough and a replacement each have one record per player, where `pid` 0 means
 * that none is running, and their hero stays marked as busy from the selection to the end. The
 * costs of a breakthrough are handed in one by one, and its end either raises the hero or gives
 * them back. A replacement is paid at the start and then waits for a clock. The conversion needs
 * no record and is over within its request.
 */
import { amount } from '#content/items';
import heroRows from '#content/tables/JsonHero';
import exchanges from '#content/tables/JsonHerosChange';
import replacements from '#content/tables/JsonHerosExchange';
import breakthroughs from '#content/tables/JsonHerosLimitup';
import { heroBreak } from '#data/addresses/heroBreak';
import { COPIES, Ending, GOLDEN, Handed, REPLACEMENT_TIME } from '#data/breakthrough';
import { HeroState } from '#data/HeroState';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { type Amount, amountsOf } from '../amounts';
import { heroWith, type OwnedHero } from '../belongings/heroes';
import { useUp } from '../belongings/spent';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { give, isUntrainedHero, pushHeroes, roomFor, take } from '../rewards';
import { ownHero } from './formation';

/** Who is to be raised, 0 for nobody, what he was at the beginning, and which of the costs were handed in. */
const breakthroughOf = record('breakthrough', () => ({ pid: 0, id: 0, paid: [] as number[] }));
/** Who is changing, 0 for nobody, into whom, and when that is over. */
const replacementOf = record('replacement', () => ({ pid: 0, newId: 0, ends: 0 }));

/**
 * Asks only for an id, so it takes the breakthrough record or a bare `{ id }` as well as an owned
 * hero.
 */
const kindOf = ({ id }: { id: number }) => heroRows[id]!;

const named = (hero: OwnedHero) => {
  const { name, hero_quality } = kindOf(hero);
  return { heroPid: hero.pid, heroId: hero.id, heroName: name, heroQuality: hero_quality };
};

/** A hero who can be raised, changed or exchanged. */
function goldenHero(player: Player, pid: number): OwnedHero {
  const hero = ownHero(player, pid);
  const isGolden = kindOf(hero).hero_quality === GOLDEN;
  return isGolden && isUntrainedHero(player, hero) ? hero : refuse('请选择未培养的金色武将');
}

/**
 * State 0 sets the hero free again. Changing `busy` without the push would leave the client with
 * the old state.
 */
function occupy(player: Player, hero: OwnedHero, state: number): void {
  hero.busy = state;
  pushHeroes(player, [hero]);
}

/** Lets a hero who was busy come out as somebody else. */
function change(player: Player, hero: OwnedHero, id: number): ResourceValue[] {
  // The hero keeps his `pid` and only becomes somebody else, so nobody is added and no room has to
  // be checked.
  hero.id = id;
  occupy(player, hero, 0);
  return [new ResourceValue({ bid: ResourceType.HeroBid, id, num: 1 })];
}

/** Gives back what was paid, of which heroes need room. */
function refund(player: Player, paid: readonly Amount[]): ResourceValue[] {
  const heroes = paid.filter(({ bid }) => bid === ResourceType.HeroBid);
  const count = heroes.reduce((sum, { num }) => sum + num, 0);
  // Refused before anything is given or cleared: with 3 paid copies and room for 2, the
  // breakthrough goes on with all its costs still noted.
  if (count > roomFor(player, ResourceType.HeroBid)) refuse('gashapon_herolimit');
  return give(player, paid);
}

/** What each step of a breakthrough takes. */
function costOf(hero: { id: number }, cost: number): Amount[] {
  // Costs 1 to 5 are read from the columns of the row. `COPIES` instead asks for `cost_6` heroes
  // with the same id as the one who is raised.
  const row = breakthroughs[kindOf(hero).limit_id]!;
  if (cost === COPIES) return amountsOf(amount('hero', hero.id, row.cost_6));
  return amountsOf(row[`cost_${cost as 1 | 2 | 3 | 4 | 5}`]);
}

function breakthroughState(player: Player) {
  const breakthrough = breakthroughOf(player);
  const hero = heroWith(player, breakthrough.pid);
  if (!hero) return {};
  const isPaid = (cost: number): number => Number(breakthrough.paid.includes(cost));
  return {
    ...named(hero),
    tableId: kindOf(breakthrough).limit_id,
    costState1: isPaid(1),
    costState2: isPaid(2),
    costState3: isPaid(3),
    costState4: isPaid(4),
    costState5: isPaid(5),
    costState6: isPaid(6),
  };
}

handle(heroBreak.HeroLimitUpInfoReq, (_request, player) => breakthroughState(player));

handle(heroBreak.HeroLimitUpSelectReq, ({ heroPid }, player) => {
  const breakthrough = breakthroughOf(player);
  if (breakthrough.pid) refuse('已有武将正在突破');
  const hero = goldenHero(player, heroPid);
  // The id is kept beside the `pid`, because costs, refund and the next form of the hero are all
  // looked up by it.
  Object.assign(breakthrough, { pid: hero.pid, id: hero.id, paid: [] });
  occupy(player, hero, HeroState.Breakthrough);
  return breakthroughState(player);
});

handle(heroBreak.HeroLimitUpSubReq, ({ costId, heroPidArr = '' }, player) => {
  // `paid` is the record's own array, so the push at the end of this handler changes the record
  // itself.
  const { pid, id, paid } = breakthroughOf(player);
  if (!heroWith(player, pid)) refuse('请先选择武将');
  // Written as a negated range so that a missing number is refused too: every comparison with it
  // is false, and `costId < 1 || costId > COPIES` would let it through.
  if (!(costId >= 1 && costId <= COPIES)) refuse('请求无法读取');
  if (paid.includes(costId)) refuse('该材料已提交');
  const cost = costOf({ id }, costId);
  if (costId === COPIES) {
    // The set drops repeated pids, so "7,7" counts as one copy.
    const pids = [...new Set(heroPidArr.split(',').map(Number))];
    const copies = pids.filter((copy) => goldenHero(player, copy).id === id);
    // The first comparison asks for exactly as many copies as needed; the second refuses if one of
    // the named heroes is of another kind, instead of leaving him out silently.
    if (copies.length !== cost[0]!.num || pids.length !== copies.length) refuse('材料武将不足');
    useUp(player, copies);
  } else take(player, cost);
  paid.push(costId);
});

handle(heroBreak.HeroLimitUpGetReq, ({ type }, player) => {
  const breakthrough = breakthroughOf(player);
  const { pid, id, paid } = breakthrough;
  const hero = heroWith(player, pid) ?? refuse('请先选择武将');
  // No cost can be handed in twice, so the length alone shows whether all are there.
  if (type === Ending.done && paid.length < COPIES) refuse('formation_newtpzwwwc');
  const values =
    type === Ending.done
      ? change(player, hero, kindOf({ id }).evolve_next)
      : refund(
          player,
          paid.flatMap((cost) => costOf({ id }, cost)),
        );
  // `change` has already set a raised hero free; one who is taken back as he was still has to be.
  if (type !== Ending.done) occupy(player, hero, 0);
  Object.assign(breakthrough, { pid: 0, id: 0, paid: [] });
  return { values };
});

/** Heroes of the same side whom this one can turn into. */
const othersLike = ({ id }: OwnedHero): number[] =>
  Object.values(heroRows)
    .filter((row) => row.limit_id > 0 && row.race_new === heroRows[id]!.race_new && row.id !== id)
    .map((row) => row.id);

function replacementState(player: Player) {
  const { pid, newId, ends } = replacementOf(player);
  const hero = heroWith(player, pid);
  if (!hero) return {};
  const remainTime = Math.max(0, ends - now());
  const { name, hero_quality } = heroRows[newId]!;
  // Who it will be, nobody knows before.
  const revealed = { newHeroId: newId, newHeroName: name, newHeroQuality: hero_quality };
  // While time remains, the spread gets `false` and adds nothing, so the new hero's fields are
  // missing from the answer altogether.
  return { ...named(hero), remainTime, ...(remainTime === 0 && revealed) };
}

handle(heroBreak.HeroExchangeInfoReq, (_request, player) => replacementState(player));

/**
 * Goes by the hero's present side. His id stays the same until the change is over, so taking him
 * back finds the same price that was paid.
 */
const replacementCost = (hero: OwnedHero): string => replacements[kindOf(hero).race_new]!.cost;

handle(heroBreak.HeroExchangeSelectReq, ({ heroPid }, player) => {
  const replacement = replacementOf(player);
  if (replacement.pid) refuse('已有武将正在置换');
  const hero = goldenHero(player, heroPid);
  take(player, replacementCost(hero));
  const others = othersLike(hero);
  // The outcome is drawn at the start and stored. Asking for the state again or waiting longer
  // does not change it.
  const newId = others[Math.floor(Math.random() * others.length)]!;
  Object.assign(replacement, { pid: hero.pid, newId, ends: now() + REPLACEMENT_TIME });
  occupy(player, hero, HeroState.Exchange);
  return replacementState(player);
});

handle(heroBreak.HeroExchangeBuyReq, ({ type }, player) => {
  const replacement = replacementOf(player);
  const { pid, newId, ends } = replacement;
  const hero = heroWith(player, pid) ?? refuse('请先选择武将');
  // In the very second of `ends` it is over. After the two refusals below, `isOver` agrees with
  // the requested ending, so the rest can go by it alone.
  const isOver = ends <= now();
  if (type === Ending.done && !isOver) refuse('置换尚未完成');
  // The countdown may have ended while the player took the hero back.
  if (type !== Ending.done && isOver) refuse('置换已经完成，请领取新武将');
  const values = isOver ? change(player, hero, newId) : give(player, replacementCost(hero));
  if (!isOver) occupy(player, hero, 0);
  Object.assign(replacement, { pid: 0, newId: 0, ends: 0 });
  return { values };
});

handle(heroBreak.HeroConvertReq, ({ tableId, heroPid }, player) => {
  const row = exchanges[tableId] ?? refuse('请求无法读取');
  const [reward] = amountsOf(row.reward);
  const takesHero = row.change_type === Handed.heroes;
  const isFull = reward!.bid === ResourceType.HeroBid && roomFor(player, reward!.bid) < reward!.num;
  // Lack of room stops only those who pay with items, as a hero who is handed over leaves a place
  // of his own.
  if (isFull && !takesHero) refuse('gashapon_herolimit');
  const left = takesHero ? useUp(player, [goldenHero(player, heroPid).pid]) : [];
  if (!takesHero) take(player, amount('item', row.change_id, row.change_num));
  return { values: [...give(player, row.reward), ...left] };
});
