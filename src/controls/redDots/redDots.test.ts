/*
 * Checks which steps FormationRedAlert reports as possible and which spare mount it finds. The
 * tables are loaded once, while the player's data is rebuilt before each test with the own hero
 * and another in the line-up. A test then adds items, silver or gear and reads the flags. The
 * alert is one shared instance that keeps its results, so they have to be worked out again after
 * the data changes.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { HeroState } from '#data/HeroState';
import { DirectValue } from '#data/messages/direct';
import { EquipValue } from '#data/messages/equip';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { PetgodValue, TreasureValue } from '#data/messages/stone';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../../test/content';
import { FormationRedAlert } from './FormationRedAlert';

/**
 * These are indexes into the list of steps in steps.ts, so they must follow its order.
 */
const [EQUIPMENT, TREASURES, REBIRTH, STARS, MOUNT] = [0, 1, 4, 5, 8];
const [OWN, OTHER] = [1, 2];
const alert = FormationRedAlert.instance;

beforeAll(loadContent);
beforeEach(() => {
  // Silver starts at 0, so a step that costs silver stays impossible until a test grants some.
  Object.assign(DataManager.userValue, { level: 70, floor_star: 500, silver: 0, hpid: OWN });
  DataManager.Heros = [hero(OWN), hero(OTHER)];
  DataManager.heroTeamData = new HeroTeamData();
  const teamInfo = new HeroTeamInfo({ team: 1, upHerosPid: `0,${OWN},${OTHER},0,0,0` });
  DataManager.HeroTeams = [Object.assign(new HeroTeamSelectData(), { teamInfo })];
  Object.assign(DataManager, { Directs: [], Equips: [], Weapons: [], Petgods: [] });
});

const hero = (pid: number, level = 9) =>
  new HeroInfo({
    state: HeroState.Idle,
    heroValue: new HeroValue({ pid, id: 10247, quality: 5, level }),
  });
const own = (itemId: number, num: number) =>
  DataManager.Directs.push(new DirectValue({ pid: itemId, itemId, num }));
/**
 * Works everything out anew before reading, as isHeroIdBool only looks up stored flags.
 */
const flag = (step: number, pid = OTHER) => {
  alert.upHeroList();
  return alert.isHeroIdBool(pid, step);
};

it('equipment wants the player when five steps can be paid and are allowed', () => {
  const sword = new EquipValue({ pid: 9, equipId: 30101, heroPid: OTHER, gemstone: '0,0,0,0' });
  DataManager.Equips = [sword];
  // 100, 160, 220, 280 and 340 for the first five steps.
  const flags = [1099, 1100].map((silver) => {
    DataManager.userValue.silver = silver;
    return flag(EQUIPMENT);
  });
  expect(flags).toEqual([false, true]);

  // Silver is plentiful now, but 77 + 5 = 82 exceeds twice the player's level, 80.
  Object.assign(DataManager.userValue, { silver: 1e9, level: 40 });
  sword.level = 77;
  expect(flag(EQUIPMENT)).toBe(false);
});

it('costs of two items need both, and a closed feature never shows', () => {
  DataManager.Weapons = [new TreasureValue({ pid: 3, treasureId: 40101, heroPid: OTHER })];
  // The item covers one half of the cost; with no silver the other half is missing.
  own(19014, 10);
  expect(flag(TREASURES)).toBe(false);
  DataManager.userValue.silver = 1e6;
  expect(flag(TREASURES)).toBe(true);
  DataManager.userValue.level = 1;
  expect(flag(TREASURES)).toBe(false);
});

it('the own hero rises by items alone, others use up heroes as well', () => {
  own(12071, 50);
  own(12072, 50);
  expect([flag(REBIRTH, OWN), flag(REBIRTH), flag(STARS, OWN), flag(STARS)]).toEqual([
    true,
    true,
    true,
    false,
  ]);
  // This hero has the id of the others but its own pid, so it counts as a copy to use up.
  DataManager.Heros.push(hero(3, 1));
  expect(flag(STARS)).toBe(true);
});

it('finds the best mount that nobody wears, and the first of equal ones', () => {
  // The first mount is worn and drops out. The third beats the second by its refinement, and the
  // fourth only equals the third, so it does not replace it.
  DataManager.Petgods = [
    new PetgodValue({ pid: 1, petgodId: 70007, heroPid: OWN }),
    new PetgodValue({ pid: 2, petgodId: 70003, level: 4 }),
    new PetgodValue({ pid: 3, petgodId: 70003, level: 4, refineLevel: 1 }),
    new PetgodValue({ pid: 4, petgodId: 70003, level: 4, refineLevel: 1 }),
  ];
  alert.refreshHeroType(MOUNT);
  expect(alert.PetgodTop[0]?.pid).toBe(3);
});

it('forgets the hero of a position that has become empty', () => {
  own(12071, 50);
  expect([flag(REBIRTH), alert.isHeroTypeBool(OTHER)]).toEqual([true, true]);
  // The emptied position gets heroID 0, so a search for the former hero finds nothing, just as for
  // 99, which was not in the line-up.
  DataManager.HeroTeams[0]!.teamInfo!.upHerosPid = `0,${OWN},0,0,0,0`;
  alert.upHeroList();
  expect([alert.isHeroTypeBool(OTHER), alert.isHeroTypeBool(99)]).toEqual([false, false]);
});
