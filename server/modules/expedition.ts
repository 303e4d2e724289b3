/*
 * Offers a player errands that cost stamina: some keep heroes away for a while, others are won in
 * a fight. `offered` tops up the choice whenever the list is read, and `beginning` checks an
 * errand before either way of starting it. `sendOut` gives it a deadline, while a won fight makes
 * it done at once. Collecting removes it, frees its heroes, pays the rewards and feeds the level,
 * which decides how many errands may be under way.
 */
import { amount } from '#content/items';
import rows from '#content/tables/JsonExpedition';
import levels from '#content/tables/JsonExpeditionLevel';
import heroRows from '#content/tables/JsonHero';
import { expedition } from '#data/addresses/expedition';
import { BattleType } from '#data/battles';
import { errandStamina, ErrandState, ErrandType, newOffers, PRECIOUS } from '#data/errands';
import { FLOOR_BASE } from '#data/floors';
import { HeroState } from '#data/HeroState';
import { ExpeditionTaskInfo } from '#data/messages/modules/expedition';
import { Slot } from '#data/Slot';
import { priceAt } from '../amounts';
import { heroesOf, heroWith, type OwnedHero } from '../belongings/heroes';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { floorLineUp } from '../fight/floors';
import { fights } from '../fights';
import { floorOf } from '../floors';
import { requireOpen } from '../gates';
import { sendMail } from '../mail';
import { refills } from '../refills';
import { canPay, give, pushHeroes, take } from '../rewards';

/** Its row in JsonOpenConditions. */
const OPENING = 117;
const OFFERS = 5;
/**
 * Values of `order` in the request that collects.
 */
const COLLECT = { one: 1, several: 2 };

/**
 * One shape serves for offered, running and done errands; `endsAt` alone tells them apart. `pid`
 * names this one errand and `id` its kind, and an offer may be of the same kind as an errand
 * already running.
 */
interface Errand {
  pid: number;
  /** The row in JsonExpedition. */
  id: number;
  /** 0 for one that is only offered. */
  endsAt: number;
  /**
   * Pids of those who are away; stays empty for an errand that is won by fighting.
   */
  heroes: number[];
}

export const errandsOf = record('errands', () => ({
  nextPid: 1,
  all: [] as Errand[],
  level: 1,
  exp: 0,
  /** Who comes back from an errand for anybody brings new offers along. */
  hasNews: false,
}));
/**
 * Both numbers are what is left today and count down.
 */
const today = daily('errandsToday', () => ({ refreshes: 2, purchases: 10 }));
const stamina = refills('errandStamina', { every: errandStamina.every, most: () => errandStamina.most });

light(Slot.expedition, (player) => stamina.left(player));

/**
 * The test for 0 has to come first, since 0 lies before `now()` and would pass for done. An errand
 * whose end is exactly now is done.
 */
const stateOf = ({ endsAt }: Errand): number =>
  !endsAt ? ErrandState.offered : endsAt > now() ? ErrandState.running : ErrandState.done;
const isOffered = (errand: Errand): boolean => stateOf(errand) === ErrandState.offered;

/** Those that wait for the player count, too. */
const mostAtOnce = ({ level }: { level: number }): number => 3 + Math.floor(level / 3);

// Offers

const all = Object.values(rows);
/**
 * One hero of quality 2 or lower is enough for these.
 */
const plain = all.filter(({ need_num, need_quality }) => need_num === 1 && need_quality <= 2);

/** There is always something to choose from, and an errand among it that anybody can do. */
function offered(player: Player): Errand[] {
  // Reading has an effect: missing offers are drawn and stored. The returned list holds running
  // and done errands as well.
  const errands = errandsOf(player);
  const offers = errands.all.filter(isOffered);
  const hasPlain = (): boolean => offers.some(({ id }) => plain.includes(rows[id]!));
  // Usually stops at five. If five kept offers include none from `plain`, a sixth is added.
  while (offers.length < OFFERS || !hasPlain()) {
    // Draws from `plain` until one is there, then from all kinds. Kinds already on offer are left
    // out, so the tables must have enough of them for the choice never to be empty.
    const choice = (hasPlain() ? all : plain).filter((row) => !offers.some(({ id }) => id === row.id));
    const { id } = choice[Math.floor(Math.random() * choice.length)]!;
    const errand = { pid: errands.nextPid++, id, endsAt: 0, heroes: [] };
    offers.push(errand);
    // `offers` is only a filtered copy that steers the loop; this is what keeps the errand.
    errands.all.push(errand);
  }
  return errands.all;
}

const tasksOf = (player: Player): ExpeditionTaskInfo[] =>
  offered(player).map((errand) => {
    const { need_time, need_stamina: needStamina, rewards } = rows[errand.id]!;
    // An offer shows its full duration, a running errand what is left, and a done one 0.
    const remainTime = isOffered(errand) ? need_time : Math.max(0, errand.endsAt - now());
    const state = stateOf(errand);
    return new ExpeditionTaskInfo({
      taskPid: errand.pid,
      taskId: errand.id,
      state,
      remainTime,
      needStamina,
      rewards,
    });
  });

