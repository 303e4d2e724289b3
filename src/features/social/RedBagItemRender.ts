/*
 * Draws one envelope and answers a tap on it. The table of states drives both: giftStatus picks
 * the words and colour in commitData, and in take the reason, if there is one, is shown instead of
 * sending a request. A new state that must not be opened therefore needs a reason.
 */
import type { ServerRedGiftValue } from '#data/messages/player';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { GlobalModel } from '#managers/GlobalModel';
import { fit } from '#controls/items/itemCell';
import { inkText, outline } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';

/**
 * The one status drawn at full strength, and the one in the table without a reason, which lets its
 * tap reach the server.
 */
const OPEN = 1;
const grey = '#e7e7e7';

/** What an envelope says, and what a tap on one that can't be opened answers. */
const states: Partial<Record<number, { words: string; color: string; reason?: string }>> = {
  0: { words: '已领', color: '#65ff00', reason: '已领取过该红包' },
  [OPEN]: { words: '抢', color: '#ffff00' },
  2: { words: '被领完', color: grey, reason: '该红包已被领完' },
  3: { words: '已过期', color: grey, reason: '该红包已过期' },
};

/** An envelope that somebody has given to the whole server. */
export class RedBagItemRender extends viewOf(
  dialog(
    'RedBagItemRender',
    { width: 142, height: 162 },
    image('Bg', { skin: 'images/Controls/envelope.png', left: 0, right: 0, top: 0, bottom: 0 }),
    inkText('Info', { centerX: 0, top: 12, fontSize: 20, ...outline(3) }),
    label('State', { centerX: 0, top: 56, fontSize: 40, bold: true, ...outline(5) }),
    inkText('Time', { centerX: 0, bottom: 12, fontSize: 20, color: '#b6f0a0', ...outline(3) }),
  ),
) {
  declare Data: ServerRedGiftValue;

  override initEvent(): void {
    this.addEventListener('click', this, this.take);
  }

  override commitData(): void {
    const { playerName = '', giftStatus, remainTime } = this.Data;
    // A status that the table doesn't know gives an envelope without words, where destructuring
    // undefined would throw.
    const { words, color } = states[giftStatus] ?? { words: '', color: grey };
    this.Info.text = playerName;
    // Comes after the text is set, since the fit depends on the words.
    fit(this.Info, 130, [20, 15]);
    this.State.text = words;
    this.State.color = color;
    fit(this.State, 124, [40, 28]);
    // Rounds up, so 0.4 seconds still read as 1 and the clock doesn't show zero before the time is
    // over.
    this.Time.text = StringHelper.formatTime1(Math.ceil(secondsLeft(this.Data, remainTime)));
    this.Bg.alpha = giftStatus === OPEN ? 1 : 0.7;
  }

  protected take(): void {
    const { giftStatus, redgiftPid } = this.Data;
    const reason = states[giftStatus]?.reason;
    if (reason) LabelAlert.Show(reason);
    else GlobalModel.instance.doRedBagReceive(redgiftPid);
  }
}
