/*
 * Runs two crafting workshops through one set of functions, each told by a `Craft` where the
 * player's record, recipes, lessons and stations are. Items used by the player fill `learnt` and
 * `stations`, and `make` needs both before it takes the cost and stores a job that `collect` later
 * hands out. Practice raises the master's level, which in turn admits more recipes. Nothing here
 * runs on a timer: deadlines are stored, and requests compare them with `now()`.
 */
import { amount, inGold, type ItemKind, kindOf } from '#content/items';
import forgeRecipes from '#content/tables/JsonCityBlacksmithMake';
import sealRecipes from '#content/tables/JsonCityDrugstoreMake';
import masters from '#content/tables/JsonCityMake';
import type { Table } from '#content/table';
import { anvils, drawing, moulds, prescription, type Recipe } from '#content/workshops';
import { city } from '#data/addresses/city';
import { Building, Practice } from '#data/buildings';
import { FurnaceInfo, TripodInfo } from '#data/messages/modules/city';
import { jobPrice, MOST_MADE, practicePrice, practices } from '#data/workshops';
import { learners } from '../belongings/itemLessons';
import { isBuilt } from '../buildings';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { giveMade, roomFor, take } from '../rewards';

/** What is being made at a station, or waits there. */
interface Job {
  /**
   * Key in the craft's recipe table and also the id of the piece that `collect` gives.
   */
  recipe: number;
  /** How many pieces succeed; what was fetched is taken off. */
  pieces: number;
  /**
   * On the clock of `now()`; the job is ready as soon as that moment is reached.
   */
  ends: number;
}

interface Workshop {
  level: number;
  exp: number;
  /** What the master practises: a key of `practices`, or 0. */
  practice: number;
  /**
   * Counts only while `practice` isn't 0. `settled` leaves the old moment standing here.
   */
  practiceEnds: number;
  /**
   * Ids of lesson items, which `make` compares with a recipe's `make_id`.
   */
  learnt: number[];
  /**
   * Ids of the station items themselves; the same ids are the keys of `jobs`.
   */
  stations: number[];
  /** By station. */
  jobs: Record<number, Job>;
}

const newWorkshop = (): Workshop => ({
  level: 1,
  exp: 0,
  practice: 0,
  practiceEnds: 0,
  learnt: [],
  stations: [],
  jobs: {},
});

const forgeOf = record('forge', newWorkshop);
const sealWorkshopOf = record('sealWorkshop', newWorkshop);

/** What tells the two workshops apart. */
interface Craft {
  building: number;
  /**
   * Callers change the returned record in place and don't write it back.
   */
  of: (player: Player) => Workshop;
  /** Its masters' part of JsonCityMake. */
  masters: number;
  recipes: Table<Recipe>;
  makes: ItemKind;
  lessons: readonly number[];
  stations: readonly number[];
}

const forge: Craft = {
  building: Building.forge,
  of: forgeOf,
  masters: 2,
  recipes: forgeRecipes,
  makes: 'equipment',
  lessons: Object.values(drawing),
  stations: anvils,
};
const sealWorkshop: Craft = {
  building: Building.sealWorkshop,
  of: sealWorkshopOf,
  masters: 1,
  recipes: sealRecipes,
  makes: 'item',
  lessons: Object.values(prescription),
  stations: moulds,
};

// Each craft adds one learner. It answers false for an item that is neither its lesson nor its
// station.
for (const craft of [forge, sealWorkshop]) {
  learners.push((player, item) => {
    const { learnt, stations } = craft.of(player);
    const known = craft.lessons.includes(item)
      ? learnt
      : craft.stations.includes(item)
        ? stations
        : undefined;
    // Refusing comes before the push, so neither list ever gets the same item twice from here.
    if (known?.includes(item)) refuse(known === learnt ? '已经学会了' : '工坊里已有同样的器具');
    known?.push(item);
    return known !== undefined;
  });
}

/**
 * Never negative, so callers can read 0 as "over" and anything else as "still running".
 */
const secondsTo = (deadline: number): number => Math.max(0, deadline - now());

// The master

const masterOf = (craft: Craft, { level }: Workshop) => masters[`${craft.masters}_${level}`]!;

/** The workshop, with the experience of a practice that is over by now. */
function settled(player: Player, craft: Craft): Workshop {
  const workshop = craft.of(player);
  if (!workshop.practice || secondsTo(workshop.practiceEnds)) return workshop;
  // Added once per practice: the next line clears `practice`, and a second call then returns
  // early.
  workshop.exp += practices[workshop.practice]!.exp;
  workshop.practice = 0;
  // One practice may bring several levels, so the need is read again after each. If two levels
  // needed 100 and 150, 260 experience would give both and leave 10. A need of 0 marks the last
  // level and ends the loop.
  for (
    let needed = masterOf(craft, workshop).exp;
    needed && workshop.exp >= needed;
    needed = masterOf(craft, workshop).exp
  ) {
    workshop.exp -= needed;
    workshop.level += 1;
  }
  return workshop;
}

