import type { RequestAddress } from '#data/addresses/address';
import { formation } from '#data/addresses/formation';
import type { Message } from '#data/codec';
import { favourLevels } from '#data/favour';
import { HeroState } from '#data/HeroState';
import {
  type HeroLevelUpRequest,
  type HeroLevelUpResponse,
  HeroTeamInfo,
  type HeroTeamPosRequest,
  type HeroTeamUnlockResponse,
  type HeroUpStarRequest,
  type HeroUpStarResponse,
  type HeroValue,
} from '#data/messages/hero';
import { HeroIntimacyData } from '#data/popupRecords';
import { HeroTeamSelectData, MOST_TEAMS } from '#data/teams';
import { isTrained } from '#controls/gear/equipment';
import { GuidePopup } from '#controls/GuidePopup';
import { showPopup } from '#controls/popups';
import { isGranted, Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EquipHelper } from '#helpers/EquipHelper';
import { mergeRecords, updateRecord } from '#managers/data/records';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { FormationConst as Const, type FormationEvents } from './FormationConst';

/** A hero's stats as replies tell them; each reply carries some of them. */
const stats = ['pattack', 'mattack', 'hp', 'pdef', 'mdef', 'speed'] as const;
const rates = ['hitRate', 'dodgeRate', 'critRate', 'resistcritRate'] as const;

/** Gear changes hands: the pids that the hero wears now, and those that it has taken off. */
interface GearReply extends Partial<HeroValue> {
  equips: number[];
  unequips: number[];
}
interface Wearable {
  pid: number;
  heroPid: number;
  pos?: number;
}

const PUT_ON = 1;
/** The level-up was tried and did not work out. */
const FAILED = '2_3_10';

/** The hero service: who stands in the teams, and all that heroes learn and wear. */
export class FormationModel extends Model<FormationEvents> {
  /** The tab and the hero that a link into the formation screen asks for; 0 when nothing is pending. */
  tabType = 0;
  heroType = 0;
  /** What is selected in the head lists of the formation screen and of its training popups. */
  curSelectHeroIndex = 0;
  selectHeroPid = 0;
  /** By hero, the character that was rolled last and waits for an answer; missing until it is known. */
  readonly chaWash = new Map<number, string>();

