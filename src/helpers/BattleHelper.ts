import type { HeroSelectData } from '#data/selection';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { Mathf } from './Mathf';

const backgrounds = [1, 2, 3, 4, 5, 6, 7].map((number) => `battle${number}`);

export const BattleHelper = {
  backgrounds,

  /** The heroes of a fight as every fight request names them: "pid,place" joined by "|". */
  getFightHeroListStr: (chosen: readonly HeroSelectData[]): string =>
    chosen
      .map(({ heroInfo, selectTeamPos }) => `${heroInfo?.heroValue?.pid ?? 0},${selectTeamPos}`)
      .join('|'),

  /** A landscape for battles that have none of their own. */
  getBattleBackground: (): string => oneOf(backgrounds),
  /** The same for fights on the map, where provinces have landscapes of their own. */
  getRandomBackground(): string {
    const { adCode, adCode1 = '' } = GameConfig.geoLocationPos ?? {};
    const province = adCode ? DataManager.getJsonItem('JsonHeroAdRefresh', adCode1) : undefined;
    return oneOf(province?.scenes.split(',') ?? backgrounds);
  },

  /** How long a fighter of this speed waits for its turn, in milliseconds. */
  getSpeedToTime: (speed: number): number => 2 * Math.floor((50 / speed) * 1000),
};

const oneOf = (names: readonly string[]): string => names[Mathf.randRange(0, names.length - 1)]!;
