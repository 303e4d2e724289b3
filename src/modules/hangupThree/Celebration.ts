import { isOccupied } from '#controls/page';
import { whenUncovered } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { LevelPresentResponse } from '#data/messages/modules/hangupThree';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';
import type { HangupThreeModel } from './HangupThreeModel';

/** Within this time the answer that brought a new level shows what else it brings, which is read first. */
const REPLY = 300;

/** Celebrates new levels as soon as the player neither fights nor reads: first their present, then what they open. */
export class Celebration {
  #model: HangupThreeModel;
  /** Several levels may come before one celebration. */
  #isAwaited = false;
  /** What the server has given, until it is shown. */
  #present: LevelPresentResponse | undefined;

  constructor(model: HangupThreeModel) {
    this.#model = model;
  }

  await(): void {
    GlobalConst.UpLevel = 1;
    if (this.#isAwaited) return;
    this.#isAwaited = true;
    timer.once(REPLY, this, this.look);
  }

  protected look(): void {
    whenUncovered(() => {
      this.#isAwaited = false;
      if (isOccupied() || ModuleManager.getModuleByName('Contact')?.view?.stage) this.await();
      else if (this.#present) this.#show(this.#present);
      else this.#model.doLevelPresent();
    });
  }

  /** Meanwhile the player may have begun something. */
  onPresent(present: LevelPresentResponse): void {
    this.#present = present;
    this.await();
  }

  #show({ values, before }: LevelPresentResponse): void {
    this.#present = undefined;
    if (!values.length) return this.giveUp();
    sound.playSound(GameConfig.getSoundPath('levelup'));
    const { level } = DataManager.userValue;
    RewardPopup.Show(values, text('hangup_levelpresent'), text('hangup_levelpresenttips', level), {
      isOpen: true,
      isLevel: before,
    });
  }

  /** What waits for the celebration goes on without it. */
  giveUp(): void {
    GlobalConst.UpLevel = 0;
  }
}