  override initialize(): void {
    this.register(formation.heroLevelUp, this.heroLevelUpCallback);
    this.#onAnswered(formation.heroUp, (reply, request) => {
      this.setUpHero(request.pos, request.pid);
      const team = DataManager.getCurHeroTeam()?.teamInfo;
      if (team) team.battleNum = reply.battleNum;
      this.dispatchEvent(Const.HERO_UP_SUCCESS_EVENT, [request]);
    });
    this.#onAnswered(formation.heroLevelUpRate, ({ upRate }, { pid }) => {
      const hero = DataManager.getHeroByPid(pid);
      if (hero) hero.upRate = upRate;
      this.dispatchEvent(Const.HERO_LEVEL_UP_RATE_SUCCESS_EVENT);
    });
    this.#openTraining();
    this.#openTeams();
    this.#openGear();
  }

  /** Puts a hero into a place of the line-up, counted from 0. */
  doHeroUp(slotIndex: number, pid: number): void {
    this.request(formation.heroUp, { pid, pos: slotIndex + 1 });
  }
  /** With `ischeck` 1 it only asks what the next level would bring. */
  doHeroLevelUp(pid: number, num = 0, ischeck = 0): void {
    this.request(formation.heroLevelUp, { pid, num, ischeck });
  }
  doHeroLevelUpRate(pid: number, num: number, itemId: number): void {
    this.request(formation.heroLevelUpRate, { pid, itemId, num });
  }
  doHeroReliveUp(pid: number, relivePids: number[]): void {
    this.request(formation.heroReliveUp, { pid, relivePids });
  }
  doHeroReliveNext(pid: number): void {
    this.request(formation.heroReliveNextUp, { pid });
  }
  /** 1 puts a piece on, 2 takes it off, 3 chooses the best of all; `isSubmit` 0 then leaves worn pieces alone. */
  doHeroEquip(pid: number, type: number, equipPid = 0, minorType = 0, isSubmit = 1): void {
    this.request(formation.heroEquip, { pid, type, equipPid, minorType, isSubmit });
  }
  /** `isReplace` answers what becomes of the rolled character; without it a new one is rolled. */
  doHeroChaWash(pid: number, isFix = 0, ischeck = 0, isReplace?: number): void {
    const answer = isReplace === undefined ? {} : { isReplace };
    this.request(formation.heroChaWash, { pid, isFix, ischeck, ...answer });
  }
  doHeroGrownUp(pid: number, grown: string): void {
    this.request(formation.heroGrownUp, { pid, grown, ischeck: 0 });
  }
  doHeroIntimacyUp(pid: number, itemId = 0, isOneUp = 0, isBuy = 0): void {
    this.request(formation.heroIntimacyUp, { pid, itemId, isOneUp, isBuy });
  }
  doHeroEvolve(pid: number, type: number, relivePids = '', ischeck = 0): void {
    this.request(formation.heroEvolveUp, { pid, type, relivePids, ischeck });
  }
  /** Takes a hero to its next form; with `ischeck` 1 it only asks what that would be like. */
  doHeroEvolveNext(pid: number, ischeck = 0): void {
    this.request(formation.heroEvolve, { pid, ischeck });
  }
  doHeroUpStar(pid: number, relivePids: number[], type?: number): void {
    this.request(
      formation.heroUpStarRewUp,
      type === undefined ? { pid, relivePids } : { pid, relivePids, type },
    );
  }
  doHeroRelife(pid: number, relivePids: number[] = []): void {
    this.request(formation.heroRelifeReq, { pid, relivePids });
  }
  doHeroRelifeBack(pid: number): void {
    this.request(formation.heroRelifeBackReq, { pid });
  }
  doHeroTeamChange(team: number): void {
    this.request(formation.heroTeamChange, { team });
  }
  doHeroTeamUnlock(team: number): void {
    this.request(formation.heroTeamUnlock, { team });
  }
  doHeroTeamPos(pid: number, pos: number, team: number): void {
    this.request(formation.heroTeamPos, { pid, pos, team });
  }
  doHeroHalo(pid: number, type: number, genuinePid = 0, pos = 0): void {
    this.request(formation.heroHalo, { pid, type, genuinePid, pos });
  }
  doHeroEquipOneLevel(heroPid: number): void {
    this.request(formation.heroEquipOneLevel, { heroPid });
  }
  doHeroTreasure(pid: number, treasurePid: number, pos: number, type: number): void {
    this.request(formation.heroWeaponReq, { pid, treasurePid, pos, type });
  }
  doHeroStoneNew(pid: number, stoneNewPid: number, pos: number, type: number): void {
    this.request(formation.herodharmReq, { pid, stoneNewPid, pos, type });
  }
  doHeroArtifact(pid: number, artifactPid: number, type: number): void {
    this.request(formation.heroFetishReq, { pid, artifactPid, type });
  }
  doHeroPetgod(pid: number, petgodPid: number, type: number): void {
    this.request(formation.heroMountReq, { pid, petgodPid, type });
  }

  heroLevelUpCallback(reply: HeroLevelUpResponse, request?: HeroLevelUpRequest): void {
    const { actionResult, level } = reply;
    const hasFailed = actionResult?.msg === FAILED;
    const step = DataManager.userValue.step_point;
    if (ActionResultCheck.Check(actionResult, false, !hasFailed)) {
      const isPreview = request?.ischeck === 1;
      if (!isPreview) {
        this.#takeStats(reply.pid, reply, { level });
        const hero = DataManager.getHeroByPid(reply.pid);
        if (hero && reply.hasUpRate) hero.upRate = reply.upRate;
        if (step === 10623) GuidePopup.instance.onDelayGuide();
        speaker.toast(DataManager.GetLanguage('formation_herolevelupsuccesslabel'));
        celebrateTitle(reply.pid, level);
      }
      if (!DataManager.getJsonItem('JsonHerosLevelup', level)) return;
      this.dispatchEvent(Const.HERO_LEVEL_UP_SUCCESS_EVENT, [isPreview, reply, request]);
    } else {
      const hero = DataManager.getHeroByPid(request?.pid ?? 0);
      if (hasFailed) speaker.toast('升级失败');
      if (hasFailed && hero) hero.upRate = reply.upRate;
      this.dispatchEvent(Const.HERO_LEVEL_UP_FAIL_EVENT);
    }
    if (step === 10102) GuidePopup.instance.onDelayGuide();
  }

  heroEvolveCallback(reply: HeroUpStarResponse, request: HeroUpStarRequest): void {
    const { ischeck, relivePids = '' } = request;
    const isPreview = ischeck === 1;
    if (!isPreview) {
      const { quality: stars } = reply;
      this.#takeStats(reply.pid, reply, { qualifications: stars });
      // "kind#pid,pid|kind#pid"
      useUp(relivePids.split('|').flatMap((group) => pidsIn(group.split('#')[1])));
      speaker.toast(DataManager.GetLanguage('formation_heroevolvesuccesslabel'));
    }
    this.dispatchEvent(Const.HERO_HERO_EVOLVE_EVENT, [isPreview, reply, request]);
  }

  /** An unlocked team takes its place, and the next one shows up locked. */
  heroTeamUnlockCallback({ teamInfo }: HeroTeamUnlockResponse): void {
    if (!teamInfo) return;
    const { HeroTeams } = DataManager;
    for (const entry of HeroTeams) if (entry.teamInfo?.team === teamInfo.team) entry.teamInfo = teamInfo;
    if (teamInfo.team < MOST_TEAMS) {
      const next = new HeroTeamInfo({ team: teamInfo.team + 1 });
      HeroTeams.push(Object.assign(new HeroTeamSelectData(), { teamInfo: next }));
    }
    GlobalModel.instance.heroTeam();
    this.dispatchEvent(Const.HERO_TEAM_UNLOCK_SUCCESS_EVENT);
  }

  /**
   * The hero stands in this place of the line-up from now on, counted from 1. It takes over the position in the fight and
   * the gear of the hero who stood there.
   */
  setUpHero(place: number, pid: number): void {
    const slot = DataManager.upHeros?.[place - 1];
    const hero = DataManager.getHeroByPid(pid);
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    if (!slot || !hero || !team) return;
    const replaced = slot.heroInfo;
    const position = pidsIn(team.teamPosHerosPid).indexOf(replaced?.heroValue?.pid ?? -1) + 1 || place;
    if (replaced && replaced !== hero) {
      const replacedPid = replaced.heroValue!.pid;
      // The server may have told already what else the hero is busy with.
      if (replaced.state === HeroState.Up && DataManager.getTeamsByHeroPid(replacedPid).length <= 1) {
        const isPartner = DataManager.getXhbByHeroPid(replacedPid) !== undefined;
        replaced.state = isPartner ? HeroState.Partner : HeroState.Idle;
      }
      Object.assign(replaced, { upPos: 0, teamPos: 0 });
      this.#passGear(pid, 0);
      this.#passGear(replacedPid, pid);
    }
    const up = pidsIn(team.upHerosPid).map((other) => (other === pid ? 0 : other));
    up[place - 1] = pid;
    team.upHerosPid = up.join();
    const positions = pidsIn(team.teamPosHerosPid).map((other) =>
      up.includes(other) && other !== pid ? other : 0,
    );
    if (!positions[position - 1]) positions[position - 1] = pid;
    team.teamPosHerosPid = positions.join();
    this.isTeamHero();
    for (const other of DataManager.upHeros!) if (other.heroInfo === hero) delete other.heroInfo;
    slot.heroInfo = hero;
    hero.state = HeroState.Up;
    hero.upPos = place;
    hero.teamPos = pidsIn(team.teamPosHerosPid).indexOf(pid) + 1;
  }

  /** Every hero of the current team has a position in the fight, and nobody else. */
  isTeamHero(): void {
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    if (!team) return;
    const up = pidsIn(team.upHerosPid).filter((pid) => pid > 0);
    const positions = pidsIn(team.teamPosHerosPid).map((pid) => (up.includes(pid) ? pid : 0));
    for (const pid of up) {
      const gap = positions.indexOf(0);
      if (!positions.includes(pid) && gap >= 0) positions[gap] = pid;
    }
    team.teamPosHerosPid = positions.join();
  }

  /** Takes over a hero's values where the line-up holds a copy of them. */
  setUpHeroData(hero: HeroValue): void {
    const shown = DataManager.upHeros?.find(({ heroInfo }) => heroInfo?.heroValue?.pid === hero.pid);
    const copy = shown?.heroInfo?.heroValue;
    if (copy && copy !== hero) updateRecord(copy, hero);
  }

  /**
   * A hero puts all that it wears back into the bags. What another one is to take over stays where it is until the server
   * has agreed to the change of heroes: `setUpHero` hands it on then.
   */
  oneStoneHlao(oldHeroPid: number, newHeroPid = 0): void {
    if (newHeroPid === 0) this.#passGear(oldHeroPid, 0);
  }

  #passGear(from: number, to: number): void {
    const { Dharms, Weapons, Equips, Artifactss, Petgods, HaloTeams, Stone } = DataManager;
    for (const piece of [Dharms, Weapons, Equips, Artifactss, Petgods, HaloTeams, Stone.values].flat())
      if (piece.heroPid === from) piece.heroPid = to;
  }

  /** What each level of favour brings. All heroes are won over the same way. */
  getHeroIntimacys(_group: number, curLevel: number): HeroIntimacyData[] {
    return favourLevels.map((step) => Object.assign(new HeroIntimacyData(), step, { curLevel }));
  }
  /** The experience that a level takes; at the top that of the last one. */
  getIntimacyExp(_group: number, level: number): number {
    return (favourLevels[level - 1] ?? favourLevels.at(-1)!).maxExp;
  }
  getMaxIntimacyLevel(_group: number): number {
    return favourLevels.length;
  }

  #openTraining(): void {
    this.#onAnswered(formation.heroReliveUp, (reply, { relivePids }) => {
      this.#takeStats(reply.pid, reply, { reliveLevel: reply.reliveLevel });
      useUp(relivePids);
      this.dispatchEvent(Const.HERO_RELIVE_UP_SUCCESS_EVENT, [reply.pid, reply.values]);
    });
    this.#onAnswered(formation.heroReliveNextUp, (reply, request) =>
      this.dispatchEvent(Const.HERO_RELIVE_NEXT_SUCCESS_EVENT, [reply, request]),
    );
    this.onGranted(formation.heroChaWash, (reply) => {
      this.#takeStats(reply.pid, reply, { cha: reply.cha });
      this.chaWash.set(reply.pid, reply.chaWash ?? '');
      this.dispatchEvent(Const.HERO_EQUIP_CHA_WASH_EVENT);
    });
    this.onGranted(formation.heroGrownUp, (reply) => {
      this.#takeStats(reply.pid, reply, { quality: reply.quality, grownvalue: reply.grownvalue });
      this.dispatchEvent(Const.HERO_EQUIP_GROWN_UP_EVENT, [reply.pid]);
    });
    this.onGranted(formation.heroIntimacyUp, (reply) => {
      const { intimacyLevel, intimacyExp } = reply;
      Object.assign(DataManager.getHeroByPid(reply.pid) ?? {}, { intimacyLevel, intimacyExp });
      this.#takeStats(reply.pid, reply);
      this.dispatchEvent(Const.HERO_HERO_INTIMACY_UP_EVENT, [reply.pid]);
    });
    this.#onAnswered(formation.heroEvolveUp, this.heroEvolveCallback);
    this.#onAnswered(formation.heroEvolve, (reply, request) => {
      if (request.ischeck !== 1 && reply.hero) {
        mergeRecords(DataManager.Heros, [reply.hero]);
        this.setUpHeroData(reply.hero.heroValue!);
      }
      this.dispatchEvent(Const.HERO_EVOLVED_EVENT, [reply, request]);
    });
    this.#onAnswered(formation.heroUpStarRewUp, (reply, { relivePids }) => {
      this.#takeStats(reply.pid, reply, { qualifications: reply.star });
      useUp(relivePids);
      this.dispatchEvent(Const.HERO_UP_STARREW_EVENT, [reply.pid, reply.values]);
    });
    this.onGranted(formation.heroRelifeReq, (reply) => {
      this.#takeStats(reply.pid, reply, { strength: reply.relifeLevel });
      this.dispatchEvent(Const.HERO_RELIFE_EVENT, [reply.pid, []]);
    });
    // This reply doesn't say which hero begins anew.
    this.#onAnswered(formation.heroRelifeBackReq, (reply, { pid }) => {
      this.#takeStats(pid, reply, { strength: 0 });
      this.dispatchEvent(Const.HERO_RELIFE_EVENT, [pid, reply.values]);
    });
  }

  #openTeams(): void {
    this.#onAnswered(formation.heroTeamChange, ({ heroList }, { team }) => {
      mergeRecords(DataManager.Heros, heroList);
      if (DataManager.heroTeamData) DataManager.heroTeamData.curTeam = team;
      for (const entry of DataManager.HeroTeams) entry.selected = entry.teamInfo?.team === team;
      DataManager.initUpHeros();
      this.dispatchEvent(Const.HERO_TEAM_CHANGE_SUCCESS_EVENT);
    });
    this.onGranted(formation.heroTeamName, () => this.dispatchEvent(Const.HERO_TEAM_NAME_SUCCESS_EVENT));
    this.#onAnswered(formation.heroTeamUnlock, this.heroTeamUnlockCallback);
    this.register(formation.heroTeamPos, (reply, request) => {
      const isDone = isGranted(reply);
      if (isDone) this.dispatchEvent(Const.HERO_TEAM_POS_SUCCESS_EVENT);
      // Screens move heroes before the answer, and what was asked for earlier may have moved them back: they stand where
      // the server has them.
      if (!isDone || !isStanding(request)) GlobalModel.instance.doGetTeam();
    });
  }

  #openGear(): void {
    const { Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams, Stone } = DataManager;
    this.onGranted(formation.heroEquip, (reply) => {
      this.#takeGear(Equips, reply);
      for (const piece of Equips) if (reply.equips.includes(piece.pid)) piece.isBind = 1;
      const isSpentOn = (pid: number): boolean => isTrained(DataManager.getEquipByPid(pid)!);
      if (reply.equips.length && reply.unequips.some(isSpentOn))
        speaker.toast(DataManager.GetLanguage('formation_replacedGear'));
      const isBare = !reply.equips.length && !reply.unequips.length;
      if (isBare) for (const piece of DataManager.getEquipListWithHeroPid(reply.pid)) piece.heroPid = 0;
      this.dispatchEvent(Const.HERO_EQUIP_SUCCESS_EVENT);
    });
    this.onGranted(formation.heroEquipOneLevel, ({ equips, hero }) => {
      let spent = 0;
      for (const piece of equips) {
        const stored = DataManager.getEquipByPid(piece.pid);
        if (!stored) continue;
        for (; stored.level < piece.level; stored.level++) spent += EquipHelper.getEquipFee(stored);
        updateRecord(stored, piece);
      }
      if (hero) this.#takeStats(hero.pid, hero);
      this.dispatchEvent(Const.HERO_EQUIP_ONE_LEVEL_EVENT, [spent]);
    });
    this.#onAnswered(formation.heroHalo, (reply, { type, genuinePid, pos }) => {
      this.#takeGear(HaloTeams, reply, { pid: genuinePid, pos });
      this.dispatchEvent(
        type === PUT_ON ? Const.HERO_HALO_SUCCESS_EVENT : Const.HERO_HALO_UNLOAD_SUCCESS_EVENT,
      );
    });
    this.onGranted(formation.heroStoneFuShi, (reply) => {
      this.#takeGear(Stone.values, reply);
      this.dispatchEvent(Const.HERO_STONE_FUSHI_SUCCESS_EVENT);
    });
    this.#onAnswered(formation.heroWeaponReq, (reply, { type, treasurePid, pos }) => {
      this.#takeGear(Weapons, reply, { pid: treasurePid, pos });
      this.dispatchEvent(Const.HERO_WEAPON_EVENT);
      if (type === PUT_ON) GlobalModel.instance.dispatchEvent('getWeaponStoneData');
    });
    this.#onAnswered(formation.herodharmReq, (reply, { type, stoneNewPid, pos }) => {
      this.#takeGear(Dharms, reply, { pid: stoneNewPid, pos });
      this.dispatchEvent(Const.HERO_DHARM_EVENT);
      if (type === PUT_ON) GlobalModel.instance.dispatchEvent('getWeaponStoneData');
    });
    this.#onAnswered(formation.heroFetishReq, (reply, { type }) => {
      this.#takeGear(Artifactss, reply);
      this.dispatchEvent(Const.HERO_FETISH_EVENT, [type]);
    });
    this.#onAnswered(formation.heroMountReq, (reply, { type }) => {
      this.#takeGear(Petgods, reply);
      this.dispatchEvent(Const.HERO_MOUNT_EVENT, [type]);
    });
  }

  /** The same as `onGranted`, for answers that say less than their request. */
  #onAnswered<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    handle: (this: this, reply: Reply, request: Request) => unknown,
  ): void {
    this.onGranted<Request, Reply>(address, (reply, request) => request && handle.call(this, reply, request));
  }

  /** Writes the stats of a reply into the stored hero, and what else has changed with them. */
  #takeStats(pid: number, reply: object, others: Partial<HeroValue> = {}): void {
    const hero = DataManager.getHeroByPid(pid)?.heroValue;
    if (!hero) return;
    const told = [...stats, ...rates, 'awakeskillId'].filter((field) => Object.hasOwn(reply, field));
    const changed = Object.fromEntries(told.map((field) => [field, reply[field as keyof typeof reply]]));
    updateRecord(hero, { ...changed, ...others });
    this.setUpHeroData(hero);
  }

  /** Replies name all that the hero wears, but no places: only the piece that was asked for has come to a new one. */
  #takeGear(list: readonly Wearable[], reply: GearReply, asked?: { pid: number; pos: number }): void {
    const heroPid = reply.pid ?? 0;
    for (const piece of list) {
      if (reply.equips.includes(piece.pid)) {
        piece.heroPid = heroPid;
        if (piece.pid === asked?.pid) piece.pos = asked.pos;
      } else if (reply.unequips.includes(piece.pid)) piece.heroPid = 0;
    }
    this.#takeStats(heroPid, reply);
  }
}

/** Whether the hero is where it was told to go. */
function isStanding({ pid, pos, team }: Partial<HeroTeamPosRequest> = {}): boolean {
  const info = DataManager.HeroTeams.find(({ teamInfo }) => teamInfo?.team === team)?.teamInfo;
  return pidsIn(info?.teamPosHerosPid)[(pos ?? 0) - 1] === pid;
}

/** The player's own hero bears a new title. */
function celebrateTitle(pid: number, level: number): void {
  const isTitle = DataManager.getJsonItem('JsonHerosLevelup', level)?.is_anim === 1;
  if (isTitle && pid === DataManager.userValue.hpid) void showPopup('LevelUpPopup', level);
}

/** Heroes that were given for another one leave what they wear. */
function useUp(pids: readonly number[]): void {
  if (!pids.length) return;
  GlobalModel.instance.heroPidClose(pids.join());
  DataManager.aloneDeleteHero(pids);
}
