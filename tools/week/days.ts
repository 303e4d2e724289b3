import { FLOOR_BASE } from '#data/floors';
import { floorCount } from '#content/floors';
import { global } from '#data/addresses/global';
import { hangupThree } from '#data/addresses/hangupThree';
import { World } from '#server/core/state';
import { floorLineUp } from '#server/fight/floors';
import { powerOfLineUp } from '#server/fight/lineUps';
import { floorOf, floorsWon } from '#server/floors';
import { startNewPlayer } from '#server/players/newPlayer';
import { Bot, type Goods, type Purse } from './Bot';
import { challenges } from './challenges';
import { claims } from './claims';
import { helpGuild } from './guild';
import type { Habits } from './habits';
import { visitSites } from './sites';
import { tendTown } from './town';
import { invest, polish, recruit, train } from './training';

/** How a player stands at the end of a day. */
export interface Day {
  day: number;
  level: number;
  floors: number;
  /** With what the player fights, and who holds the next floor. */
  power: number;
  enemy: number;
  /** Rounds of the day's fights for floors: the middle one and the longest. */
  rounds: [middle: number, longest: number];
  lost: number;
  gold: number;
  silver: number;
  heroes: number;
  accounts: Record<string, Purse>;
  /** What has come in and what was used, of resources and items, and what lies there in the evening. */
  income: Goods;
  used: Goods;
  left: Goods;
}

const MORNING = 9;

/** Lets somebody new play for so many days. The first begins in the morning with an hour without a break. */
export function* play(role: number, habits: Habits, days: number): Generator<Day> {
  const bot = new Bot(new World().addPlayer(), habits);
  startNewPlayer(bot.player, { nickname: '试玩', sex: 1, role });
  bot.leaveUntil(MORNING);
  bot.ask(global.createGift);
  for (let day = 1; day <= days; day += 1) {
    const fights: Fight[] = [];
    if (day === 1)
      for (let minutes = 0; minutes < 60; minutes += 10) {
        fights.push(...sit(bot));
        bot.wait(600);
      }
    for (const hour of habits.hours) {
      if (day === 1 && hour <= MORNING) continue;
      bot.leaveUntil(hour);
      fights.push(...sit(bot));
    }
    yield standing(bot, day, fights);
    Object.assign(bot, { accounts: {}, income: {}, used: {} });
  }
}

type Fight = NonNullable<ReturnType<Bot['fight']>>;

/** One visit: takes what waits, tries the floors, and trains in between for as long as it helps. */
function sit(bot: Bot): Fight[] {
  const fights: Fight[] = [];
  bot.ask(hangupThree.getHangupInfo);
  for (const visit of [...challenges, visitSites, helpGuild]) if (bot.cares()) visit(bot);
  for (let tries = 0; tries < 100; tries += 1) {
    fights.push(...march(bot));
    for (const claim of claims) if (bot.cares()) claim(bot);
    invest(bot);
    recruit(bot);
    if (bot.cares()) tendTown(bot);
    if (![train(bot), polish(bot)].includes(true)) break;
  }
  return fights;
}

/** From floor to floor until one is lost. */
function march(bot: Bot): Fight[] {
  const fights: Fight[] = [];
  while (floorsWon(bot.player) < floorCount) {
    const fought = bot.fight(hangupThree.hangupFloorFight, { floor: floorOf(bot.player), difficulty: 1 });
    if (fought) fights.push(fought);
    if (!fought?.won) break;
    bot.ask(hangupThree.getHangupFloorGift, { star: floorsWon(bot.player) });
  }
  return fights;
}

function standing(bot: Bot, day: number, fights: readonly Fight[]): Day {
  const { level, battleNum: power, gold, silver } = bot.profile;
  const floors = floorsWon(bot.player);
  const rounds = fights.map((one) => one.rounds).toSorted((one, other) => one - other);
  return {
    day,
    level,
    floors,
    power,
    gold,
    silver,
    accounts: bot.accounts,
    income: bot.income,
    used: bot.used,
    left: bot.goods(),
    enemy: powerOfLineUp(floorLineUp(FLOOR_BASE + Math.min(floors + 1, floorCount))),
    rounds: [rounds[Math.floor(rounds.length / 2)] ?? 0, rounds.at(-1) ?? 0],
    lost: fights.filter(({ won }) => !won).length,
    heroes: bot.heroes,
  };
}
