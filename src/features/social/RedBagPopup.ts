/*
 * Shows the envelopes given to the server and keeps the list current while it is open. Coming on
 * display asks GlobalModel for them, and the answer runs commitData, which fills the list and
 * starts one countdown to the next end. When that runs out, askAgain notes which envelopes have
 * ended and asks anew, which closes the circle.
 */
import type { ResourceValue } from '#data/messages/common';
import type { ServerRedGiftValue } from '#data/messages/player';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { Countdown } from '#controls/Countdown';
import { dialogPaper, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { RedBagItemRender } from './RedBagItemRender';

/** Seconds between two questions for the list. */
const BETWEEN = 10;

const leftOf = (envelope: ServerRedGiftValue): number => secondsLeft(envelope, envelope.remainTime);

/** The envelopes that players have given to the whole server. */
export class RedBagPopup extends popup(
  viewOf(
    dialog(
      'RedBagPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '红包', width: 540, height: 480 },
        list('RedBagList', {
          itemRender: RedBagItemRender,
          repeatX: 3,
          gapX: 18,
          gapY: 18,
          left: 39,
          right: 39,
          top: 92,
          bottom: 34,
        }),
        softText('Nothing', { text: '暂时没有红包', centerX: 0, centerY: 0, fontSize: 22 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => RedBagPopup.open();

  /** Runs for all envelopes, to the next one that ends. */
  #next = new Countdown(
    this,
    () => this.RedBagList.refresh(),
    () => this.askAgain(),
  );
  /** Those whose end was asked about. */
  #ended = new Set<number>();
  /**
   * Zero lies so far in the past that the pause in commitData is negative until askAgain has run
   * once.
   */
  #askedAt = 0;

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.addEventListener('added', instance, instance.doRedBag);
    this.hear(instance, 'redBagSuccessEvent', this.commitData);
    this.hear(instance, 'redBagReceiveSuccessEvent', this.onTaken);
  }

  override commitData(): void {
    const envelopes = GlobalModel.instance.redBag?.redValues ?? [];
    this.RedBagList.array = envelopes;
    this.Nothing.visible = envelopes.length === 0;
    // Envelopes already asked about are left out. If one stayed in the list after its end, it
    // would otherwise cause a new question every ten seconds.
    const running = envelopes.filter(({ redgiftPid }) => !this.#ended.has(redgiftPid)).map(leftOf);
    if (!running.length) return this.#next.stop();
    const pause = BETWEEN - (Date.now() - this.#askedAt) / 1000;
    // If the nearest end is 2 seconds away but the last question was 3 seconds ago, the pause of 7
    // wins. The 1 keeps an envelope that is already over from starting a countdown of zero or
    // less.
    this.#next.start(Math.max(Math.min(...running), pause, 1));
  }

  protected askAgain(): void {
    for (const envelope of GlobalModel.instance.redBag?.redValues ?? [])
      if (leftOf(envelope) <= 0) this.#ended.add(envelope.redgiftPid);
    this.#askedAt = Date.now();
    GlobalModel.instance.doRedBag();
  }

  protected onTaken(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('bag_get'), text('bag_getlist'));
    this.commitData();
  }
}
