import { REST, Stage } from '#data/championship';
import { GuessInfo, PinnacleGuessInfo } from '#data/messages/modules/championGame';
import { now } from '../core/clock';
import { refuse } from '../core/handlers';
import { type Player, record, type World } from '../core/state';
import { sendMail } from '../mail';
import { fieldOf, matchAt, roundsOf, type Season, strengthIn } from './brackets';
import { afterRound, divisionOf, seasonOf, shownSeason } from './championship';
import { guessPhaseOf, moment } from './clock';
import { chance, DIVISIONS, odds } from './field';
import { battlesOf, sideOf } from './messages';

interface Guess {
  /** The season, the round and the place of the match in it. */
  start: number;
  round: number;
  place: number;
  /** Who is to win, what was bet on it, and what each coin brings then. */
  on: number;
  coins: number;
  rate: number;
  isSettled: boolean;
}

/** Every season begins with at least so many coins. */
const PURSE = 500;
const REMEMBERED = 20;
/** What all bets together get back, and what a single coin brings at least and at most. */
const SHARE = 0.95;
const [LEAST, MOST] = [1.1, 9.9];

const kept = record('championshipGuesses', () => ({ start: 0, coins: 0, guesses: [] as Guess[] }));

function purseOf(player: Player): ReturnType<typeof kept> {
  const purse = kept(player);
  const { start } = seasonOf(player.world);
  if (purse.start !== start) Object.assign(purse, { start, coins: Math.max(purse.coins, PURSE) });
  return purse;
}

export const coinsOf = (player: Player): number => purseOf(player).coins;

/** The round whose match is told: the one that can be guessed, or the one that is being fought. */
function roundNow(season: Season): number | undefined {
  const { stage, phase, open } = moment();
  return stage > Stage.preliminary && phase > REST ? (open ?? roundsOf(season) - 1) : undefined;
}

const guessOn = ({ guesses }: ReturnType<typeof kept>, season: Season, round: number): Guess | undefined =>
  guesses.find((guess) => guess.start === season.start && guess.round === round);

/** Whether anybody has bet in this season. */
export const hasGuesses = ({ players }: World, { start }: Season): boolean =>
  Array.from(players.values(), kept).some(({ guesses }) => guesses.some((guess) => guess.start === start));

/** Which match of a round a player can guess: the one that is the most open, but never an own one. */
function matchFor(player: Player, season: Season, round: number): number | undefined {
  const guess = guessOn(purseOf(player), season, round);
  if (guess) return guess.place;
  const matches = fieldOf(season, round).length / 2;
  // The divisions fight among themselves first.
  const count = Math.max(1, matches / DIVISIONS);
  const places =
    matches >= 2 * DIVISIONS
      ? Array.from({ length: count }, (_, index) => divisionOf(player) * count + index)
      : Array.from({ length: matches }, (_, index) => index);
  return places
    .filter((place) => !matchAt(season, round, place).sides.includes(player.id))
    .map((place) => ({ place, distance: Math.abs(0.5 - chanceAt(season, round, place)) }))
    .toSorted((one, other) => one.distance - other.distance)[0]?.place;
}

/** How likely the first side of a match wins. */
function chanceAt(season: Season, round: number, place: number): number {
  const [one, other] = matchAt(season, round, place).sides;
  return odds(strengthIn(season, one), strengthIn(season, other));
}

const rateOf = (likely: number): number =>
  Math.round(Math.min(Math.max(SHARE / likely, LEAST), MOST) * 10) / 10;

/** Spectators of other servers bet, too. */
const crowdAt = (season: Season, round: number, place: number): number =>
  20_000 + Math.round(60_000 * chance(season.seed, round, place));

