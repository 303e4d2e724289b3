/*
 * Guilds are founded, filled, handed over and ended here, and their dungeon and paid envelopes are
 * checked along the way. The game is opened once, but every test gets its own `World`, so guilds
 * and members of one test don't reach the next. Players mostly act through `ask`; direct calls of
 * `join`, `remove` and `wear` set up a situation without a request. Time is moved by `pass`, and
 * made-up players catch up with it when `liveOn` runs.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join as inFolder } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import packages from '#content/tables/JsonChargeGift';
import kinds from '#content/tables/JsonFamilyRed';
import { global } from '#data/addresses/global';
import { union } from '#data/addresses/union';
import { unionJoin } from '#data/addresses/unionJoin';
import { JoinBy } from '#data/guild';
import { lettersTo } from '../../test/letters';
import { otherPlayer } from '../../test/otherPlayer';
import { midnight, now, pass, period } from '../core/clock';
import { profileOf } from '../core/profile';
import { World } from '../core/state';
import { openGame } from '../game';
import { sellers } from '../purchases';
import { wear } from './dungeon';
import { type Guild, guildOf, guildWith, join, remove, roomOf } from './guilds';
import { liveOn } from './life';

const folder = mkdtempSync(inFolder(tmpdir(), 'guild-'));
beforeAll(() => openGame(inFolder(folder, 'none.json')));
afterAll(() => rmSync(folder, { recursive: true }));

let world: World;
beforeEach(() => {
  world = new World();
});

/** A player who can found a guild. */
function founder() {
  const one = otherPlayer(world, '开山祖');
  Object.assign(profileOf(one.player), { level: 20, gold: 100_000, silver: 1_000_000 });
  const wish = { desc: '生死与共', applyType: JoinBy.level, applyNum: 1, token: '' };
  return { ...one, found: (name: string) => one.ask(union.unionCreateReq, { ...wish, name }) };
}
const sizeOf = (guild: Guild): number => guild.members.length;

test('a guild has a name that nobody can mistake for another one', () => {
  const { player, found } = founder();
  // In turn: blank, a space after, a space before, an invisible character inside, a name already
  // taken by a first guild, one character, and eight. The four characters of 长风2队 pass.
  for (const name of ['  ', '桃园 ', ' 桃园', '桃\u200b园', '桃园', '长', '长风破浪会有时节'])
    expect(() => found(name), name).toThrow();
  // A refused request must not leave a half-founded guild behind.
  expect(guildOf(world, player.id)).toBeUndefined();
  found('长风2队');
  expect(guildOf(world, player.id)!.name).toBe('长风2队');
});

test('a guild that somebody founds alone is found by others, whom only its president takes in where that is asked for', () => {
  // Goes to 20:00 of the next day, 44 hours after today's midnight. `liveOn` then takes 41
  // half-hour turns from the new midnight, and every eighth is a chance for somebody to come.
  const goToNextEvening = (): void => {
    pass((midnight() - now()) / 3600 + 44);
    liveOn(world);
  };
  const { player, ask, found } = founder();
  found('长风');
  const guild = guildOf(world, player.id)!;
  // With consent, `enter` only puts made-up players on the list of applicants, because a real
  // player leads. With a level, they join at once.
  ask(unionJoin.unionMainRecruitReq, { applyType: JoinBy.consent, applyNum: 1 });
  goToNextEvening();
  expect(sizeOf(guild)).toBe(1);
  expect(guild.applicants.length).toBeGreaterThan(0);
  ask(unionJoin.unionMainRecruitReq, { applyType: JoinBy.level, applyNum: 1 });
  goToNextEvening();
  expect(sizeOf(guild)).toBeGreaterThan(1);
});

test('whoever pays for a call gets a member, also after a month, and pays nothing for one that brings nobody', () => {
  // Only `setTimeout` is faked, so `call` can skip five seconds without touching the other clocks.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const { player, ask, found } = founder();
  found('长风');
  const guild = guildOf(world, player.id)!;
  const profile = profileOf(player);
  const call = (applyNum: number, applyType: number = JoinBy.level): void => {
    ask(unionJoin.unionMainRecruitSendReq, { applyType, applyNum });
    vi.advanceTimersByTime(5000);
  };
  for (let day = 1; day < 30; day += 1) {
    pass(24);
    liveOn(world);
    if (sizeOf(guild) < roomOf(guild)) call(1);
  }
  pass(24);
  // Makes room again. The founder stays, being first in the list, as `join` adds at the end and
  // `remove` keeps the order.
  for (const { id } of guild.members.slice(3)) remove(world, guild, id);
  const [size, gold] = [sizeOf(guild), profile.gold];
  for (let time = 1; time <= 3; time += 1) {
    // Asks for level 50. Each call brings one member for 50 gold, so the third leaves `size + 3`
    // and `gold - 150`.
    call(50);
    expect([sizeOf(guild), profile.gold]).toEqual([size + time, gold - 50 * time]);
  }
  // 100 is the highest level that `isCondition` accepts, so the call fails for want of anybody who
  // fits.
  expect(() => call(100)).toThrow('暂无符合要求的玩家');
  // Applicants take up exactly the places left, so nobody else may be called until they are
  // answered.
  guild.applicants = Array.from({ length: roomOf(guild) - sizeOf(guild) }, (_, index) => 1 + index);
  expect(() => call(1)).toThrow('请先处理');
  // The same ids now fill the guild as members. They still wait as applicants too, yet the full
  // guild is what gets reported.
  guild.members.push(...guild.applicants.map((id) => ({ id, place: 3, donated: 0 })));
  expect(() => call(1)).toThrow('union_lianmrenshu');
  // Still only the three successful calls: none of the refused ones has cost anything.
  expect(profile.gold).toBe(gold - 150);
  vi.useRealTimers();
});

