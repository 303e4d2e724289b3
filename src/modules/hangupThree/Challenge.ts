import { GuidePopup } from '#controls/GuidePopup';
import { isHome } from '#controls/page';
import { showPopup } from '#controls/popups';
import { Logger } from '#engine/Logger';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { isFighting } from '#managers/isFighting';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { HangupThreeConst as Const } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import { HangupThreeFightPopup } from './popups/floor/HangupThreeFightPopup';
import { HangupThreeFloorBoxView } from './popups/floor/HangupThreeFloorBoxView';

/** Steps of the tutorial in which the player is led to the challenge. */
const guidedSteps = [10001, 10401];
const DIFFICULTY = 1;

/** The way from the home screen to the fight on the player's floor. */
export class Challenge {
  #model: HangupThreeModel;
  /** The player is on the way to the fight, and may first be told the floor's story. */
  #isWanted = false;
  /** The player waits for the floor. */
  #isCovered = false;
  /** The button can be reached from some windows, too: the player is still where it was tapped. */
  #hasStayed = false;
  /** The floor whose lord the player has met. */
  #met = 0;

  constructor(model: HangupThreeModel) {
    this.#model = model;
    // A new connection takes the bar away before the floor is there.
    GlobalModel.instance.addEventListener('reEntered', this, () => this.#isCovered && this.#cover());
    ModuleManager.windows.addEventListener('change', this, () => (this.#hasStayed = false));
  }

  /** The challenge button: shows the floor's story first, if it has one, and loads the floor if it is not there. */
  start(): void {
    const { hangupValue, curFloorValue } = this.#model;
    // Who taps at once after the login is taken there as soon as the floor is known.
    if (!curFloorValue) {
      this.#model.once(Const.GET_HANGUP_FLOOR_INFO_EVENT, this, this.arrive);
      this.#hasStayed = true;
      this.#cover();
      // Otherwise it is asked for as soon as it is known where the player stands.
      if (hangupValue) this.#model.doGetHangupFloorInfo(hangupValue.gid, DIFFICULTY);
      return;
    }
    const { step_point: step } = DataManager.userValue;
    if (guidedSteps.includes(step)) GuidePopup.instance.onDelayGuide();
    if (step === 0) {
      if (isFighting() || this.#model.awaitsFight)
        return speaker.toast(DataManager.GetLanguage('common_zzzdz'));
      // Whoever only has the gift left to claim has met the lord already.
      if (
        hangupValue &&
        !curFloorValue.ispass &&
        DataManager.getJsonItem('JsonHangupDrop', hangupValue.gid)?.desc_front
      ) {
        this.#isWanted = true;
        Object.assign(DataManager, { initialDialogue: false, descDialogue: 1 });
        return void showPopup('DialoguePopup', hangupValue.gid);
      }
    }
    Logger.log('点击挑战');
    this.#isWanted = true;
    this.goOn();
  }

  /** Whoever waits for the floor can't go elsewhere, from where its dialog would call them back. */
  #cover(): void {
    this.#isCovered = true;
    LoadServiceBar.instance.Show(false);
    // It gives up in time.
    LoadServiceBar.instance.Show();
  }

  /** Another answer may have taken the bar away, and the player may have gone elsewhere. */
  protected arrive(): void {
    this.#isCovered = false;
    LoadServiceBar.instance.Hide();
    if (isHome() || this.#hasStayed) this.start();
  }

  /** The floor has arrived, or its story is told. Floors that nobody waits for open nothing. */
  goOn(): void {
    const isTelling = !DataManager.initialDialogue;
    if (!this.#isWanted || isTelling) return;
    this.#isWanted = false;
    if (isFighting()) return;
    HangupThreeFloorBoxView.Show(this.#model, DIFFICULTY);
    this.#presentLord();
  }

  #presentLord(): void {
    const { floor = 0, isboss = 0, ispass = 0 } = this.#model.curFloorValue ?? {};
    if (isboss !== 1 || ispass || floor === this.#met) return;
    this.#met = floor;
    void showPopup('MonsterPopup');
  }

  /** All about the floor; one that is passed has only its gift left. */
  look(): void {
    const popup = this.#model.curFloorValue?.ispass ? HangupThreeFloorBoxView : HangupThreeFightPopup;
    popup.Show(this.#model, DIFFICULTY);
  }
}