/**
 * `taskingHero` includes heroes whose errand is done but not yet collected. News count as one more
 * free refresh.
 */
function infoOf(player: Player) {
  const errands = errandsOf(player);
  const { refreshes, purchases } = today(player);
  return {
    expeditionTaskInfo: tasksOf(player),
    taskingHero: errands.all.flatMap(({ heroes }) => heroes).join(),
    taskNumLimit: mostAtOnce(errands),
    staminaNum: stamina.left(player),
    pastureLevel: errands.level,
    pastureExp: errands.exp,
    freeNum: refreshes + Number(errands.hasNews),
    remainBuyNum: purchases,
  };
}

handle(expedition.getHeroExpedition, (_request, player) => infoOf(player));
handle(expedition.getHeroExpeditionPriBuy, (_request, player) => infoOf(player));

handle(expedition.getHeroExpeditionRefresh, (_request, player) => {
  const errands = errandsOf(player);
  const free = today(player);
  const token = amount('item', newOffers.token);
  // News come unasked, so the best offers stay.
  const lowestKept = errands.hasNews ? PRECIOUS : Infinity;
  // Pays in a fixed order: news first, then a free refresh of today, then a token, and the price
  // only if there is no token. `lowestKept` was read before, because the flag is cleared here.
  if (errands.hasNews) errands.hasNews = false;
  else if (free.refreshes > 0) free.refreshes -= 1;
  else take(player, canPay(player, token) ? token : priceAt(newOffers.price));
  // Errands under way always stay. Without news the bound is Infinity and every offer goes; with
  // news, those of quality `PRECIOUS` or higher remain. `tasksOf` then fills the gaps.
  errands.all = errands.all.filter((errand) => !isOffered(errand) || rows[errand.id]!.quality >= lowestKept);
  return { expeditionTaskInfo: tasksOf(player) };
});

handle(expedition.getHeroExpeditionBuy, ({ num }, player) => {
  const limits = today(player);
  if (num < 1 || num > limits.purchases) refuse('expedition_notbuynum');
  take(player, priceAt(errandStamina.price), num);
  limits.purchases -= num;
  // Each purchase brings a whole portion: 3 of them add three times `errandStamina.portion`.
  stamina.add(player, num * errandStamina.portion);
  return { staminaNum: stamina.left(player), remainBuyNum: limits.purchases };
});

// Going out

/** One that the player may begin now. */
function beginning(player: Player, taskPid: number, isFight: boolean): Errand {
  requireOpen(player, OPENING);
  const errands = errandsOf(player);
  const errand = errands.all.find(({ pid }) => pid === taskPid) ?? refuse('该任务已不存在');
  // Fights and errands for sent heroes have separate requests, and each accepts only its own kind.
  const isOfKind = (rows[errand.id]!.type === ErrandType.fight) === isFight;
  if (!isOffered(errand) || !isOfKind) refuse('该任务已不存在');
  // Done errands take up a place until they are collected. At level 7 the limit is 3 + 2 = 5.
  if (errands.all.filter((other) => !isOffered(other)).length >= mostAtOnce(errands))
    refuse('expedition_tasklimit');
  return errand;
}

/** The heroes who are sent, if they are what the errand asks for. */
function partyFor(player: Player, { id }: Errand, pids: readonly number[]): OwnedHero[] {
  const { max, need_num, need_quality, race } = rows[id]!;
  // The set drops repeated pids, so one hero can't be counted twice towards what is needed.
  const party = [...new Set(pids)].map((pid) => heroWith(player, pid) ?? refuse('武将不存在'));
  if (party.some(({ pid, busy }) => busy || pid === profileOf(player).hpid)) refuse('所选武将正忙，无法派遣');
  // Only `need_num` heroes have to meet quality and race; the others may just come along. With a
  // `max` of 3 and a need of 2, three heroes pass if two of them fit. A `race` of 0 asks for none
  // in particular.
  const fitting = party.filter((hero) => {
    const { hero_quality, race_new } = heroRows[hero.id]!;
    return hero_quality >= need_quality && (!race || race === race_new);
  });
  if (party.length > max || fitting.length < need_num) refuse('expedition_dissatisfaction');
  return party;
}

handle(expedition.getHeroExpeditionAccept, ({ taskPid, sentHero = '' }, player) => {
  const errand = beginning(player, taskPid, false);
  const party = partyFor(player, errand, sentHero.split(',').map(Number));
  // Comes after the checks of errand and party, so a refusal there costs no stamina, and before
  // `sendOut`, so without enough stamina nobody leaves.
  stamina.spend(player, rows[errand.id]!.need_stamina, 'expedition_insufficient');
  sendOut(player, errand, party);
});