test('applications that wait are answered when a guild is handed to a made-up member', () => {
  const { player, ask, found } = founder();
  found('长风');
  const guild = guildOf(world, player.id)!;
  join(world, guild, 900_040);
  Object.assign(guild, { applyType: JoinBy.consent });
  const newcomer = otherPlayer(world, '慕名者');
  profileOf(newcomer.player).level = 20;
  newcomer.ask(global.familyApply, { pid: guild.id, type: 1 });
  expect(guildOf(world, newcomer.player.id)).toBeUndefined();
  // The new president is not in `world.players`, so `admit` no longer leaves the decision to a
  // player and lets the newcomer in, though `applyType` still asks for consent.
  ask(unionJoin.unionMainMemberTransReq, { characterId: 900_040 });
  expect(guildOf(world, newcomer.player.id)).toBe(guild);
});

test('a boss who stands when the week ends brings what his places promise, once', () => {
  const { player, ask } = founder();
  const guild = guildWith(world, 1)!;
  join(world, guild, player.id);
  // The first blow fells a boss and opens floor 2; the second leaves the next boss standing, so
  // only one place is paid so far.
  wear(world, guild, player.id, 1_000_000_000);
  wear(world, guild, player.id, 100_000);
  const places = (): number => lettersTo(player).split('伤害排名第').length - 1;
  expect([places(), ask(unionJoin.familyCopyInfoReq, { foolt: 0, type: 0 }).topFloor]).toEqual([1, 2]);
  // One minute past the end of the seven-day period.
  pass((period(7).end - now() + 60) / 3600);
  // The first blow of the new week finds the old boss paid for, which makes two letters; an hour
  // later there must be no third.
  for (const hours of [0, 1]) {
    pass(hours);
    wear(world, guild, player.id, 1);
    expect(places()).toBe(2);
  }
  expect(ask(unionJoin.familyCopyInfoReq, { foolt: 0, type: 0 }).topFloor).toBe(1);
});

test('a guild that ends pays those who have fought in its dungeon first', () => {
  const { player, ask, found } = founder();
  found('长风');
  wear(world, guildOf(world, player.id)!, player.id, 100_000);
  // `dissolve` runs the `dissolving` callbacks before it takes the guild off the list, so what is
  // owed can still be paid.
  ask(unionJoin.unionJoinDissReq, {});
  expect(lettersTo(player)).toContain('伤害排名第1');
});

test('an envelope that was paid for stays until it is over, and waits for a player who has no guild', () => {
  const { player, ask } = founder();
  const guild = guildWith(world, 1)!;
  join(world, guild, player.id);
  const { id, red_index: params } = kinds[1]!;
  const purchase = { chargeId: '', product: packages[params]!.charge_id, params, pid: 0 };
  // Offers the purchase to each seller until one answers with something other than `undefined`.
  const buy = (buyer = player): unknown => sellers.some((sell) => sell(buyer, purchase) !== undefined);
  const own = (): number =>
    ask(unionJoin.unionRobRedGiftInfoReq, {}).values.filter(({ nickname }) => nickname === '开山祖').length;
  const send = () => ask(unionJoin.familyRedGiftReq, { redType: id } as never);
  buy();
  send();
  // Twelve others send 36 envelopes, which must not push out the one paid for earlier. `join`
  // itself doesn't check `roomOf`, so all of them get in.
  const others = Array.from({ length: 12 }, (_, index) => otherPlayer(world, `同袍${index}`));
  for (const other of others) {
    join(world, guild, other.player.id);
    for (let time = 0; time < 3; time += 1) {
      buy(other.player);
      other.ask(unionJoin.familyRedGiftReq, { redType: id } as never);
    }
  }
  expect(own()).toBe(1);

  buy();
  remove(world, guild, player.id);
  expect(send).toThrow('加入军团后');
  // No second `send` succeeds: `join` calls `welcome`, whose `joining` callbacks hand out the
  // waiting envelope. `join` doesn't look at the pause after leaving either.
  join(world, guild, player.id);
  expect(own()).toBe(2);
  expect(lettersTo(player)).toContain('已发给军团');
});
