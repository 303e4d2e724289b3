/*
 * Checks the DataManager and its record helpers against the real content files: looking up rows
 * and texts, writing server messages into stored records, and the rules for teams, heroes and
 * items. The DataManager is one shared object, so the tests put their own lists into it before
 * they ask. Small builders make heroes and teams of which only the fields that matter to a test
 * are spelled out.
 */
import { beforeAll, beforeEach, describe, expect, it, onTestFinished } from 'vitest';
import { HeroState } from '#data/HeroState';
import { DirectValue } from '#data/messages/direct';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { PlayerValue } from '#data/messages/modules/login';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { UserValue } from '#data/UserValue';
import { image } from '#engine/layout';
import { loadContent } from '../../test/content';
import { mergeRecords, mergeStacks, replaceRecords } from './data/records';
import { DataManager } from './DataManager';

const HERO = 10401;

interface HeroSetup extends Partial<Omit<HeroInfo, 'heroValue'>> {
  value?: Partial<HeroValue>;
}

/**
 * Makes an idle hero of level 1 and quality 5. Fields in value are spread last and win over these
 * defaults, even over the id.
 */
const hero = (pid: number, { value, ...info }: HeroSetup = {}): HeroInfo =>
  new HeroInfo({
    state: HeroState.Idle,
    ...info,
    heroValue: new HeroValue({ pid, id: HERO, level: 1, quality: 5, ...value }),
  });

/**
 * Sends a message through its own encoding and back, so that a test sees it as it comes from the
 * server, not as it was constructed.
 */
const received = <T extends { encode(): Uint8Array }>(message: T): T =>
  (message.constructor as unknown as { decode(body: Uint8Array): T }).decode(message.encode());

beforeAll(loadContent);

describe('tables and texts', () => {
  it('finds rows by number and by text, and only those that the file holds', () => {
    expect(DataManager.getJsonItem('JsonResBase', 99901)).toMatchObject({ name: expect.any(String) });
    // Compares with toBe: number and text have to lead to the very same row object.
    expect(DataManager.getJsonItem('JsonResBase', '99901')).toBe(
      DataManager.getJsonItem('JsonResBase', 99901),
    );
    // Plain objects inherit these two names, so a bare lookup by key would find something for
    // them.
    expect(DataManager.getJsonItem('JsonResBase', 'constructor')).toBeUndefined();
    expect(DataManager.findLanguage('__proto__')).toBeUndefined();
    expect(DataManager.findLanguage('common_wanlabel')).toBe('万');
  });

  it('walks a table in the order of its numbers', () => {
    const keys = Object.keys(DataManager.getJson('JsonOpenConditions')).map(Number);
    // toSorted makes a copy; sort would reorder keys itself and the comparison could never fail.
    expect(keys).toEqual(keys.toSorted((a, b) => a - b));
  });
});

describe('records from the server', () => {
  it('are written into the stored ones, and only the fields that were sent', () => {
    const stored = hero(1, { intimacyLevel: 3, value: { hp: 100, level: 8 } });
    const list = [stored];
    const { heroValue } = stored;
    // Carries only a state and a level besides the pid, so hp 100 and intimacy 3 have to survive
    // while level 8 becomes 9.
    const pushed = new HeroInfo({ state: HeroState.Up, heroValue: new HeroValue({ pid: 1, level: 9 }) });

    mergeRecords(list, [received(pushed), hero(2)]);

    expect(list.map((one) => one.heroValue?.pid)).toEqual([1, 2]);
    // The stored objects have to stay the same ones, the nested heroValue included: the merge
    // writes into them and doesn't swap them.
    expect(list[0]).toBe(stored);
    expect(stored.heroValue).toBe(heroValue);
    expect(stored).toMatchObject({ state: HeroState.Up, intimacyLevel: 3, heroValue: { hp: 100, level: 9 } });
  });

  it('leave the list when a stack is used up or a full list lacks them', () => {
    const stacks = [1, 2, 3].map((pid) => new DirectValue({ pid, num: 5 }));
    const [, second] = stacks;
    mergeStacks(stacks, [new DirectValue({ pid: 1, num: 0 })]);
    expect(stacks.map(({ pid }) => pid)).toEqual([2, 3]);
    // The full list decides content and order: 3 is dropped, 4 is new and comes first, and 2 keeps
    // its object but takes the new number.
    replaceRecords(stacks, [new DirectValue({ pid: 4, num: 1 }), new DirectValue({ pid: 2, num: 7 })]);
    expect(stacks.map(({ pid, num }) => [pid, num])).toEqual([
      [4, 1],
      [2, 7],
    ]);
    expect(stacks[1]).toBe(second);
  });
});