/** Heroes of a team go on fighting meanwhile, but nobody who is out can be used up. */
function sendOut(player: Player, errand: Errand, party: readonly OwnedHero[]): void {
  // The deadline set next turns the offer into a running errand, and `busy` keeps these heroes
  // from being sent out again until they are collected.
  errand.heroes = party.map(({ pid }) => pid);
  errand.endsAt = now() + rows[errand.id]!.need_time;
  for (const hero of party) hero.busy = HeroState.Away;
  pushHeroes(player, party);
}

handle(expedition.getHeroExpeditionFight, ({ taskPid, cpid }, player) => {
  const errand = beginning(player, taskPid, true);
  const { need_stamina, quality } = rows[errand.id]!;
  // Only looks at the stamina. It is spent after the fight has started, so a refused start costs
  // nothing.
  if (stamina.left(player) < need_stamina) refuse('expedition_insufficient');
  // The enemy's floor follows the player's: 12 below, plus 2 for each point of quality. Quality 3
  // means 6 floors below and quality 6 the same floor, but it never drops under `FLOOR_BASE + 1`.
  fights.start(player, {
    battleType: BattleType.maze,
    chosen: cpid,
    enemy: floorLineUp(Math.max(FLOOR_BASE + 1, floorOf(player) - 12 + quality * 2)),
    // Runs when the fight is settled. After a defeat the errand keeps its `endsAt` of 0 and can be
    // tried again, for new stamina.
    decided(won) {
      const errands = errandsOf(player);
      if (!won) return '';
      // Makes the errand done at once; its rewards are still to be collected like those of the
      // others.
      errand.endsAt = now();
      // New offers may have come meanwhile.
      if (!errands.all.includes(errand)) errands.all.push(errand);
      return '';
    },
  });
  stamina.spend(player, need_stamina, 'expedition_insufficient');
  return {};
});

// Coming back

handle(expedition.getHeroExpeditionOperate, ({ order, taskPid, taskPidArr = '' }, player) => {
  const errands = errandsOf(player);
  // An unknown `order` gives undefined, so nothing is found and the next check refuses.
  const pids = { [COLLECT.one]: [taskPid], [COLLECT.several]: taskPidArr.split(',').map(Number) }[order];
  const done = errands.all.filter((errand) => pids?.includes(errand.pid));
  // All or nothing: a single errand that isn't done refuses the whole request. Pids that match no
  // errand are passed over.
  if (!done.length || done.some((errand) => stateOf(errand) !== ErrandState.done)) refuse('任务尚未完成');

  // Removed before the rewards are given, so the same errand can't be collected again.
  errands.all = errands.all.filter((errand) => !done.includes(errand));
  // A pid whose hero isn't found is skipped. Errands won by fighting add nobody.
  const party = done.flatMap(({ heroes }) => heroes.flatMap((pid) => heroWith(player, pid) ?? []));
  for (const hero of party) hero.busy = 0;
  if (party.length) pushHeroes(player, party);
  const kinds = done.map(({ id }) => rows[id]!);
  // Only collecting a single errand brings news; collecting several at once doesn't.
  if (order === COLLECT.one && kinds[0]!.type === ErrandType.anybody) errands.hasNews = true;
  for (const { quality } of kinds) learn(player, quality * 10);
  // Joins the reward strings with `|` into one list, so everything is given in a single call.
  return { values: give(player, kinds.map(({ rewards }) => rewards).join('|')) };
});

/** The last level stays full. */
function learn(player: Player, exp: number): void {
  const errands = errandsOf(player);
  errands.exp += exp;
  // The `name` column holds the experience a level needs. Several levels may be gained at once,
  // each with its own mail and the reward of the level just reached. The loop stops where no next
  // row exists.
  while (errands.exp >= levels[errands.level]!.name && levels[errands.level + 1]) {
    errands.exp -= levels[errands.level]!.name;
    errands.level += 1;
    const text = `你的远征等级已达到${errands.level}级，奖励请查收。`;
    sendMail(player, '远征等级奖励', text, levels[errands.level]!.reward);
  }
  // Matters only at the last level, where experience would otherwise pile up; below it the loop
  // has already brought it under the need.
  errands.exp = Math.min(errands.exp, levels[errands.level]!.name);
}

/** Some heroes are out already, and others wait to be welcomed back. */
export function sendFirstErrands(player: Player): void {
  // Meant for a player without errands yet: the first two of the list are then fresh offers, and
  // their kinds are overwritten below.
  const free = heroesOf(player).heroes.filter(({ pid, busy }) => !busy && pid !== profileOf(player).hpid);
  const [out, back] = offered(player);
  Object.assign(out!, { id: 3 });
  // Takes the last three free heroes, and the other errand gets the one before them. Of six
  // heroes, numbers 4 to 6 go out and number 3 comes back.
  sendOut(player, out!, free.slice(-3));
  Object.assign(back!, { id: 2 });
  sendOut(player, back!, free.slice(-4, -3));
  // Has to follow `sendOut`, which sets a later end; this makes the errand ready to collect.
  back!.endsAt = now();
}
