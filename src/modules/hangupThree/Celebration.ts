import { levelNews } from '#controls/levelNews';
import { isOccupied } from '#controls/page';
import { whenUncovered } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { LevelPresentResponse } from '#data/messages/modules/hangupThree';
import { Slot } from '#data/Slot';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import type { HangupThreeModel } from './HangupThreeModel';

/** Within this time the answer that brought a new level shows what else it brings, which is read first. */
const REPLY = 300;

const isPresentWaiting = (): boolean => DataManager.userValue.ext_icon[Slot.levelPresent] === 1;

/** Celebrates new levels as soon as the player neither fights nor reads: first their present, then what they open. */
export class Celebration {
  #model: HangupThreeModel;
  /** Several levels may come before one celebration. */
  #isAwaited = false;
  /** What the server has given, until it is shown. */
  #present: LevelPresentResponse | undefined;
  /** The level before the first one that is celebrated. */
  #before: number | undefined;

  constructor(model: HangupThreeModel) {
    this.#model = model;
  }

  await(before?: number): void {
    GlobalConst.UpLevel = 1;
    this.#before ??= before;
    if (this.#isAwaited) return;
    this.#isAwaited = true;
    timer.once(REPLY, this, this.look);
  }

  /** The page may have been closed before the player had read the news. */
  resume(): void {
    const { unreadAbove: before } = levelNews;
    if (before && before < DataManager.userValue.level) this.await(before);
  }

  protected look(): void {
    whenUncovered(() => {
      this.#isAwaited = false;
      if (isOccupied() || ModuleManager.getModuleByName('Contact')?.view?.stage) this.await();
      else if (this.#present) this.#show(this.#present);
      else if (isPresentWaiting()) LoadServiceBar.instance.quietly(() => this.#model.doLevelPresent());
      else this.showNews();
    });
  }

  /** Meanwhile the player may have begun something. */
  onPresent(present: LevelPresentResponse): void {
    this.#present = present;
    this.await();
  }

  #show({ values, before }: LevelPresentResponse): void {
    this.#present = undefined;
    if (!values.length) return this.showNews();
    const unreadAbove = Math.min(before, this.#before ?? before);
    levelNews.unreadAbove = unreadAbove;
    this.#before = undefined;
    sound.playSound(GameConfig.getSoundPath('levelup'));
    const { level } = DataManager.userValue;
    RewardPopup.Show(values, text('hangup_levelpresent'), text('hangup_levelpresenttips', level), {
      isOpen: true,
      isLevel: unreadAbove,
    });
    // Another level may have come since the server was asked.
    if (isPresentWaiting()) this.await();
  }

  /** Without a present the news come alone. */
  showNews(): void {
    const before = this.#before;
    this.#before = undefined;
    if (before === undefined) {
      GlobalConst.UpLevel = 0;
      return;
    }
    levelNews.unreadAbove = before;
    void showPopup('UpgradeMainPopup', before);
  }
}
