import rewards from '#content/tables/JsonOreholeRank';
import { rowAt } from '#data/places';
import { midnight, now } from '../core/clock';
import { record, type World } from '../core/state';
import { type Attacker, attackers, type Damage, payPlaces, strike } from '../rankings';
import { season } from '../seasons';
import { minersOf } from './miners';

/** What players are ranked by: the gold that their mines brought, mines that they took, and attacks that they beat off. */
export const Feat: Readonly<Record<'gold' | 'taken' | 'withstood', number>> = {
  gold: 1,
  taken: 2,
  withstood: 3,
};

/** What the best invented player of each region reaches in a day. */
const best: Readonly<Record<number, readonly number[]>> = {
  [Feat.gold]: [16, 40, 70],
  [Feat.taken]: [4, 6, 8],
  [Feat.withstood]: [3, 5, 7],
};
const COMPETING = 12;
const DAY = 24 * 3600;

/** Of real players, by "kind_region". */
type Feats = Record<string, Damage>;

const kept = record('mineFeats', (_world: World) => ({ feats: {} as Feats }));

const day = season('mineDay', {
  days: 1,
  pay(world) {
    const { feats } = kept(world);
    kept(world).feats = {};
    for (const region of [1, 2, 3]) pay(world, feats, region);
  },
});

/** Those of today. */
function featsOf(world: World): Feats {
  day.settle(world);
  return kept(world).feats;
}

function pay(world: World, feats: Feats, region: number): void {
  const rows = Object.values(rewards).filter(({ belong }) => belong === region);
  const winners = rank(world, feats, Feat.gold, region, 1).map(({ role }) => role.id);
  payPlaces(world, winners, {
    title: '矿场排行奖励',
    text: (place) => `你在矿场排行中名列第${place}，每日奖励请查收。`,
    rewardOf: (place) => rowAt(rows, place, ({ ranking }) => ranking)?.reward,
  });
}

/** Invented players gain theirs little by little: `share` is how much of the day has gone by. */
function rank(world: World, feats: Feats, kind: number, region: number, share: number): Attacker[] {
  const most = best[kind]![region - 1]!;
  const invented = minersOf[region]!.slice(0, COMPETING).map(
    ({ id }, index) => [id, Math.floor((most * share * (COMPETING - index)) / COMPETING)] as const,
  );
  const reached = Object.fromEntries(invented.filter(([, value]) => value > 0));
  return attackers(world, { ...reached, ...feats[`${kind}_${region}`] });
}

export const rankingOf = (world: World, kind: number, region: number): Attacker[] =>
  rank(world, featsOf(world), kind, region, (now() - midnight()) / DAY);

export function noteFeat(world: World, kind: number, region: number, id: number, value = 1): void {
  if (world.players.has(id) && value > 0) strike((featsOf(world)[`${kind}_${region}`] ??= {}), id, value);
}
