import difficulties from '#content/tables/JsonPassBattle';
import rewards from '#content/tables/JsonPassBattleReward';
import { passGame } from '#data/addresses/passGame';
import { BattleAction, BattleType } from '#data/battles';
import { ride } from '#data/challenges';
import { FLOOR_BASE } from '#data/floors';
import { PassBattleRankInfo } from '#data/messages/modules/passGame';
import { Slot } from '#data/Slot';
import { priceAt } from '../amounts';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { entering } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { fight } from '../fight/Fight';
import { floorLineUp } from '../fight/floors';
import type { LineUp } from '../fight/lineUps';
import { replays } from '../fight/replays';
import { fights, isFighting } from '../fights';
import { requireOpen } from '../gates';
import { sendMail } from '../mail';
import { miners } from '../mines/miners';
import { roleOf } from '../players/strangers';
import { give, take } from '../rewards';
import { dailyTries } from '../tries';

const GATE = 115;
const RANKED = 20;
/** The game asks for the next wave at once; if it doesn't for so long, such as after it was started anew, the run is over. */
const PATIENCE = 60;

const tries = dailyTries('waves', { free: ride.tries, slot: Slot.challenges[1] });

interface Result {
  /** How many were won, and how many seconds the fights took: one for each turn of a hero. */
  waves: number;
  time: number;
}

/** Waves that one team fights one after the other. */
interface Run extends Result {
  bossId: number;
  cpid: string;
  /** When it began, or its last wave was won. */
  since: number;
  /** The fight of the wave that was asked for last. */
  key: string;
}

const wavesOf = record('waves', () => ({
  best: {} as Record<number, Result>,
  run: null as Run | null,
}));

const passedBy = (player: Player): number =>
  Object.values(wavesOf(player).best).filter(({ waves }) => waves === ride.waves).length;

/** The player has passed so many difficulties before, and has tried the next one. */
export function passWaves(player: Player, count: number): void {
  const { best } = wavesOf(player);
  for (let id = 1; id <= count; id += 1) best[id] = { waves: ride.waves, time: 60 + 10 * id };
}

// The ranking

const isBetter = (one: Result, other: Result): boolean =>
  one.waves > other.waves || (one.waves === other.waves && one.time < other.time);

/**
 * What invented players have reached; the higher the difficulty, the stronger they are and the fewer have passed it. They are
 * as fast as real ones of their strength: whoever has only just passed it comes behind them.
 */
const invented = (bossId: number): [id: number, result: Result][] =>
  miners.slice((5 - bossId) * 30).flatMap(({ id }, index): [number, Result][] => {
    const waves = ride.waves - Math.floor(index / (8 - bossId));
    return waves > 0 && index < RANKED ? [[id, { waves, time: waves * (11 + bossId) + index * 4 }]] : [];
  });

function ranking(world: World, bossId: number): PassBattleRankInfo[] {
  const real = [...world.players.values()].flatMap((player): [number, Result][] => {
    const result = wavesOf(player).best[bossId];
    return result ? [[player.id, result]] : [];
  });
  return [...real, ...invented(bossId)]
    .toSorted(([, one], [, other]) => (isBetter(one, other) ? -1 : 1))
    .map(([id, { waves, time }], index) => {
      const { nickname, serverId, level } = roleOf(world, id)!;
      return new PassBattleRankInfo({
        rank: index + 1,
        playerId: id,
        playerName: nickname,
        serverId,
        playerLevel: level,
        waveNum: waves,
        timeCost: time,
      });
    });
}

// Runs

const rewardFor = (bossId: number, waves: number): string => rewards[`${bossId}_${waves}`]?.reward ?? '';

/** Stronger from wave to wave; the last one of a difficulty is still easier than the second of the next. */
const guardsOf = (bossId: number, wave: number): LineUp => ({
  ...floorLineUp(FLOOR_BASE + 30 + (bossId - 1) * 20 + wave * 4),
  nickname: `${difficulties[bossId]!.name}守将`,
});