/** The same for somebody who wants to work there. */
const opened = (player: Player, craft: Craft): Workshop =>
  isBuilt(player, craft.building) ? settled(player, craft) : refuse('该建筑尚未开启');

/**
 * Settles first, so merely looking at the master can raise the level. Without a practice the
 * remaining time is 0, whatever old deadline is stored.
 */
function masterInfo(player: Player, craft: Craft) {
  const workshop = settled(player, craft);
  return {
    level: workshop.level,
    exp: workshop.exp,
    maxExp: masterOf(craft, workshop).exp,
    remainTime: workshop.practice && secondsTo(workshop.practiceEnds),
    makeType: workshop.practice,
  };
}

handle(city.getBlacksmith, (_request, player) => {
  const { level: smithyerLevel, exp: smithyerExp, ...others } = masterInfo(player, forge);
  return { smithyerLevel, smithyerExp, ...others };
});
handle(city.getDrugstore, (_request, player) => {
  const { level: pharmacistLevel, exp: pharmacistExp, ...others } = masterInfo(player, sealWorkshop);
  return { pharmacistLevel, pharmacistExp, ...others };
});

/**
 * Starts a practice or, with `Practice.finish`, buys the rest of the running one. `opened` has
 * settled the workshop before, so a practice that has just run out is refused here instead of
 * being charged for.
 */
function practise(player: Player, craft: Craft, makeType: number) {
  const workshop = opened(player, craft);
  if (makeType === Practice.finish) {
    if (!workshop.practice) refuse('练习已经结束');
    // The price depends on the seconds left, so it has to be worked out before the deadline is
    // moved.
    const costNum = practicePrice(secondsTo(workshop.practiceEnds));
    take(player, inGold(costNum));
    // With the deadline at this moment nothing is left to wait for, and `settled` credits the
    // experience at once.
    workshop.practiceEnds = now();
    settled(player, craft);
    return { remainTime: 0, costNum };
  }
  const { runs } = practices[makeType] ?? refuse('请求无法读取');
  const { add_cons, cd, exp } = masterOf(craft, workshop);
  if (workshop.practice) refuse('练习尚未结束');
  if (!exp) refuse('city_fulllevel');
  // Paid before the practice is stored, so a refused payment starts nothing. Cost and time both
  // grow with `runs`: a `cd` of 60 and 3 runs take 180 seconds.
  take(player, add_cons, runs);
  Object.assign(workshop, { practice: makeType, practiceEnds: now() + cd * runs });
  // The third comma-separated field of `add_cons` is the number for one run; 50 there and 3 runs
  // are reported as 150.
  return { remainTime: cd * runs, costNum: Number(add_cons.split(',')[2]) * runs };
}

handle(city.getBlacksmithUpgrade, ({ makeType }, player) => practise(player, forge, makeType));
handle(city.getDrugstoreUpgrade, ({ makeType }, player) => practise(player, sealWorkshop, makeType));

// The stations

const idle: Job = { recipe: 0, pieces: 0, ends: 0 };

/**
 * A station without a job is shown through `idle`, with zeros throughout. A finished job also has
 * no time left but keeps its recipe in `itemId`, which tells the two apart.
 */
function stationsOf(player: Player, { of, recipes }: Craft) {
  const { stations, jobs } = of(player);
  return stations.map((station) => {
    const { recipe, ends } = jobs[station] ?? idle;
    const remainTime = secondsTo(ends);
    const drawItemId = recipes[recipe]?.make_id ?? 0;
    return { station, isMaking: Number(remainTime > 0), remainTime, itemId: recipe, drawItemId };
  });
}

/**
 * `makingNum` counts finished jobs too, because an entry goes away only when `collect` has given
 * its last piece.
 */
const roomInfo = (player: Player, craft: Craft) => ({
  makingNum: Object.keys(craft.of(player).jobs).length,
  learnedDrawId: craft.of(player).learnt.join(),
});

handle(city.getBlacksmithInfo, (_request, player) => ({
  ...roomInfo(player, forge),
  tripodInfo: stationsOf(player, forge).map(
    ({ station, ...job }) => new TripodInfo({ tripodId: station, ...job }),
  ),
}));
handle(city.getDrugstoreInfo, (_request, player) => ({
  ...roomInfo(player, sealWorkshop),
  furnaceInfo: stationsOf(player, sealWorkshop).map(
    ({ station, ...job }) => new FurnaceInfo({ furnaceId: station, ...job }),
  ),
}));

