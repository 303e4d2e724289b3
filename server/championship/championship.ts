import rewards from '#content/tables/JsonPinnacleReward';
import { Stage } from '#data/championship';
import { rowAt } from '#data/places';
import { profileOf } from '../core/profile';
import { type Player, record, type World } from '../core/state';
import { type LineUp, lineUpOf, opponentOf } from '../fight/lineUps';
import { restaging } from '../fight/replays';
import { isOpenFor } from '../gates';
import { placeOf } from '../ladder';
import { contestantIds, serverOf } from '../players/characters';
import { foreigners } from '../players/strangers';
import { payPlaces } from '../rankings';
import { endsSince } from '../seasons';
import {
  fieldOf,
  giveSeats,
  likelyWinner,
  type Match,
  matchesOf,
  membersOf,
  roundsOf,
  type Season,
  standingOf,
  strengthIn,
} from './brackets';
import { moment, PRELIMINARY } from './clock';
import { chance, DIVISIONS, SEATS } from './field';
import { type Game, play } from './match';

/** What opens the championship. */
export const GATE = 126;
/** So many of the ladder may take part. */
const INVITED = 100;
const FIGHTS = PRELIMINARY + Math.log2(DIVISIONS * SEATS);
/** Each rival of the preliminary is one of so many who are next to each other by strength. */
const CHOICE = 3;
const DAYS = 7;
const WEEK = DAYS * 24 * 3600;
const title = '巅峰冠军赛';

const newSeason = (start = moment().start): Season => ({
  start,
  seed: Math.floor(Math.random() * 2 ** 31),
  decided: 0,
  members: {},
  matches: [],
  isSeated: false,
});

const kept = record('championship', (_world: World) => ({
  first: moment().start,
  current: newSeason(),
  previous: undefined as Season | undefined,
}));

/** What the seasons have brought a player. */
export const careerOf = record('championshipCareer', () => ({
  /** The best final place, 0 for none. */
  best: 0,
  /** Of the last season, while the player has not read of it. */
  result: undefined as { rank: number; matchNum: number; winNum: number } | undefined,
}));

/** The best place that a player has come to, also in the season that is still fought; 0 for none. */
export function bestPlaceOf(player: Player): number {
  const { best } = careerOf(player);
  const place = placeIn(seasonOf(player.world), player.id);
  return best && place ? Math.min(best, place) : best || place;
}

/** Whoever is still in has at least the last place of those who are. */
function placeIn(season: Season, id: number): number {
  if (!season.isSeated) return 0;
  const left = fieldOf(season, roundsOf(season));
  return left.includes(id) ? left.length : standingOf(season).indexOf(id) + 1;
}

/** Run when a round, counted from 0, has been decided. */
export const afterRound: ((world: World, season: Season, round: number) => void)[] = [];

/** The season as it stands now: what is due has been fought, and all before it have been paid, whoever was there. */
export function seasonOf(world: World): Season {
  const all = kept(world);
  const { start, begun, stage } = moment();
  for (const end of endsSince(all.current.start, DAYS)) {
    decide(world, all.current, FIGHTS);
    pay(world, all.current);
    all.previous = all.current;
    all.current = newSeason(end);
  }
  // Of a very long absence only the first ones count.
  if (all.current.start < start) all.current = newSeason();
  decide(world, all.current, begun);
  if (stage > Stage.preliminary) giveSeats(all.current);
  return all.current;
}

/** The season whose places can be seen: until the rounds of this one begin, the last one. */
export function shownSeason(world: World): Season {
  const current = seasonOf(world);
  return current.isSeated ? current : (kept(world).previous ?? current);
}

/** Counted from 1. */
export const numberOf = (world: World, { start }: Season): number =>
  Math.round((start - kept(world).first) / WEEK) + 1;

/** Counted from 0. Players of one server meet in one division. */
export const divisionOf = (player: Player): number => (serverOf(player) - 1) % DIVISIONS;

/** Whoever comes far enough before the preliminary is over takes part. */
export function invite(player: Player): void {
  if (moment().stage <= Stage.preliminary) enrol(player);
}

function enrol(player: Player): void {
  const place = placeOf(player.world, player.id);
  if (isOpenFor(player, GATE) && place > 0 && place <= INVITED) join(kept(player.world).current, player);
}

export function join({ members }: Season, player: Player): void {
  if (members[player.id]) return;
  const team = lineUpOf(player);
  if (team.heroes.length) members[player.id] = { team, division: divisionOf(player) };
}

