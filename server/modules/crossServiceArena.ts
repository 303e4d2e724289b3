/*
 * Keeps a weekly points ladder on which real players stand among the invented `foreigners`. Points
 * of real players are stored for the world, while those of invented ones are worked out from the
 * season's progress whenever `ranking` merges both. A player draws opponents from other servers
 * with `offer` and challenges one, and the fight's `decided` callback later books the points
 * through `win`. The main page, the ranking request and `win` call `week.settle` before they use
 * points, so that a season that is over gets paid and emptied first.
 */
import { amount, inSilver, list } from '#content/items';
import boxes from '#content/tables/JsonCrossArenaDailyBox';
import rewards from '#content/tables/JsonCrossArenaRankReward';
import { crossServiceArena } from '#data/addresses/crossServiceArena';
import { arenaPoints, boxSteps, challengePrestige } from '#data/arena';
import { BattleType } from '#data/battles';
import { CrossArenaRecord, CrossArenaValue, DailyBox } from '#data/messages/modules/crossServiceArena';
import { rowAt } from '#data/places';
import { Slot } from '#data/Slot';
import { rounds } from '../activities';
import { onceEach } from '../claims';
import { daily, now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record, type World } from '../core/state';
import { opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { type Fought, noteFight, opponentsFor } from '../ladder';
import { serverOf } from '../players/characters';
import { foreigners, lineUpOf, roleOf } from '../players/strangers';
import { payPlaces } from '../rankings';
import { give } from '../rewards';
import { season } from '../seasons';
import { dailyTries } from '../tries';

const GATE = 123;
const OFFERS = 3;
/**
 * Cuts only the list that is sent; the player's own place is looked up in the whole ranking.
 */
const SHOWN = 50;
/** Only the first places can be liked. */
const LIKED = 3;

const tries = dailyTries('crossArena', { free: 10, forSale: 10, price: 7023, slot: Slot.crossServerArena });

/**
 * Paid for each challenge that was started, whether it is won or lost.
 */
const forChallenge = list(amount('resource', 99907, challengePrestige), inSilver(10_000));
const forLike = inSilver(5000);

const State = { open: 1, met: 2 } as const;
/** How a fight is told in its record. */
const Result = { won: 1, lost: 2 } as const;

/**
 * Belongs to the player, not to the season: paying a season clears the points but leaves `best`
 * and the fights.
 */
const ownOf = record('crossArena', () => ({
  /** The best place ever; 0 before the first fight. */
  best: 0,
  fought: [] as (Fought & { win: number })[],
}));
/**
 * `offered` keeps opponents who were already met, so that `offer` can leave them out of the next
 * draw.
 */
const todayOf = daily('crossArenaDay', () => ({
  offered: [] as { id: number; isMet: boolean }[],
  fights: 0,
  liked: [] as number[],
}));
/** What real players have reached in this season, and how often anybody was liked. */
const pointsOf = record('crossArenaPoints', (_world: World) => ({ byId: {} as Record<number, number> }));
/**
 * Adds up across seasons; the payment of a season doesn't touch it.
 */
const likesOf = record('crossArenaLikes', (_world: World) => ({}) as Record<number, number>);

/**
 * Box ids start at 1 and `boxSteps` at 0, so box 2 opens once today's fights reach `boxSteps[1]`.
 */
const dailyBoxes = onceEach(
  'crossArenaBoxes',
  Object.fromEntries(Object.values(boxes).map(({ id, reward }) => [id, reward])),
  (player, id) => todayOf(player).fights >= boxSteps[id - 1]!,
  daily,
);

rounds.push({
  name: '跨服竞技',
  days: 1,
  // Boxes that were earned but not fetched are gathered here when the day's round closes.
  close: (player) => [
    { rewards: dailyBoxes.collect(player), text: '此前每日挑战的宝箱尚未领取，现已送达，请查收。' },
  ],
});

// The ranking

/** Sundays at 22:00. */
const EARLY = 2 * 3600;
/** What the strongest of the invented players wins every day. */
const MOST_A_DAY = 200;
/**
 * Besides setting the season's length it turns progress, a fraction, into a number of days in
 * `scoreOf`.
 */
const DAYS = 7;

const week = season('crossArenaWeek', {
  days: DAYS,
  early: EARLY,
  // Ranks with progress 1, so invented players are scored for all seven days, whatever the clock
  // says when the season is settled.
  pay(world) {
    payPlaces(world, ranking(world, 1), {
      title: '跨服竞技赛季奖励',
      text: (place) => `本赛季你在跨服竞技中排名第${place}，奖励请查收。`,
      rewardOf: (place) => rowAt(Object.values(rewards), place, (row) => row.ranking)?.rewards_item,
    });
    // Must come after the payment: without these points no real player would be in the ranking.
    pointsOf(world).byId = {};
  },
});

/** Invented players have always fought all that the days of the season allow, the stronger the better. */
function scoreOf(world: World, id: number, progress: number): number {
  // The position in `foreigners` stands for strength, the first being the strongest. An id that
  // isn't in the list belongs to a real player, whose stored points count.
  const index = foreigners.findIndex((one) => one.id === id);
  if (index < 0) return pointsOf(world).byId[id] ?? 0;
  const share = 1 - index / foreigners.length;
  // The current day counts in full: progress 0.5 gives 3 + 1 = 4 days. Progress 1 would give 8 and
  // is held at 7.
  const days = Math.min(Math.floor(progress * DAYS) + 1, DAYS);
  // Rounded up to whole multiples of what a lost fight brings, so the score could have been fought
  // for. If a loss brought 30, a share of 0.5 would need 100 / 30, rounded up to 4 fights, or 120
  // points a day.
  return days * Math.ceil((MOST_A_DAY * share) / arenaPoints.lost) * arenaPoints.lost;
}

/** Whoever has fought in this season takes part: each fight brings points. */
const fightersOf = (world: World): number[] =>
  Object.entries(pointsOf(world).byId).flatMap(([id, points]) => (points ? Number(id) : []));

/** Everybody who takes part, the first place first. */
function ranking(world: World, progress = week.progress()): number[] {
  const all = [...fightersOf(world), ...foreigners.map(({ id }) => id)];
  // Worked out once per id, because `scoreOf` searches the list of invented players and the sort
  // compares each id many times.
  const scores = new Map(all.map((id) => [id, scoreOf(world, id, progress)]));
  // The sort is stable, so on equal points real players stay ahead of invented ones, and among
  // real players the lower id comes first.
  return all.toSorted((one, other) => scores.get(other)! - scores.get(one)!);
}

/** 0 before the first fight. */
const placeOf = ({ world, id }: Player): number => ranking(world).indexOf(id) + 1;

/**
 * Called for defeats too, with fewer or other points. Settling comes first; otherwise points of
 * the new season could be added to the old one and cleared with it.
 */
function win(player: Player, points: number): void {
  const { world, id } = player;
  week.settle(world);
  const { byId } = pointsOf(world);
  byId[id] = (byId[id] ?? 0) + points;
  const place = placeOf(player);
  const own = ownOf(player);
  // A `best` of 0 means none yet and would win every minimum, so the place replaces it. Places 12,
  // 8 and 15 in turn leave 12, 8 and 8.
  own.best = Math.min(own.best || place, place);
}

/**
 * Builds an entry as this player sees it: `isWors` depends on the viewer's own likes of today.
 * `values` is spread last and can override any field.
 */
function shown(player: Player, id: number, values: Partial<CrossArenaValue>): CrossArenaValue {
  const { world } = player;
  const { nickname, level, fashionId, sex, battleNum, familyName, serverId } = roleOf(world, id)!;
  return new CrossArenaValue({
    arenaId: id,
    characterId: id,
    type: 1,
    nickname,
    level,
    fashionId,
    sex,
    battleNum,
    familyName,
    serverId,
    points: scoreOf(world, id, week.progress()),
    worsNum: likesOf(world)[id] ?? 0,
    isWors: Number(todayOf(player).liked.includes(id)),
    ...values,
  });
}

const ownEntry = (player: Player): CrossArenaValue =>
  shown(player, player.id, { rank: placeOf(player), rankTop: ownOf(player).best });

// Requests

function offer(player: Player): void {
  const current = todayOf(player);
  const { world } = player;
  // The player shares a server with themselves, so this also keeps them out of their own offer.
  const isForeign = ({ serverId }: { serverId: number }): boolean => serverId !== serverOf(player);
  const field = {
    invented: foreigners.filter(isForeign),
    real: fightersOf(world).filter((id) => isForeign(roleOf(world, id)!)),
    except: current.offered.map(({ id }) => id),
  };
  // Replaces the whole offer, including opponents who weren't met yet.
  current.offered = opponentsFor(player, OFFERS, field).map((id) => ({ id, isMet: false }));
}

handle(crossServiceArena.getCrossServiceArena, (_request, player) => {
  week.settle(player.world);
  const current = todayOf(player);
  // `every` is true for an empty list, so this draws the first opponents of a day as well as new
  // ones after all have been met.
  if (current.offered.every(({ isMet }) => isMet)) offer(player);
  const { left, purchases } = tries.of(player);
  const all = ranking(player.world);
  return {
    openState: 1,
    boxPro: current.fights,
    fightNumFree: left,
    remainBuyNum: purchases,
    dailyBox: dailyBoxes.rows(player).map(({ id, state }) => new DailyBox({ boxId: id, boxState: state })),
    fightList: current.offered.map(({ id, isMet }) =>
      shown(player, id, {
        rank: all.indexOf(id) + 1,
        state: isMet ? State.met : State.open,
        heroPids: lineUpOf(player.world, id)
          .map(({ pid }) => pid)
          .join(),
      }),
    ),
    mineInfo: ownEntry(player),
  };
});

handle(crossServiceArena.getCrossServiceArenaRefersh, (_request, player) => offer(player));

handle(crossServiceArena.getCrossServiceArenaChallenge, ({ playerArenaId: id, cpid }, player) => {
  requireOpen(player, GATE);
  const own = ownOf(player);
  // Only an offered opponent who wasn't met yet counts. The found entry is the stored object, so
  // marking it below changes the offer itself.
  const opponent = todayOf(player).offered.find((one) => one.id === id && !one.isMet);
  if (!opponent) return refuse('crossservicearena_notoffered');
  const order = {
    battleType: BattleType.crossServerArena,
    chosen: cpid,
    enemy: opponentOf(player.world, id)!,
    // `key` is declared further down, so this may run only after `spendOn` has returned it;
    // reading it earlier would throw.
    decided(won: boolean) {
      win(player, won ? arenaPoints.won : arenaPoints.lost);
      noteFight(own, { time: now(), win: won ? Result.won : Result.lost, key, other: id });
      return '';
    },
  };
  const key: string = tries.spendOn(player, () => fights.start(player, order));
  // Reached only once the fight has started, so a refused start leaves the opponent open and
  // doesn't count towards the boxes.
  opponent.isMet = true;
  todayOf(player).fights += 1;
  return { values: give(player, forChallenge) };
});

handle(crossServiceArena.getCrossServiceArenaBoxReward, ({ boxId }, player) => ({
  values: dailyBoxes.claim(player, boxId),
}));

handle(crossServiceArena.getCrossServiceArenaBuy, ({ buyNum }, player) => {
  requireOpen(player, GATE);
  tries.buy(player, buyNum);
  return { bnum: tries.of(player).purchases };
});

handle(crossServiceArena.getCrossServiceArenaRank, (_request, player) => {
  week.settle(player.world);
  return {
    mineInfo: ownEntry(player),
    rankInfo: ranking(player.world)
      .slice(0, SHOWN)
      .map((id, index) => shown(player, id, { rank: index + 1 })),
  };
});

handle(crossServiceArena.getCrossServiceArenaWors, ({ arenaPid }, player) => {
  const { liked } = todayOf(player);
  const likes = likesOf(player.world);
  if (!ranking(player.world).slice(0, LIKED).includes(arenaPid)) refuse('该玩家不存在');
  // The first three places can change during a day. The count keeps newcomers there from bringing
  // the player more than three likes.
  if (liked.includes(arenaPid) || liked.length >= LIKED) refuse('crossservicearena_gived');
  liked.push(arenaPid);
  likes[arenaPid] = (likes[arenaPid] ?? 0) + 1;
  return { values: give(player, forLike) };
});

// Name, level and server are looked up at each request, so old fights show the opponent as they
// are now.
handle(crossServiceArena.getCrossServiceArenaRecord, (_request, player) => ({
  record: ownOf(player).fought.map(({ time, win: result, key, other }) => {
    const { nickname: nickName, level, fashionId, serverId } = roleOf(player.world, other)!;
    return new CrossArenaRecord({
      fightTime: onClocks(time),
      win: result,
      battleKey: key,
      nickName,
      level,
      fashionId,
      serverId,
      arenaId: other,
      characterId: other,
    });
  }),
}));