it("fills the player's record from the server's, keeping the account's keys", () => {
  const user = new UserValue();
  user.privateKey = 'secret';
  user.nickname = 'old';
  user.setValue(
    received(
      new PlayerValue({
        maxExp: 90,
        vipLv: 3,
        silver: '1500',
        huid: '12',
        battleNum: 2 ** 40,
        extFirst: [1],
        orderLeftTime: 7,
        soldierNum: '8',
      }),
    ),
  );
  // Some fields change their name, and silver and huid turn from text into numbers, while
  // soldierNum stays text. The nickname was not sent and is emptied; the private key is no part of
  // the message and stays.
  expect(user).toMatchObject({
    max_exp: 90,
    vip: 3,
    silver: 1500,
    start_day: 12,
    battleNum: 2 ** 40,
    ext_First: [1],
    order_left_time: 7,
    soldier_num: '8',
    nickname: '',
    privateKey: 'secret',
  });
});

describe('heroes and teams', () => {
  // Pids are listed by position, separated by commas, with 0 for an empty place.
  const team = (number: number, upHerosPid: string, partnersPid = '0'): HeroTeamSelectData =>
    Object.assign(new HeroTeamSelectData(), {
      teamInfo: new HeroTeamInfo({
        pid: number + 50,
        team: number,
        upHerosPid,
        teamPosHerosPid: upHerosPid,
        partnersPid,
      }),
    });

  beforeEach(() => {
    DataManager.heroTeamData = new HeroTeamData();
    DataManager.HeroTeams = [team(1, '101,0,103,0,0,0'), team(2, '101,0', '104')];
    // The pid doubles as hp, so among these heroes a higher pid means a stronger one.
    DataManager.Heros = [101, 102, 103, 104].map((pid) => hero(pid, { value: { hp: pid } }));
  });

  it('puts the heroes of the current team on their positions', () => {
    // A leftover position: 104 is not in the line-up of team 1, so initUpHeros has to set it back
    // to 0.
    DataManager.getHeroByPid(104)!.upPos = 1;
    DataManager.initUpHeros();
    const positions = DataManager.upHeros!;
    expect(positions.map(({ heroInfo }) => heroInfo?.heroValue?.pid)).toEqual([
      101,
      undefined,
      103,
      undefined,
      undefined,
      undefined,
    ]);
    expect(positions.map(({ selected }) => selected).indexOf(true)).toBe(0);
    expect(positions.map(({ openLevel }) => openLevel)).toEqual([0, 0, 1, 1, 1, 1]);
    // Positions count from 1, which leaves 0 to mean that a hero has none.
    expect(DataManager.getHeroByPid(103)).toMatchObject({ upPos: 3, teamPos: 3 });
    expect(DataManager.getHeroByPid(104)!.upPos).toBe(0);
    expect(DataManager.getTeamsByHeroPid(101)).toHaveLength(2);
    // Team 2 has 104 only among its partners, not in its line-up.
    expect(DataManager.getXhbByHeroPid(104)?.teamInfo?.team).toBe(2);

    // No team has this number, so the line-up is empty.
    DataManager.heroTeamData!.curTeam = 9;
    expect(DataManager.getUpHeros()).toEqual([]);
  });

  it('tells whether an idle hero would make the line-up stronger', () => {
    expect(DataManager.getUpHeroBool()).toBe(true);
    DataManager.HeroTeams = [team(1, '103,104')];
    DataManager.getHeroByPid(103)!.state = HeroState.Up;
    DataManager.getHeroByPid(104)!.state = HeroState.Up;
    // The idle heroes 101 and 102 have less hp than 103 and 104, so neither is worth a change
    // until 102 gets its attack below.
    expect(DataManager.getUpHeroBool()).toBe(false);
    DataManager.getHeroByPid(102)!.heroValue!.pattack = 500;
    expect(DataManager.getUpHeroBool()).toBe(true);
  });

  it("uses up only idle, untrained heroes, and never the player's own", () => {
    const rows = Object.values(DataManager.getJson('JsonHero'));
    const { hero_star: stars, union_realid: figure } = DataManager.getJsonItem('JsonHero', HERO)!;
    const other = rows.find((row) => row.hero_star === stars && row.union_realid !== figure)!;
    const untrained = { qualifications: stars };
    // Hero 1 is the model that may be used up. Each of the others differs from it in one respect
    // besides the pid: state, level, reliveLevel, intimacy, qualifications, id, or, for 8, being
    // the player's own through hpid.
    DataManager.Heros = [
      hero(1, { value: untrained }),
      hero(2, { value: untrained, state: HeroState.Up }),
      hero(3, { value: { ...untrained, level: 2 } }),
      hero(4, { value: { ...untrained, reliveLevel: 1 } }),
      hero(5, { value: untrained, intimacyLevel: 1 }),
      hero(6, { value: { qualifications: stars + 1 } }),
      hero(7, { value: { ...untrained, id: other.id } }),
      hero(8, { value: untrained }),
    ];
    DataManager.userValue.hpid = 8;
    expect(DataManager.getHeroStateQualityInfo(5, HERO, [6]).map((one) => one.heroValue?.pid)).toEqual([1]);
    expect(DataManager.getEquHeroNum(5)).toBe(2);
    expect(DataManager.getHeroCultivateNum(HERO)).toBe(2);
    expect(DataManager.getHeroCultivateNum(1)).toBe(0);
  });
});