function decide(world: World, season: Season, fights: number): void {
  while (season.decided < fights) {
    const fight = season.decided;
    // Also when everybody was away on that day.
    if (fight < PRELIMINARY) for (const player of world.players.values()) enrol(player);
    else giveSeats(season);
    for (const id of membersOf(season)) fightNext(world, season, id);
    season.decided += 1;
    if (fight >= PRELIMINARY) for (const follow of afterRound) follow(world, season, fight - PRELIMINARY);
  }
}

/**
 * Lets a real player fight, unless that is done or the player is out. What nobody could watch any more is decided as among
 * invented players: all fights of two months would keep the server busy for long.
 */
function fightNext(world: World, season: Season, id: number): void {
  const { decided: fight, matches } = season;
  if (matches.some((match) => match.fight === fight && match.sides.includes(id))) return;
  const other = fight < PRELIMINARY ? rivalOf(season, id) : neighbourOf(season, id);
  if (other === undefined) return;
  const sides = [id, other] as const;
  const real = sides.filter((side) => season.members[side]);
  const teams = Object.fromEntries(real.map((side) => [side, season.members[side]!.team]));
  const match = { fight, sides, teams, winner: 0 };
  const isPast = season.start < moment().start;
  const winner = isPast ? likelyWinner(season, fight, sides) : gamesOf(world, season, match).at(-1)!.winner;
  matches.push({ ...match, winner });
}

/**
 * One of the four rivals is stronger than the player, the others are somewhat weaker. Those who come through are the best of a
 * division: weaker players meet others, too.
 */
function rivalOf(season: Season, id: number): number {
  const { division } = season.members[id]!;
  const own = strengthIn(season, id);
  const best = contestantIds.slice(division * SEATS, (division + 1) * SEATS);
  const others = [...best, ...foreigners.map((one) => one.id)]
    .map((other) => ({ other, strength: strengthIn(season, other) }))
    .filter(({ strength }, index) => index < SEATS || strength < own)
    .toSorted((one, next) => next.strength - one.strength);
  const stronger = others.filter(({ strength }) => strength > own).length;
  const step = ((season.seed + season.decided) % PRELIMINARY) - 1;
  const place = stronger + CHOICE * step + Math.floor(CHOICE * chance(season.seed, season.decided, id));
  return others[Math.min(Math.max(place, 0), others.length - 1)]!.other;
}

function neighbourOf(season: Season, id: number): number | undefined {
  const field = fieldOf(season, season.decided - PRELIMINARY);
  const place = field.indexOf(id);
  return place < 0 ? undefined : field[place ^ 1];
}

/** The team with which somebody fights, or has fought a match; under the name that the player has now. */
export function teamOf(world: World, season: Season, id: number, match?: Match): LineUp {
  const fought = season.matches.find(({ fight, sides }) => fight === match?.fight && sides.includes(id));
  const team = fought?.teams[id] ?? season.members[id]?.team;
  return team ? { ...team, nickname: profileOf(world.players.get(id)!).nickname } : opponentOf(world, id)!;
}

/** The fights of a match, which can be watched from then on. */
export function gamesOf(world: World, season: Season, match: Match): Game[] {
  const { fight, sides, winner } = match;
  const [one, other] = sides.map((id) => teamOf(world, season, id, match)) as [LineUp, LineUp];
  return play(`${season.seed}-${fight}-${sides[1]}`, [one, other], winner || undefined);
}

restaging.push((world, key) => {
  const [, one, seed, fight] = /^\d+_(\d+)_(\d+)-(\d+)-/.exec(key)?.map(Number) ?? [];
  const { current, previous } = kept(world);
  const season = [current, previous].find((known) => known?.seed === seed);
  const match = season && matchesOf(season, one!).find((known) => known.fight === fight);
  if (match) gamesOf(world, season, match);
});

function pay(world: World, season: Season): void {
  const seated = standingOf(season);
  const all = [...seated, ...membersOf(season).filter((id) => !seated.includes(id))];
  for (const id of membersOf(season)) {
    const career = careerOf(world.players.get(id)!);
    const rank = all.indexOf(id) + 1;
    const matches = matchesOf(season, id);
    const winNum = matches.filter(({ winner }) => winner === id).length;
    if (rank <= seated.length) career.best = Math.min(career.best || rank, rank);
    career.result = { rank, matchNum: matches.length, winNum };
  }
  payPlaces(world, all, {
    title,
    text: (place) => `本赛季${title}已落幕，你最终排名第${place}，奖励请查收。`,
    rewardOf: (place) => rowAt(Object.values(rewards), place, ({ ranking }) => ranking)?.rewards_item,
  });
}
