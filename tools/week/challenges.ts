/*
 * Plays the fights and errands of a day for a Bot, which sends the requests and keeps the
 * accounts. Most steps read the current state with bot.ask, choose a target and fight it, and
 * fightOn repeats that until nothing more can be begun. A refused request comes back as undefined,
 * which is why the replies are read with empty defaults.
 */
import { kindOf } from '#content/items';
import errandRows from '#content/tables/JsonExpedition';
import heroRows from '#content/tables/JsonHero';
import { arena } from '#data/addresses/arena';
import { boss } from '#data/addresses/boss';
import { crossServiceArena } from '#data/addresses/crossServiceArena';
import { dailyTreasure } from '#data/addresses/dailyTreasure';
import { expedition } from '#data/addresses/expedition';
import { explore } from '#data/addresses/explore';
import { global } from '#data/addresses/global';
import { mapBoss } from '#data/addresses/mapBoss';
import { passGame } from '#data/addresses/passGame';
import { rankMatch } from '#data/addresses/rankMatch';
import { trialTower } from '#data/addresses/trialTower';
import { ArenaEntry } from '#data/arena';
import { ErrandState, ErrandType } from '#data/errands';
import { stacksOf } from '#server/belongings/things';
import type { Bot } from './Bot';
import { idleHeroes } from './training';

/** Everything that the day offers to fight, and what heroes can be sent out for. */
export const challenges: ((bot: Bot) => void)[] = [
  (bot) => bot.repeat(explore.explorebutton, { isOne: 0 }),
  sendOut,
  (bot) => {
    for (const type of [1, 2, 3]) fightOn(() => bot.fight(dailyTreasure.challenge, { type }));
  },
  climb,
  fightWaves,
  climbLadder,
  (bot) => {
    for (const { bossPid } of (bot.ask(boss.getBoss)?.crusadeBossInfo ?? []).toReversed())
      fightOn(() => bot.fight(boss.getBossAttack, { bossPid }));
  },
  (bot) => fightOn(() => bot.fight(mapBoss.GetBossFight)),
  matchUp,
  contest,
  roam,
];

/** As often as it is possible, whether it is won or not. */
function fightOn(begin: () => unknown): void {
  // Calls begin at most 20 times. A lost fight still returns an object and goes on; only a falsy
  // result, such as a refusal, ends the loop.
  for (let fights = 0; fights < 20 && begin(); fights += 1);
}

function sendOut(bot: Bot): void {
  const { expeditionTaskInfo: errands = [] } = bot.ask(expedition.getHeroExpedition) ?? {};
  const done = errands.filter(({ state }) => state === ErrandState.done);
  for (const { taskPid } of done) bot.ask(expedition.getHeroExpeditionOperate, { order: 1, taskPid });
  for (const { taskPid, taskId, state } of errands.toReversed()) {
    if (state !== ErrandState.offered) continue;
    const { type, max, need_quality, race } = errandRows[taskId]!;
    if (type === ErrandType.fight) {
      if (bot.fight(expedition.getHeroExpeditionFight, { taskPid })?.won)
        bot.ask(expedition.getHeroExpeditionOperate, { order: 1, taskPid });
      continue;
    }
    // Asked anew for each errand, since accepting one can change who is idle. An errand without a
    // race takes heroes of any.
    const fitting = idleHeroes(bot).filter(({ id }) => {
      const { hero_quality, race_new } = heroRows[id]!;
      return hero_quality >= need_quality && (!race || race === race_new);
    });
    const sentHero = fitting.slice(0, max).map(({ pid }) => pid);
    bot.ask(expedition.getHeroExpeditionAccept, { taskPid, sentHero: sentHero.join() });
  }
}

function climb(bot: Bot): void {
  fightOn(() => {
    const floor = bot.ask(trialTower.trialTower)?.curFloor ?? 0;
    // Returns whether it was won, not the fight itself, so the first defeat ends the climb. The
    // floor is read again each time because a win can move it.
    return bot.fight(trialTower.challenge, { floor })?.won;
  });
}

const WAVES = 5;