function startWave(player: Player, run: Run): void {
  run.key = fights.start(player, {
    battleType: BattleType.wave,
    chosen: run.cpid,
    enemy: guardsOf(run.bossId, run.waves + 1),
    decided: (won) => endWave(player, run, won),
  });
}

/** However the player has watched it. */
function secondsOf({ world }: Player, key: string): number {
  const { setup, choices } = replays.find(world, key)!;
  return fight(setup, choices, true).courses.filter(({ action }) => action === BattleAction.turnStart).length;
}

/** What the run has brought is given when it ends: the screen of the last fight shows it. */
function endWave(player: Player, run: Run, won: boolean): string {
  const kept = wavesOf(player);
  const isFirstPass = won && run.waves + 1 === ride.waves && kept.best[run.bossId]?.waves !== ride.waves;
  if (won) {
    run.waves += 1;
    run.time += secondsOf(player, run.key);
    run.since = now();
    const { waves, time } = run;
    const best = kept.best[run.bossId];
    if (!best || isBetter(run, best)) kept.best[run.bossId] = { waves, time };
  }
  if (won && run.waves < ride.waves) {
    later(player, PATIENCE + 1, () => closeRun(player));
    return '';
  }
  kept.run = null;
  const reward = rewardFor(run.bossId, run.waves);
  return isFirstPass ? `${reward}|${difficulties[run.bossId]!.first_reward}` : reward;
}

/** A run that wasn't fought to its end brings what was won until then. */
function closeRun(player: Player, isReplaced = false): void {
  const kept = wavesOf(player);
  const { run } = kept;
  if (!run) return;
  const isWaiting = isFighting(player, run.key) || now() <= run.since + PATIENCE;
  if (isWaiting && !isReplaced) return;
  kept.run = null;
  const reward = rewardFor(run.bossId, run.waves);
  const won = reward ? `闯过了${run.waves}波，奖励请查收` : '一波也没有闯过';
  sendMail(player, '千里走单骑', `你在${difficulties[run.bossId]!.name}的闯关中断了，${won}。`, reward);
}
entering.push((player) => closeRun(player));

// Requests

handle(passGame.passBattleGetInfo, ({ bossId: wanted }, player) => {
  closeRun(player);
  const maxPass = passedBy(player);
  const bossId = wanted || Math.min(maxPass + 1, Object.keys(difficulties).length);
  if (!difficulties[bossId]) refuse('请求无法读取');
  const best = wavesOf(player).best[bossId];
  const ranks = ranking(player.world, bossId);
  return {
    bossId,
    maxPass,
    remainFightNum: tries.of(player).left,
    isPass: Number(best?.waves === ride.waves),
    historyNum: best?.waves ?? 0,
    historyTime: best?.time ?? 0,
    mineRank: ranks.find(({ playerId }) => playerId === player.id),
    showRank: ranks.slice(0, RANKED),
  };
});

handle(passGame.passBattleFight, ({ bossId, waveNum, cpid = '' }, player) => {
  requireOpen(player, GATE);
  const kept = wavesOf(player);
  if (waveNum === 1) {
    if (!difficulties[bossId] || bossId > passedBy(player) + 1) refuse('passgame_tgsyg');
    if (!tries.of(player).left) refuse('passgame_tzcsyw');
    const run = { bossId, cpid, waves: 0, time: 0, since: now(), key: '' };
    tries.spendOn(player, () => startWave(player, run));
    closeRun(player, true);
    kept.run = run;
    return;
  }
  const { run } = kept;
  if (run?.bossId !== bossId || run.waves + 1 !== waveNum || isFighting(player, run.key))
    return refuse('passgame_over');
  startWave(player, run);
});

handle(passGame.passBattleMopUp, ({ bossId }, player) => {
  requireOpen(player, GATE);
  const { waves } = wavesOf(player).best[bossId] ?? refuse('passgame_xytfhcnks');
  if (!tries.of(player).left) refuse('passgame_tzcsyw');
  const values = tries.spendOn(player, () => {
    take(player, priceAt(ride.sweep));
    return give(player, rewardFor(bossId, waves));
  });
  return { values, remainFightNum: tries.of(player).left };
});
