import { GuidePopup } from '#controls/GuidePopup';
import { showPopup } from '#controls/popups';
import type { HeroSelectData } from '#data/selection';
import { Logger } from '#engine/Logger';
import { speaker } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { HangupThreeModel } from './HangupThreeModel';

/** Steps of the tutorial in which the player is led to the challenge. */
const guidedSteps = [10001, 10401];
const DIFFICULTY = 1;
/** Fights that follow each other faster were not meant. */
const BETWEEN_FIGHTS = 1000;

/** The way from the challenge button to the fight on the player's floor. */
export class Challenge {
  /** The heroes of the last fight, as its request names them. */
  heroes: string | undefined;
  #model: HangupThreeModel;
  #openFloor: (difficulty: number) => void;
  /** The player has asked for the floor and waits for it. */
  #isWanted = false;
  #lastFight = -Infinity;

  constructor(model: HangupThreeModel, openFloor: (difficulty: number) => void) {
    this.#model = model;
    this.#openFloor = openFloor;
  }

  /** The challenge button: shows the floor's story first, if it has one, and loads the floor if it is not there. */
  start(): void {
    const { step_point: step } = DataManager.userValue;
    if (guidedSteps.includes(step)) GuidePopup.instance.onDelayGuide();
    const { hangupValue, curFloorValue } = this.#model;
    if (step === 0) {
      if (ModuleManager.getModelByName('Battle')?.isBattle)
        return speaker.toast(DataManager.GetLanguage('common_zzzdz'));
      if (hangupValue && DataManager.getJsonItem('JsonHangupDrop', hangupValue.gid)?.desc_front) {
        this.#isWanted = true;
        Object.assign(DataManager, { initialDialogue: false, descDialogue: 1 });
        return void showPopup('DialoguePopup', hangupValue.gid);
      }
    }
    Logger.log('点击挑战');
    if (!hangupValue && !curFloorValue) return;
    this.#isWanted = true;
    if (curFloorValue) this.goOn();
    else this.#model.doGetHangupFloorInfo(hangupValue!.gid, DIFFICULTY);
  }

  /** The floor has arrived, or its story is told. Floors that nobody waits for open nothing. */
  goOn(): void {
    if (!this.#isWanted) return;
    this.#isWanted = false;
    this.#openFloor(DIFFICULTY);
  }

  /** Fights the floor with these heroes. */
  fight(heroes: readonly HeroSelectData[]): void {
    if (Date.now() - this.#lastFight < BETWEEN_FIGHTS)
      return speaker.toast(DataManager.GetLanguage('common_yczdtx'));
    this.#lastFight = Date.now();
    const { curFloorValue } = this.#model;
    if (!heroes.length || !curFloorValue) return;
    this.heroes = BattleHelper.getFightHeroListStr(heroes);
    this.#model.doHangupFloorFight(curFloorValue.floor, DIFFICULTY, this.heroes);
  }
}
