import type { HeroSelectData } from '#data/selection';
import { Mathf } from './Mathf';

const BACKGROUNDS = 7;

export const BattleHelper = {
  /** The heroes of a fight as every fight request names them: "pid,place" joined by "|". */
  getFightHeroListStr: (chosen: readonly HeroSelectData[]): string =>
    chosen
      .map(({ heroInfo, selectTeamPos }) => `${heroInfo?.heroValue?.pid ?? 0},${selectTeamPos}`)
      .join('|'),

  /** A landscape for battles that have none of their own. */
  getBattleBackground: (): string => `battle${Mathf.randRange(1, BACKGROUNDS)}`,
};
