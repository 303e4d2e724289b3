/*
 * Keeps the player's heroes, teams and assist slots in DataManager in step with the server. The
 * methods of `heroes` send requests or apply replies, and openHeroes connects the replies and
 * pushes to them. Full lists arrive through onList, which also counts them towards the start of
 * the game, while pushes are merged into what is already there. A change of an assist slot touches
 * the hero, the current team and the hero who was replaced, in that order.
 */
import { global } from '#data/addresses/global';
import { HeroState } from '#data/HeroState';
import {
  type HeroPartnerUpRequest,
  type HeroPartnerUpResponse,
  HeroTeamInfo,
  type HeroTeamInfoResponse,
} from '#data/messages/hero';
import { HeroTeamData, HeroTeamSelectData, MOST_TEAMS } from '#data/teams';
import { isGranted } from '#framework/Model';
import { mergeRecords, replaceRecords, updateRecord } from '#managers/data/records';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { onList } from './initialData';
import { keep, model, onGranted } from './model';

/** The player's heroes and how they stand in the teams. */
export const heroes = {
  doGetTeam(): void {
    model.request(global.getTeam);
  },
  /** Asks which assist slots are open. */
  doGetAssistUpdate(): void {
    model.request(global.getAssistUpdate);
  },
  /** One more team was unlocked. */
  heroTeam(): void {
    if (DataManager.heroTeamData) DataManager.heroTeamData.maxTeam += 1;
    DataManager.initUpHeros();
  },
  getTeamCallback({ curTeam, maxTeam, teams }: HeroTeamInfoResponse): void {
    // Fills the existing object where there is one, so code that holds a reference to it sees the
    // new values.
    DataManager.heroTeamData = Object.assign(DataManager.heroTeamData ?? new HeroTeamData(), {
      curTeam,
      maxTeam,
    });
    // After the open teams the next one is shown locked.
    const count = Math.min(maxTeam + 1, MOST_TEAMS);
    // With maxTeam 3 the count is 4: indexes 0 to 2 are the open teams and index 3 the locked one.
    // At MOST_TEAMS no locked team is added.
    for (let index = 0; index < count; index++) {
      const entry = (DataManager.HeroTeams[index] ??= new HeroTeamSelectData());
      // Teams are numbered from 1, so index 0 starts as team 1. A team the reply does not list
      // gets an empty update and keeps what it has.
      entry.teamInfo = updateRecord(
        entry.teamInfo ?? new HeroTeamInfo({ team: index + 1 }),
        teams[index] ?? {},
      );
      entry.selected = entry.teamInfo.team === curTeam;
    }
    model.dispatchEvent('getTeamInfoSuccess');
  },

  /** Puts a hero into an assist slot of the current team, counted from 1. */
  doHeroPartnerUp(pid: number, pos: number): void {
    model.request(global.heroPartnerUp, { pid, pos });
  },
  heroPartnerUpCallback(reply: HeroPartnerUpResponse, request?: HeroPartnerUpRequest): void {
    if (!isGranted(reply)) return;
    const hero = DataManager.getHeroByPid(reply.pid);
    if (hero) hero.state = reply.state;
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    if (team?.partnersPid !== undefined && request) {
      const partners = pidsIn(team.partnersPid);
      // Slot 1 is index 0. The former partner has to be looked up before the next line overwrites
      // its place.
      const replaced = DataManager.getHeroByPid(partners[request.pos - 1] ?? 0);
      partners[request.pos - 1] = request.pid;
      team.partnersPid = partners.join();
      // The team's new list is stored before the replaced hero's state is worked out again. This
      // is skipped when the request names no hero, that is, a pid of 0 or less.
      if (replaced && request.pid > 0) replaced.state = stateInTeams(replaced.heroValue!.pid);
      // The battle number is taken over only if the hero in the reply stands among this team's
      // partners.
      if (partners.includes(reply.pid)) team.battleNum = reply.battleNum;
    }
    ModuleManager.getViewByName('HangupThree')?.invalidNow();
    model.dispatchEvent('getAssistTeamSuccess');
  },

  doHeroAttribute(heroPid: number): void {
    model.request(global.heroAttribute, { heroPid });
  },
  /** Takes the gift of a new character. */
  doCreatGift(): void {
    model.request(global.createGift);
  },

  /** The heroes with these numbers take off all that they wear. */
  heroPidClose(pids: string): void {
    for (const piece of DataManager.gearOf(pidsIn(pids))) piece.heroPid = 0;
  },
};

/**
 * A place in a team wins over a place as partner; a hero with neither is idle.
 */
function stateInTeams(pid: number): number {
  if (DataManager.getTeamsByHeroPid(pid).length) return HeroState.Up;
  return DataManager.getXhbByHeroPid(pid) ? HeroState.Partner : HeroState.Idle;
}

export function openHeroes(): void {
  onList(global.heroInfo, ({ heroList, maxNum }) => {
    replaceRecords(DataManager.Heros, heroList);
    // A missing or zero maxNum leaves the known limit as it is.
    if (maxNum) DataManager.HeroMaxNum = maxNum;
  });
  onList(global.getTeam, heroes.getTeamCallback);
  onList(global.getAssistUpdate, ({ slots }) => {
    DataManager.Assist = slots;
    model.dispatchEvent('getAssistUpdateSuccess');
  });
  model.register(global.heroPartnerUp, heroes.heroPartnerUpCallback);
  keep(global.heroAttribute, 'heroAttribute', 'getHeroAttSuccess');
  onGranted(global.createGift, ({ values }) => model.dispatchEvent('getCreatGiftSuccessEvent', [values]));
  // Registered directly and not through onList, because this push is not one of the lists awaited
  // at the start.
  model.register(global.pushHero, ({ heroList }) => {
    mergeRecords(DataManager.Heros, heroList);
    model.dispatchEvent('ForMationEvent');
  });
}
