import { HeroSelectData } from '#data/selection';
import { sound } from '#engine/Sound';
import { speaker } from '#framework/speaker';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { isFighting } from '#managers/isFighting';
import { GuidePopup } from './GuidePopup';

/**
 * Gives every fight its heroes: those of the current team, by their place in the fight, and the number of the team. Nobody is
 * asked, and nothing opens.
 */
export const HeroFightSelectPopup = {
  /** The handler runs before this returns. It doesn't run when no fight can begin; the player has read why then. */
  Show<Caller>(
    caller: Caller,
    handler: (this: Caller, heroes: HeroSelectData[], teamPid: number) => unknown,
  ): void {
    if (!canFight()) return;
    const heroes = currentTeam();
    if (!heroes.length) {
      GuidePopup.Hide();
      return speaker.toast(DataManager.GetLanguage('common_nofightherouptips'));
    }
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    handler.call(caller, heroes, team?.pid ?? 0);
    sound.playSound(GameConfig.getSoundPath('battle_buttom'));
  },
};

/** Whether a fight can begin now; if not, the player reads why. */
export function canFight(): boolean {
  const isWaiting = DataManager.isMathQueue;
  if (isWaiting || isFighting())
    speaker.toast(DataManager.GetLanguage(isWaiting ? 'common_ltbztzz' : 'common_zzzdz'));
  return !isWaiting && !isFighting();
}

function currentTeam(): HeroSelectData[] {
  return pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.teamPosHerosPid).flatMap((pid, index) => {
    const heroInfo = pid > 0 ? DataManager.getHeroByPid(pid) : undefined;
    if (!heroInfo) return [];
    return [Object.assign(new HeroSelectData(), { heroInfo, selected: true, selectTeamPos: index + 1 })];
  });
}
