/*
 * Plays the game through encoded requests, as a client would, to check that each role can win
 * thirty floors. While fights are won, the player takes the gift of each floor and goes on. After
 * a loss comes recruiting, then training; if training achieved something the next fight follows at
 * once, otherwise a quarter of an hour passes first. The players share one world and take their
 * turns one after another.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { identities } from '#content/heroes';
import type { RequestAddress } from '#data/addresses/address';
import { formation } from '#data/addresses/formation';
import { gashapon } from '#data/addresses/gashapon';
import heroRows from '#content/tables/JsonHero';
import { hangupThree } from '#data/addresses/hangupThree';
import type { Message, Values } from '#data/codec';
import { freeDraw, ordinaryDraw, Payment, Pool, specialDraw } from '#data/draws';
import { currentTeam, heroesOf, heroWith, type OwnedHero } from './belongings/heroes';
import { answer } from './core/answer';
import { pass } from './core/clock';
import { profileOf } from './core/profile';
import { Session } from './core/Session';
import { type Player, World } from './core/state';
import { randomOf } from './fight/random';
import { finish, runningFight } from './fights';
import { floorOf, floorsWon } from './floors';
import { openGame } from './game';
import { startNewPlayer } from './players/newPlayer';

const folder = mkdtempSync(join(tmpdir(), 'road-'));
const world = new World();
const socket = { on() {}, send() {}, close() {}, bufferedAmount: 0 } as unknown as WebSocket;

// The fresh folder holds no file of this name, so nothing saved earlier can influence the run.
beforeAll(() => openGame(join(folder, 'none.json')));
afterAll(() => rmSync(folder, { recursive: true }));

/** Whether the request was granted. */
function ask<Request extends Message, Reply extends Message>(
  player: Player,
  { dest, cmd, request, reply }: RequestAddress<Request, Reply>,
  values: Values<Request>,
): boolean {
  const body = new request(values).encode();
  const told = reply.decode(answer({ dest, cmd, sn: 1, time: 0, body }, player.session!));
  const { result, actionResult } = told as { result?: boolean; actionResult?: { result: boolean } };
  // Only an explicit false is a refusal; a reply with neither field counts as granted.
  return (actionResult?.result ?? result) !== false;
}

/**
 * The request leaves a running fight behind, which has to be finished before the won floors are
 * counted again.
 */
function wins(player: Player): boolean {
  const before = floorsWon(player);
  ask(player, hangupThree.hangupFloorFight, { floor: floorOf(player), difficulty: 1 });
  finish(player, runningFight(player));
  return floorsWon(player) > before;
}

/** Draws heroes while there is something to draw with, and fills the line-up with the best. */
function recruit(player: Player): void {
  const draws = [
    freeDraw,
    specialDraw(1, Payment.item),
    specialDraw(1, Payment.gold),
    ordinaryDraw(Pool.heroes, 1),
  ];
  // Each kind of draw is repeated until it is refused, so a draw that is never refused would hang
  // the test.
  for (const draw of draws) while (ask(player, gashapon.getGashaponReward, draw));
  const others = heroesOf(player).heroes.toSorted((a, b) => qualityOf(b) - qualityOf(a));
  for (const hero of others) {
    // Read anew for each hero, because the request below changes the line-up.
    const { up } = currentTeam(player);
    if (up.includes(hero.pid)) continue;
    // Takes the first place that is empty or held by a lesser hero, not the weakest one; the
    // player's own hero stays. The request counts places from 1, so index 0 is sent as 1.
    const place = up.findIndex(
      (pid) => pid === 0 || (pid !== profileOf(player).hpid && isBetter(hero, heroWith(player, pid)!)),
    );
    if (place >= 0) ask(player, formation.heroUp, { pid: hero.pid, pos: place + 1 });
  }
}

const isBetter = (a: OwnedHero, b: OwnedHero): boolean => qualityOf(a) > qualityOf(b);
const qualityOf = ({ id }: OwnedHero): number => heroRows[id]!.hero_quality;

/** Raises all who fight as far as what was won pays for it. */
function train(player: Player): boolean {
  const team = currentTeam(player).up.filter((pid) => pid > 0);
  // The answer about equipment is left out of the result: if it were granted every time, the
  // caller would fight on without ever letting time pass.
  const steps = team.flatMap((pid) => {
    ask(player, formation.heroEquip, { pid, type: 3, isSubmit: 1 });
    return [
      ask(player, formation.heroLevelUp, { pid, num: 1 }),
      ask(player, formation.heroReliveUp, { pid, relivePids: [] }),
    ];
  });
  return steps.includes(true);
}

it.each(identities.map(({ name }, index) => [name, index + 1] as const))(
  'lets a new %s reach floor 30 with nothing but what floors bring',
  (_name, role) => {
    // Chance is seeded with the role, so each run repeats exactly.
    vi.spyOn(Math, 'random').mockImplementation(randomOf(role));
    const player = world.addPlayer();
    startNewPlayer(player, { nickname: '新手', sex: 1, role });
    new Session(socket, world).enter(player);

    let hours = 0;
    // Six hours in steps of 0.25 allow 24 pauses at most; whoever is still short then fails the
    // check below.
    while (floorsWon(player) < 30 && hours < 6) {
      if (wins(player)) {
        ask(player, hangupThree.getHangupFloorGift, { star: floorsWon(player) });
        continue;
      }
      recruit(player);
      if (train(player)) continue;
      pass(0.25);
      hours += 0.25;
      ask(player, hangupThree.getHangupInfo, {});
    }
    expect(floorsWon(player)).toBe(30);
  },
);
