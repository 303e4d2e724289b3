/*
 * Ties each turn to an advert. A paid turn first leaves its number of turns in a private count and
 * starts an advert; the request to the server goes out only once the matching counted event
 * arrives, which also starts the countdown until the next advert. A failed advert drops the count
 * and lets the ring rest. While the countdown runs, no turn is allowed.
 */
import { Countdown } from '#controls/Countdown';
import { ground, inkNumberText } from '#controls/kit';
import { puList } from '#data/addresses/puList';
import { box } from '#engine/layout';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { BELOW, hasTurns, turntable } from '../turntable/turntable';

/**
 * Goes out with the advert and comes back in onCounted, which uses it to pass over events of other
 * advert types.
 */
const ADVERT = 4;

/** A turntable that the player turns for watching adverts. */
export default class TurntableAdvertView extends turntable(
  {
    name: 'TurntableAdvertView',
    info: puList.AccAdvTurntableInfoReq,
    turn: puList.AccAdvTurntableGetReq,
    slots: 14,
    many: 5,
    caption: 'puList_ywc',
    isEndless: true,
  },
  box(
    'TimeImg',
    { centerX: 0, y: BELOW + 14, width: 420, height: 48, visible: false },
    ground('toast'),
    inkNumberText('Wait', { centerX: 0, centerY: 0 }),
  ),
) {
  /** How many turns the advert that is shown pays for. */
  #count = 0;
  #wait = new Countdown(
    this,
    (seconds) => {
      this.TimeImg.visible = seconds > 0;
      this.Wait.text = text('puList_ggdj', StringHelper.formatTime1(seconds));
    },
    () => {},
  );

  override initEvent(): void {
    super.initEvent();
    this.hear(GlobalModel.instance, 'AdvertEvent', this.onShown);
    this.hear(GlobalModel.instance, 'AdvertEventModel', this.onCounted);
  }

  override commitData(): void {
    super.commitData();
    if (PlatformManager.instance.playsAdverts) this.Desc.text += `，${text('puList_gkgg')}`;
    this.TurntabNum.text = text('puList_newsycs', this.Data.remainWatchNum);
    this.#wait.start(secondsLeft(this.Data, this.Data.advRemainTime));
  }

  override canTurn(count: number): boolean {
    return this.#wait.seconds === 0 && hasTurns(this.Data.remainWatchNum, count);
  }

  /** The server learns of the advert before it lets the ring turn. */
  override pay(count: number): void {
    this.#count = count;
    PlatformManager.instance.Advert({ type: ADVERT, exData: [count, this.entry.pid] });
  }

  protected onShown(_type: number, _exData: unknown, success: boolean): void {
    // A count of 0 means this page is not waiting for an advert, so events for others are ignored.
    // After a success the count must stay, because onCounted still needs it.
    if (success || !this.#count) return;
    this.#count = 0;
    this.rest();
  }

  protected onCounted(type: number, _watched: number, wait: number): void {
    const count = this.#count;
    if (type !== ADVERT || !count) return;
    // Cleared before sending, so a repeated event finds 0 and cannot send the same turns twice.
    this.#count = 0;
    this.#wait.start(wait);
    this.send(count);
  }
}
