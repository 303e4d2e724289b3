/*
 * Runs real fights and checks what remains of them: damage, rewards, the offer to a returning
 * player and the stored replay. Every test builds a player in a world of its own, so neither
 * running fights nor replay keys pass from one to another. Several hand in a mocked `decided`,
 * whose calls show whether a fight was settled and with what result.
 */
import { expect, it, vi } from 'vitest';
import { BattleType } from '#data/battles';
import { profileOf } from './core/profile';
import { entering } from './core/Session';
import { Player, record, World } from './core/state';
import { boss, opponentOf, wounded } from './fight/lineUps';
import { endFights, finish, type FightOrder, fights, replay, runningFight } from './fights';
import { startGrownPlayer } from './players/grownPlayer';
import { strangers } from './players/strangers';

/**
 * The cleanup of replays looks for keys in the JSON of records, so a key pushed here keeps its
 * fight.
 */
const namesOf = record('names of fights', () => ({ fights: [] as string[] }));

function grownPlayer(): Player {
  const player = new World().addPlayer();
  startGrownPlayer(player);
  return player;
}
/**
 * A single hero of level 1, so the grown team wins and `decided` gets true.
 */
const weak = { nickname: '山贼', heroes: [{ id: 10412, level: 1 }] };
const order = (values: Partial<FightOrder>): FightOrder => ({
  battleType: BattleType.idleFloor,
  enemy: weak,
  decided: () => '',
  ...values,
});

it('lets many attack one boss: each finds what the others have left, and bosses fall only once', () => {
  // Each fight is fought with the same luck.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const player = grownPlayer();
  const hp = 20_000_000;
  const attack = (left: number, terms: Partial<FightOrder> = {}) => {
    const enemy = boss('吕布', { id: 10412, level: 60 }, { hp, left, strength: 0.1 });
    return fights.decide(player, order({ battleType: BattleType.worldBoss, enemy, rounds: 2, ...terms }));
  };
  const first = attack(hp);
  expect(first).toMatchObject({ won: false, life: { 1: hp - first.damage } });
  expect(first.damage).toBeGreaterThan(0);
  // The mocked luck gives every attack the same seed, so only the boost, or six rounds instead of
  // two, can explain the difference.
  expect(attack(hp, { boost: 2 }).damage).toBeGreaterThan(first.damage * 1.5);
  expect(attack(hp, { rounds: 6 }).damage).toBeGreaterThan(first.damage * 2);
  expect(attack(100)).toMatchObject({ won: true, damage: 100, life: { 1: 0 } });
  luck.mockRestore();
});

it('keeps the wounds of a team, and who has fallen away', () => {
  const team = opponentOf(grownPlayer().world, strangers[0]!.id)!;
  // Place 1 has 0 left and drops out, place 2 goes on with 7, and place 3, which isn't listed,
  // keeps its full life.
  const { heroes } = wounded(team, { 1: 0, 2: 7 });
  expect(heroes.map(({ place, hp }) => [place, hp]).slice(0, 2)).toEqual([
    [2, 7],
    [3, team.heroes[2]!.stats.hp],
  ]);
});

it('forgets a fight that was given up, and pays for one whose outcome was told', () => {
  const player = grownPlayer();
  const [givenUp, told] = [vi.fn(() => '9,99902,5'), vi.fn(() => '9,99902,7')];
  const { gold } = profileOf(player);
  fights.start(player, order({ decided: givenUp }));
  fights.decide(player, order({ decided: told }));
  // `decide` leaves its fight running, and the reward is paid when this next fight replaces it.
  // The first one was undecided when it was replaced, so it brings nothing.
  fights.start(player, order({}));
  expect([givenUp.mock.calls, told.mock.calls]).toEqual([[], [[true]]]);
  expect(profileOf(player).gold - gold).toBe(7);
});

it('offers a fight that was cut off to whoever comes back, unless it has ended with the server', () => {
  const player = grownPlayer();
  const offeredTo = (one: Player): string => {
    for (const prepare of entering) prepare(one);
    return profileOf(one).battleKey;
  };
  const key = fights.start(player, order({}));
  expect(offeredTo(player)).toBe(key);
  // Running fights are kept by Player object, not in its records: a new object with the same id
  // and copied records finds none.
  expect(offeredTo(new Player(player.id, player.world, structuredClone(player.records)))).toBe('');
});

it.each(['start', 'decide'] as const)(
  'ends with the server: what a %s brings is there afterwards',
  (begin) => {
    const player = grownPlayer();
    const { gold } = profileOf(player);
    const decided = vi.fn(() => '9,99902,5');
    fights[begin](player, order({ decided }));
    endFights(player.world);
    // Settling first takes the fight out of the running ones, so a second call finds nothing to
    // pay.
    endFights(player.world);
    expect(decided.mock.calls).toEqual([[true]]);
    expect(profileOf(player).gold).toBe(gold + 5);
  },
);

it('gives what lies under the turned card, and shows the others', () => {
  const player = grownPlayer();
  const { gold, silver } = profileOf(player);
  const result = vi.spyOn(player, 'pushAfterReply');
  fights.start(player, order({ cards: ['9,99902,5', '9,99901,700', '9,99901,800'] }));
  finish(player, runningFight(player));
  expect(result.mock.lastCall![1]).toMatchObject({
    luckyRewards: [{ tid: 1, num: 5 }, { num: 700 }, { num: 800 }],
  });
  // Only the turned card's 5 gold arrive, while the 700 and 800 silver were just shown.
  expect([profileOf(player).gold, profileOf(player).silver]).toEqual([gold + 5, silver]);
});

it('shows a fight again for as long as something names it', () => {
  const player = grownPlayer();
  const [attackers, defenders] = [0, 1].map((rank) => opponentOf(player.world, strangers[rank]!.id)!);
  const unseen = () =>
    fights.unseen(player.world, {
      battleType: BattleType.arena,
      attackers: attackers!,
      defenders: defenders!,
    }).key;
  const [named, unnamed] = [unseen(), unseen()];
  namesOf(player).fights.push(named);
  // Cleanup runs at every key number divisible by 50, before that fight is stored. At 100 it finds
  // 99 fights and drops the oldest 49 unless named, so the second goes and the first stays.
  for (let count = 0; count < 150; count++) unseen();
  expect(() => replay(player, named)).not.toThrow();
  expect(() => replay(player, unnamed)).toThrow('战报已过期');

  // Staged fights are built anew at each lookup, so cleanup can't drop them.
  fights.stage('plot-1', () => ({
    battleType: BattleType.story,
    attackers: attackers!,
    defenders: defenders!,
  }));
  expect(() => replay(player, 'plot-1')).not.toThrow();
});