it('stacks the items that can be stacked', () => {
  const items = DataManager.getJson('JsonItemDirect');
  const [stacked, single] = Object.keys(items).map(Number) as [number, number];
  const { max_stack } = items[single]!;
  // Registered before the change, so the shared table gets its value back even when an expectation
  // fails.
  onTestFinished(() => void Object.assign(items[single]!, { max_stack }));
  Object.assign(items[single]!, { max_stack: 1 });
  DataManager.Directs = [new DirectValue({ pid: 1, itemId: stacked, num: 5 })];
  DataManager.addDirect(new DirectValue({ pid: 1, itemId: stacked, num: 8 }));
  DataManager.addDirect(new DirectValue({ pid: 2, itemId: single, num: 1 }));
  DataManager.addDirect(new DirectValue({ pid: 3, itemId: single, num: 1 }));
  // The same pid came with 8 and replaces the 5, it isn't added to make 13. The item with a stack
  // limit of 1 keeps two entries, which the count below sums up to 2.
  expect(DataManager.Directs.map(({ num }) => num)).toEqual([8, 1, 1]);
  expect([stacked, single].map(DataManager.getDirectByIdNum)).toEqual([8, 2]);
});

it('lets no table, column, text, picture or message field compile that is not there', () => {
  // Never called: the type check does the work. Once one of these lines compiles, its directive
  // has no error left to expect and is reported itself.
  const refused = () => {
    // @ts-expect-error no such table
    DataManager.getJson('JsonHeroes');
    // @ts-expect-error no such column
    expect(DataManager.getJsonItem('JsonHero', 1)?.star);
    // @ts-expect-error no such text
    DataManager.GetLanguage('common_nolabel');
    // @ts-expect-error no such picture
    image('', { skin: 'images/Common/nothing.png' });
    // @ts-expect-error no such field
    expect(new DirectValue({ count: 1 }));
  };
  expect(refused).toBeTypeOf('function');
});