/** What a match looks like to those who guess. */
function describe(player: Player, season: Season, round: number, place: number): GuessInfo {
  const { world } = player;
  const match = matchAt(season, round, place);
  const guess = guessOn(purseOf(player), season, round);
  const likely = chanceAt(season, round, place);
  const { next, open } = moment();
  const side = (index: 0 | 1): PinnacleGuessInfo => {
    const id = match.sides[index];
    const share = index === 0 ? likely : 1 - likely;
    const real = Array.from(world.players.values(), (one) => guessOn(kept(one), season, round)).filter(
      (one) => one?.place === place && one.on === id,
    );
    return new PinnacleGuessInfo({
      ...sideOf(world, season, id, match),
      odds: rateOf(share).toFixed(1),
      betPeople: real.length,
      allBetNum:
        Math.round(crowdAt(season, round, place) * share) +
        real.reduce((sum, one) => sum + (one?.coins ?? 0), 0),
    });
  };
  const { stage, phase } = guessPhaseOf(round);
  return new GuessInfo({
    curStage: stage,
    smallStage: phase,
    winId: match.winner,
    atkInfo: side(0),
    defInfo: side(1),
    betPlayer: guess?.on ?? 0,
    betNum: guess?.coins ?? 0,
    remainTime: open === round ? next - now() : 0,
    pinnacleBattleInfo: battlesOf(world, season, match),
  });
}

/** The match that the player can guess now, or watch. */
export function openGuess(player: Player): GuessInfo | undefined {
  const season = seasonOf(player.world);
  const round = roundNow(season);
  const place = round === undefined ? undefined : matchFor(player, season, round);
  return place === undefined ? undefined : describe(player, season, round!, place);
}

/** All guesses of the season that can be seen, the last one first. */
export function guessesOf(player: Player): GuessInfo[] {
  const season = shownSeason(player.world);
  return purseOf(player)
    .guesses.filter(({ start }) => start === season.start)
    .map(({ round, place }) => describe(player, season, round, place))
    .toReversed();
}

/** Whether there is a match on which the player has not bet yet, but could. */
export function canGuess(player: Player): boolean {
  const season = seasonOf(player.world);
  const { open } = moment();
  const purse = purseOf(player);
  if (open === undefined || purse.coins <= 0 || guessOn(purse, season, open)) return false;
  return matchFor(player, season, open) !== undefined;
}

export function bet(player: Player, on: number, coins: number): void {
  const season = seasonOf(player.world);
  const { open } = moment();
  const purse = purseOf(player);
  if (open === undefined) refuse('已过下注时间');
  if (guessOn(purse, season, open)) refuse('您已下注过');
  const place = matchFor(player, season, open);
  const side = place === undefined ? -1 : matchAt(season, open, place).sides.indexOf(on);
  if (place === undefined || side < 0) refuse('该场比赛不能竞猜');
  if (coins < 1 || coins > purse.coins) refuse('竞猜币不足');
  const likely = chanceAt(season, open, place);
  const rate = rateOf(side === 0 ? likely : 1 - likely);
  purse.coins -= coins;
  purse.guesses.push({ start: season.start, round: open, place, on, coins, rate, isSettled: false });
  purse.guesses = purse.guesses.slice(-REMEMBERED);
}

afterRound.push((world, season, round) => {
  for (const player of world.players.values()) {
    const guess = guessOn(kept(player), season, round);
    if (!guess || guess.isSettled) continue;
    guess.isSettled = true;
    const match = matchAt(season, round, guess.place);
    const [winner, loser] = match.sides.toSorted((one) => (one === match.winner ? -1 : 1));
    const names = [winner, loser].map((id) => sideOf(world, season, id!, match).nickname);
    // Rounded up: a single coin has to win something, too.
    const won = match.winner === guess.on ? Math.ceil((guess.coins * Math.round(guess.rate * 10)) / 10) : 0;
    kept(player).coins += won;
    const what = won ? `你猜中了，获得${won}竞猜币。` : `你没有猜中，失去了${guess.coins}竞猜币。`;
    sendMail(player, '冠军赛竞猜', `${names[0]}战胜了${names[1]}，${what}`);
  }
});
