import { HeroState } from '#data/HeroState';
import type { HeroInfo } from '#data/messages/hero';
import { HeroUpData, type HeroTeamSelectData } from '#data/teams';
import { HeroHelper } from '#helpers/HeroHelper';
import { heroQueries } from './heroes';
import { store } from './store';

/** The player's teams and the battle positions of the current one. */
export const teamQueries = {
  getHeroTeamByTeam: (team: number | undefined): HeroTeamSelectData | undefined =>
    store.HeroTeams.find(({ teamInfo }) => teamInfo?.team === team),
  getHeroTeamByTeamPid: (pid: number): HeroTeamSelectData | undefined =>
    store.HeroTeams.find(({ teamInfo }) => teamInfo?.pid === pid),
  getCurHeroTeam: (): HeroTeamSelectData | undefined =>
    store.heroTeamData && teamQueries.getHeroTeamByTeam(store.heroTeamData.curTeam),

  /** The teams in which a hero fights. */
  getTeamsByHeroPid: (pid: number): HeroTeamSelectData[] =>
    store.HeroTeams.filter(({ teamInfo }) => pidsIn(teamInfo?.upHerosPid).includes(pid)),
  /** A team that the hero assists, if there is one. */
  getXhbByHeroPid: (pid: number): HeroTeamSelectData | undefined =>
    store.HeroTeams.find(({ teamInfo }) => pidsIn(teamInfo?.partnersPid).includes(pid)),

  /** The heroes of the current team by battle position, empty ones included; notes their positions in them. */
  getUpHeros(): (HeroInfo | undefined)[] {
    const team = teamQueries.getCurHeroTeam()?.teamInfo;
    const order = pidsIn(team?.teamPosHerosPid);
    return pidsIn(team?.upHerosPid).map((pid, index) => {
      const hero = pid > 0 ? heroQueries.getHeroByPid(pid) : undefined;
      if (!hero) return undefined;
      hero.upPos = index + 1;
      if (order.includes(pid)) hero.teamPos = order.indexOf(pid) + 1;
      return hero;
    });
  },
  getTeamHeros: (): (HeroInfo | undefined)[] => teamQueries.getUpHeros(),

  /** Fills the six battle positions anew from the current team; heroes of other teams lose theirs. */
  initUpHeros(): void {
    const heroes = teamQueries.getUpHeros();
    for (const hero of teamQueries.getHeroNotUp()) Object.assign(hero, { upPos: 0, teamPos: 0 });
    store.upHeros = Array.from({ length: 6 }, (_, index) =>
      Object.assign(new HeroUpData(), {
        upPos: index,
        openLevel: HeroHelper.GetUpTeamNum(index + 1),
        heroInfo: heroes[index],
        selected: index === 0 && heroes[0] !== undefined,
      }),
    );
  },

  getHeroNotUp(): HeroInfo[] {
    const up = pidsIn(teamQueries.getCurHeroTeam()?.teamInfo?.upHerosPid);
    return store.Heros.filter(({ heroValue }) => !up.includes(heroValue?.pid ?? 0));
  },

  /** Whether an idle hero could fill an empty position or is stronger than a hero in the line-up. */
  getUpHeroBool(): boolean {
    const weakest = Math.min(...teamQueries.getUpHeros().map((hero) => (hero ? ability(hero) : -Infinity)));
    return store.Heros.some((hero) => hero.state === HeroState.Idle && ability(hero) > weakest);
  },
};

const ability = ({ heroValue }: HeroInfo): number => HeroHelper.GetAbilityNum(heroValue);

/** Reads hero numbers as team records write them, by position; 0 is an empty one. */
export const pidsIn = (text = ''): number[] =>
  text === '' ? [] : text.split(',').map((part) => Number.parseInt(part) || 0);
