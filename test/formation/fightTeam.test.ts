/*
 * Checks which heroes and which team HeroFightSelectPopup.Show hands over for a fight, and which
 * message appears when none can begin. Before each test the tables, the heroes 7, 8 and 9 and the
 * team data are set anew, because DataManager keeps them for the whole program.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import type { HeroSelectData } from '#data/selection';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { speakThrough } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../content';

const toast = vi.fn();

beforeEach(async () => {
  await loadContent();
  toast.mockClear();
  speakThrough({ toast });
  DataManager.isMathQueue = false;
  DataManager.heroTeamData = new HeroTeamData();
  DataManager.Heros = [7, 8, 9].map((pid) => new HeroInfo({ heroValue: new HeroValue({ pid }) }));
});

/** What a fight request says of the team with these positions. */
function fightWith(teamPosHerosPid: string): string | undefined {
  const teamInfo = new HeroTeamInfo({ pid: 3, team: 1, teamPosHerosPid });
  DataManager.HeroTeams = [Object.assign(new HeroTeamSelectData(), { teamInfo })];
  let told: string | undefined;
  const handler = (heroes: HeroSelectData[], teamPid: number): void => {
    told = `${BattleHelper.getFightHeroListStr(heroes)} of ${teamPid}`;
  };
  HeroFightSelectPopup.Show(undefined, handler);
  // Stays undefined if the handler was not called, which works only because Show calls it before
  // returning.
  return told;
}

it('sends the current team into the fight, as it stands there', () => {
  expect(fightWith('0,9,0,0,7,0')).toBe('9,2|7,5 of 3');
  // Places count from 1 and 0 is an empty one. Hero 55 is not among the player's heroes, so place
  // 5 is left out, while 9 keeps its place 6.
  expect(fightWith('7,8,0,0,55,9')).toBe('7,1|8,2|9,6 of 3');
});

it('tells why no fight can begin', () => {
  expect(fightWith('0,0,0,0,0,0')).toBeUndefined();
  DataManager.isMathQueue = true;
  expect(fightWith('7,0,0,0,0,0')).toBeUndefined();
  expect(toast.mock.calls.flat()).toEqual(['请先选择出战的武将', '正在匹配对手，不能调整队伍']);
});
