import type { HeroInfo } from '#data/messages/hero';
import type { HeroUpData } from '#data/teams';
import type { Node } from '#engine/Node';
import type { Tab } from '#engine/Tab';
import { DataManager } from '#managers/DataManager';
import { isFighting } from '#managers/isFighting';
import { ModuleManager } from '#managers/ModuleManager';
import { ableToJoin, filterHeroes } from '#controls/heroes/filters';
import { canRise } from '#controls/heroes/LevelUp';
import { below, cellOf, find, question, type Target } from './aim';

/** Where a step of the tutorial leads. Its row in JsonGuideNewSteps has the words and the next step. */
export interface Step {
  /** What to tap. The finger points at the first that can be tapped, so those behind it lead back there. */
  way: readonly Target[];
  /** The step ends with a tap on the first target; the others end when their screen says so. */
  byTap?: boolean;
  /** Nothing is left to do, because it was done otherwise or what it was about is gone. */
  isOver?: () => boolean;
}

const entry = (name: string): string => `CityUserInfo/listMain/${name}`;
/** A second tap on the entry would close the line-up again. */
const toFormation: Target = () => (find('FormationModule') ? undefined : find(entry('Formation')));
const gone =
  (...names: string[]) =>
  (): boolean =>
    !names.some(find);

/** Back from a page about one hero to the line-up, from wherever the player is. */
const toLineUp: readonly Target[] = ['HeroPage/BtnBack', toFormation];

/** From the home screen into the fight on the player's floor. */
const challenge: readonly Target[] = [
  'HangupThreeFloorBoxView/BtnNextFloor',
  'HangupThreeFloorBoxView/BtnFight',
  () => (isFighting() ? undefined : find('HangupThreeModule/BtnNewEvent')),
];

const canAnybodyJoin = (): boolean => filterHeroes(DataManager.Heros, { filters: ableToJoin }).length > 0;
const isFree = ({ heroInfo, openLevel }: HeroUpData): boolean =>
  !heroInfo && openLevel <= DataManager.userValue.level;
const freePlace: Target = () => cellOf('FormationModule/ListHead', isFree);
const isTeamFull = (): boolean => !canAnybodyJoin() || !DataManager.upHeros?.some(isFree);

/** The player's own hero, unless that one is chosen; the others can't rise above it. */
const ownHero = () =>
  cellOf('FormationModule/ListHead', ({ heroInfo, selected }: HeroUpData) => !selected && isOwn(heroInfo));
const isOwn = (hero: HeroInfo | undefined): boolean =>
  hero !== undefined && hero.heroValue?.pid === DataManager.userValue.hpid;
const levelUp: readonly Target[] = [
  () => (ownHero() ? undefined : find('FormationModule/BtnUpLevel')),
  ownHero,
  ...toLineUp,
];
function cannotRise(): boolean {
  const hero = DataManager.getHeroByPid(DataManager.userValue.hpid)?.heroValue;
  return !hero || !canRise(hero);
}

/** A slot of the chosen hero for which a piece lies ready. */
function freeSlot(): Node | undefined {
  const slot = [1, 2, 3, 4].find((number) => find(`FormationModule/EquipImgAnim${number}`));
  return slot === undefined ? undefined : find(`FormationModule/EquipImg${slot}`);
}
const bestPiece: Target = () => {
  const cell = cellOf('EquipSelectPopup/ListEquip', () => true);
  return cell && below(cell, 'BtnSelect');
};
/** Whoever puts on a piece for the first time is asked. What is said of a lost connection is no part of that. */
const agree: Target = () => {
  const asked = question();
  return asked?.Data.ofConnection ? undefined : asked?.BtnConfirm;
};
/** Only worn gear can be strengthened. */
const strengthen: Target = () => (freeSlot() ? undefined : find('FormationModule/BtnOneLevel'));
const isDressed = (): boolean => find('FormationModule') !== undefined && !freeSlot();

/** The line-up remembers which kind of gear it has shown. */
const toEquipment: readonly Target[] = [
  () => (find('FormationModule/GearTab') as Tab | undefined)?.items[0],
  ...toLineUp,
];

/** Lessons lead to nothing that costs, and what is free can be had once a day. */
const hasNoFreeDraw = (): boolean => ModuleManager.getModelByName('Gashapon')?.hasFreeDraw === false;
function hasNoFreeSweep(): boolean {
  const left = ModuleManager.getModelByName('HangupThree')?.curFloorValue?.cnum;
  const rights = DataManager.getJsonItem('JsonVip', DataManager.userValue.vip);
  return left !== undefined && rights !== undefined && left < rights.fast_frequency;
}

const openDraws: readonly Target[] = ['FormationModule/BtnGashapon', toFormation];

export const steps: Readonly<Record<number, Step>> = {
  // What every new player is shown.
  10401: {
    way: ['RewardPopup/CloseTips', 'CreateGiftPopup/Receive'],
    isOver: gone('CreateGiftPopup', 'RewardPopup'),
  },
  10001: { way: ['HangupThreeModule/BtnNewEvent'] },
  10002: { way: challenge },
  10102: { way: levelUp, isOver: cannotRise },
  10105: { way: ['HeroSelectPopup/BtnSelect', freePlace, toFormation], isOver: isTeamFull },
  10302: { way: [freeSlot, toFormation], isOver: isDressed },
  10303: { way: [agree, bestPiece], isOver: gone('EquipSelectPopup') },

  // Lessons.
  10301: { way: challenge },
  10902: { way: challenge },
  10623: { way: levelUp, isOver: cannotRise },
  13401: { way: [entry('Shop')] },
  10702: { way: openDraws },
  10703: { way: ['GashaponModule/SpecialRecruitmentOne/Draw', ...openDraws], isOver: hasNoFreeDraw },
  10704: { way: ['GashaponOneSuccessPopup/CloseTips'], isOver: gone('GashaponOneSuccessPopup') },
  10705: { way: ['GashaponModule/BtnClose'], isOver: gone('GashaponModule') },
  10802: { way: [freePlace, toFormation], isOver: isTeamFull },
  10804: { way: ['HeroSelectPopup/BtnSelect'], isOver: gone('HeroSelectPopup') },
  10805: { way: challenge },
  10602: { way: ['FormationModule/BtnOneEquip', ...toEquipment], byTap: true },
  14201: { way: [strengthen, 'FormationModule/BtnOneEquip', ...toEquipment], byTap: true },
  10951: { way: ['HangupThreeModule/BtnFast'] },
  10952: {
    way: ['HangupThreeFastView/BtnMopup', 'HangupThreeModule/BtnFast'],
    isOver: hasNoFreeSweep,
  },
  13601: { way: [entry('City')], byTap: true },
  10801: { way: [entry('Play')], byTap: true },
  12702: { way: [() => cellOf('HangupThreeModule/BottomList', isMissions)], byTap: true },
};

const isMissions = ({ name }: { name: string }): boolean => name === 'Mission';
