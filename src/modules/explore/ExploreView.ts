/*
 * Draws the levy screen and turns its buttons into requests of the model. commitData redraws from
 * the model's state, and the countdown asks for that state again when it ends, so a levy that has
 * come back shows up by itself. The main button levies while something is left and otherwise
 * offers cards. The handlers change no numbers themselves; these come back through the model and
 * another redraw.
 */
import { countdownLabel } from '#controls/Countdown';
import { goOnAt } from '#controls/GuidePopup';
import {
  colors,
  ground,
  heading,
  inkText,
  kit,
  mainButton,
  numberText,
  outline,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { pulse } from '#controls/pulse';
import { NumAddBuyPopup } from '#controls/quantity/NumAddBuyPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { explore } from '#data/addresses/explore';
import { ALL_AT_ONCE_VIP, card } from '#data/levies';
import { ResourceType } from '#data/ResourceType';
import { box, caption, checkBox, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { iconOf, itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { ExploreModel } from './ExploreModel';

const item = { bid: ResourceType.DirectBid, id: card.item };

/** How many levies are left, and the cards that bring more. */
export class ExploreView extends moduleWindow(
  viewOf(
    windowLayout(
      'ExploreModule',
      { title: caption('explore_buton') },
      image(
        'Picture',
        { skin: 'sprites/Explore/levy.jpg', left: 18, top: 84, width: 584, height: 236 },
        inkText('Tips', {
          text: caption('explore_sjjl'),
          centerX: 0,
          bottom: 12,
          fontSize: 20,
          ...outline(4),
        }),
      ),
      hbox(
        '',
        { centerX: 0, top: 338, height: 36, gap: 4, align: 'middle' },
        heading('RemainingTimes', { text: caption('explore_num') }),
        numberText('nun', { fontSize: 28 }),
      ),
      softText('FrequencyResponse', { centerX: 0, top: 378 }),
      box(
        '',
        { left: 18, right: 18, top: 416, height: 96 },
        ground('row'),
        image('', { skin: kit('item_bg_4'), left: 18, centerY: 0, width: 64, height: 64 }),
        image('CardIcon', { left: 20, centerY: 0, width: 60, height: 60 }),
        heading('kpNum', { left: 100, top: 18 }),
        softText('CardInfo', { text: caption('explore_card'), left: 100, top: 52 }),
        plainButton('Buy', '购买', { right: 18, centerY: 0, width: 130 }),
      ),
      mainButton('Explore', caption('explore_buton'), { centerX: 0, top: 534, width: 260, height: 72 }),
      hbox(
        '',
        { centerX: 0, top: 622, height: 52, gap: 8, align: 'middle' },
        checkBox('Check', { skin: kit('check'), width: 48, height: 48 }),
        paperText('OneClickExploration', { text: caption('explore_one') }),
      ),
    ),
  ),
) {
  declare model: ExploreModel;
  #next = countdownLabel(
    this.FrequencyResponse,
    () => this.model.doExplore(),
    (seconds) => text('explore_hf', StringHelper.formatTime1(seconds)),
  );

  override initUI(): void {
    this.CardIcon.skin = iconOf(itemOf(item)!);
  }

  override initEvent(): void {
    this.Explore.addEventListener('click', this, this.levy);
    this.Buy.addEventListener('click', this, this.buy);
    this.Check.addEventListener('click', this, this.check);
    this.addEventListener('added', this, () => goOnAt(11602));
  }

  override commitData(): void {
    const { info, most } = this.model;
    // Before the first reply the texts and the countdown stay as they are.
    if (!info) return;
    const { cnum, ctime } = info;
    this.nun.text = `${cnum}/${most}`;
    this.nun.color = colors.paper[cnum > 0 ? 'good' : 'bad'];
    this.kpNum.text = text('征收令：{0}', this.#cards);
    pulse(this.Explore, cnum > 0);

    // The countdown shows only below the maximum. With most at 10, a cnum of 9 and a ctime above 0
    // start it, while a cnum of 10 hides and stops it.
    const isWaiting = cnum < most && ctime > 0;
    this.FrequencyResponse.visible = isWaiting;
    // A redraw can come long after the reply, for instance when the formation changes, so the time
    // left is worked out anew instead of starting over from ctime.
    if (isWaiting) this.#next.start(secondsLeft(info, ctime));
    else this.#next.stop();
  }

  /**
   * Read afresh at each use, so the number shown and the limit in the popup follow the current
   * stock.
   */
  get #cards(): number {
    return DataManager.getDirectByIdNum(card.item);
  }

  protected levy(): void {
    // The guide hears of the click first, even if the state is missing and nothing else happens.
    goOnAt(11603);
    const { info } = this.model;
    if (!info) return;
    // The model gets the tick box as it stands; the VIP level is not tested here, because check
    // has already undone a tick that is not allowed.
    if (info.cnum > 0) this.model.doExploreButton(this.Check.selected);
    // Some may have come back since the last visit.
    else if (this.model.isAsking(explore.explore)) return;
    else if (this.#cards > 0) this.useCards(info.cnum);
    else speaker.toast(text('explore_tscsxhw'));
  }

  /** As many as fill the levies up. */
  protected useCards(left: number): void {
    // Rounded up, so the last card may bring more than fits. If most is 10, left is 3 and a card
    // brings 5, the 7 missing levies need 2 cards. At or above the maximum the result is 0 or less
    // and only a toast follows. The popup is further limited to the cards in stock.
    const needed = Math.ceil((this.model.most - left) / card.levies);
    if (needed <= 0) return speaker.toast(text('explore_tscsmz'));
    NumAddBuyPopup.Show({
      title: text('explore_tskpsy'),
      item,
      maximum: Math.min(needed, this.#cards),
      price: 0,
      done: (count) => this.model.doUsecard(count),
    });
  }

  protected buy(): void {
    // With no state yet both values fall back to 0, so the click ends in the toast instead of a
    // popup without a valid limit.
    const { buyNum: maximum = 0, buyGold: price = 0 } = this.model.info ?? {};
    if (maximum <= 0) return speaker.toast(text('explore_tskpgmwb'));
    NumAddBuyPopup.Show({
      title: text('explore_Ptitle'),
      item,
      maximum,
      price,
      showsLimit: true,
      // The price depends on the count chosen, so gold can be checked only here, against the
      // popup's total; if it falls short, no request goes out.
      done: (count, total) => {
        if (hasGold(total)) this.model.doBuyExplore(count);
      },
    });
  }

  /**
   * Takes the tick back below the VIP level needed for levying all at once.
   */
  protected check(): void {
    if (this.model.canLevyAll) return;
    speaker.toast(text('explore_vip4', ALL_AT_ONCE_VIP));
    this.Check.selected = false;
  }
}