interface Order {
  station: number;
  itemId: number;
  drawItemId: number;
  makeNum: number;
}

/**
 * Checks everything before taking the cost, so a refused order changes nothing.
 */
function make(player: Player, craft: Craft, { station, itemId, drawItemId, makeNum }: Order) {
  const workshop = opened(player, craft);
  const row = craft.recipes[itemId] ?? refuse('请求无法读取');
  // Written as a negated range so that NaN is refused as well; two separate comparisons joined by
  // "or" would let it through.
  if (row.make_id !== drawItemId || !(makeNum >= 1 && makeNum <= MOST_MADE)) refuse('请求无法读取');
  if (!workshop.learnt.includes(row.make_id)) refuse('尚未学会制作方法');
  if (workshop.level < row.need_mlevel) refuse('工匠等级不足');
  if (!workshop.stations.includes(station)) refuse('工坊里没有这件器具');
  // A finished job blocks its station too, until all its pieces are fetched.
  if (workshop.jobs[station]) refuse('该器具正在使用');
  take(player, row.make_cost, makeNum);
  const remainTime = row.cd * makeNum;
  // The outcome is rolled now, not when the time is up; the cost was taken for failing pieces as
  // well.
  workshop.jobs[station] = {
    recipe: itemId,
    pieces: successes(row, station, makeNum),
    ends: now() + remainTime,
  };
  return { remainTime, chance: chanceAt(row, station) };
}

/**
 * Finds the station's entry in a list such as `101,80|102,95`, where station 102 gets 95. The
 * comma in the prefix keeps station 10 from matching 101. A station that isn't listed has chance
 * 0.
 */
const chanceAt = ({ make_rate }: Recipe, station: number): number =>
  Number(
    make_rate
      .split('|')
      .find((rate) => rate.startsWith(`${station},`))
      ?.split(',')[1] ?? 0,
  );

/** Not all that is begun succeeds, but never nothing. */
function successes(row: Recipe, station: number, count: number): number {
  const chance = chanceAt(row, station);
  // Each piece rolls for itself, from 0 up to but not including 100, so a chance of 100 can't
  // fail. `Array.from` fills the entries; `filter` would skip the holes of a bare `Array(count)`.
  return Math.max(1, Array.from({ length: count }).filter(() => Math.random() * 100 < chance).length);
}

handle(city.getBlacksmithMake, ({ tripodId: station, ...order }, player) =>
  make(player, forge, { station, ...order }),
);
handle(city.getDrugstoreMake, ({ furnaceId: station, ...order }, player) =>
  make(player, sealWorkshop, { station, ...order }),
);

/** Gives what is ready. What finds no room in the bag stays at the station. */
function collect(player: Player, craft: Craft, station: number) {
  const { jobs } = craft.of(player);
  const job = jobs[station] ?? refuse('没有可领取的物品');
  if (secondsTo(job.ends)) refuse('制作尚未完成');
  // With 5 pieces and room for 3, 3 are given and 2 stay, and the station remains taken.
  const num = Math.min(job.pieces, roomFor(player, kindOf(craft.makes)));
  // A stored job has at least one piece, so this can only mean a lack of room.
  if (num < 1) refuse('格位不足，请先扩充或分解');
  job.pieces -= num;
  if (!job.pieces) delete jobs[station];
  return { values: giveMade(player, amount(craft.makes, job.recipe, num)) };
}

handle(city.getBlacksmithReward, ({ tripodId }, player) => collect(player, forge, tripodId));
handle(city.getDrugstoreReward, ({ furnaceId }, player) => collect(player, sealWorkshop, furnaceId));

handle(city.getMakeQuick, ({ type, quickId }, player) => {
  const craft = { 1: forge, 2: sealWorkshop }[type] ?? refuse('请求无法读取');
  const job = craft.of(player).jobs[quickId];
  const left = job ? secondsTo(job.ends) : 0;
  // A missing job and a finished one are refused alike, before anything is paid.
  if (!job || !left) return refuse('制作已经完成');
  take(player, inGold(jobPrice(left)));
  // Only ends the waiting; the pieces still have to be fetched through `collect`.
  job.ends = now();
});

/** Whether something that was made waits to be fetched. */
export const hasFinished = (player: Player): boolean =>
  [forge, sealWorkshop].some((craft) =>
    Object.values(craft.of(player).jobs).some(({ ends }) => ends <= now()),
  );