function fightWaves(bot: Bot): void {
  fightOn(() => {
    const { bossId = 0 } = bot.ask(passGame.passBattleGetInfo) ?? {};
    let fought = bot.fight(passGame.passBattleFight, { bossId, waveNum: 1 });
    // Only the first wave decides whether another attempt follows. A defeat in wave 3 skips waves
    // 4 and 5 but still returns true; a refused first wave returns false and ends it.
    const hasBegun = fought !== undefined;
    for (let waveNum = 2; fought?.won && waveNum <= WAVES; waveNum += 1)
      fought = bot.fight(passGame.passBattleFight, { bossId, waveNum });
    return hasBegun;
  });
}

function climbLadder(bot: Bot): void {
  fightOn(() => {
    const { rank: mineRank = 0, list = [] } = bot.ask(arena.arena) ?? {};
    const ahead = list.filter(({ type, state }) => type && state === ArenaEntry.ahead);
    // Takes the last entry ahead that is weaker than the bot, or else the last one ahead. With
    // strengths 900, 450 and 700, a bot of 500 picks 450 and a bot of 400 picks 700.
    const next = ahead.findLast(({ battleNum }) => Number(battleNum) < bot.profile.battleNum) ?? ahead.at(-1);
    return next && bot.fight(arena.challenge, { id: next.arenaId, rank: next.rank, mineRank });
  });
}

/** Nobody else waits: an invented opponent comes after a few seconds. */
function matchUp(bot: Bot): void {
  fightOn(() => {
    if (!bot.ask(rankMatch.rankMatch)) return false;
    // Moves the mocked timers on, so no real time passes. The fight begins during this wait and
    // not in the reply, so watch has to pick it up, with its source named by hand.
    bot.wait(7);
    return bot.watch('rankMatch');
  });
}

function contest(bot: Bot): void {
  fightOn(() => {
    const { fightList = [] } = bot.ask(crossServiceArena.getCrossServiceArena) ?? {};
    // Undefined when no entry is left in this state, which ends fightOn.
    const [weakest] = fightList
      .filter(({ state }) => state === 1)
      .toSorted((one, other) => Number(one.battleNum) - Number(other.battleNum));
    return (
      weakest &&
      bot.fight(crossServiceArena.getCrossServiceArenaChallenge, { playerArenaId: weakest.arenaId })
    );
  });
  for (const boxId of [1, 2, 3, 4, 5]) bot.ask(crossServiceArena.getCrossServiceArenaBoxReward, { boxId });
}

/** Throws what lies there most, until one holds the hero: whoever misses can throw again. */
function capture(bot: Bot, id: number): void {
  const things = stacksOf(bot.player, kindOf('catchItem')).toSorted((one, other) => other.num - one.num);
  // Throws one kind until the server refuses it, then goes on to the next; a set flag ends the
  // whole capture. With 12 of one kind and 3 of another, the 12 go first.
  for (const { id: itemId } of things)
    for (let thrown; (thrown = bot.ask(global.catchMonster, { id, itemId }));) if (thrown.flag) return;
}

const AREAS = [5, 4, 3, 2, 1];

/** The maps: guards and bosses, finds by the way, towns, and raids after scouting. */
function roam(bot: Bot): void {
  for (const reqtype of AREAS)
    for (const { pid } of bot.ask(global.mapNearInfo, { reqtype })?.events ?? []) {
      // Each event gets all four requests without a look at its kind; a refusal doesn't keep the
      // others from being tried.
      bot.fight(global.mapFight, { mapPid: pid });
      bot.ask(global.checkMapEvent, { mapPid: pid });
      if (bot.fight(global.catchFightMonster, { mapPid: pid })?.won) capture(bot, pid);
      bot.ask(global.townSiege, { pid });
    }
  for (const type of AREAS)
    for (const { serialNum, detectState } of bot.ask(global.kyushuInfo, { type })?.kyushuDetectValue ?? []) {
      // The state dates from when the list was read, so what is scouted in this pass can be raided
      // only after the list is read again.
      if (detectState === 2) bot.fight(global.kyushuRaid, { type, serialNum });
      bot.ask(global.kyushuDetect, { type, serialNum });
    }
}
