/*
 * Lets the player fill the free places of a package and then buy it for money. Each row joins the
 * package from the server with a choice that exists only on this page; picking a place opens a
 * popup that writes the choice back to the row. Buying first sends the choice to the server, whose
 * answer supplies the charge and the price for the payment. Since new info can arrive at any time,
 * commitData carries the choices over from the old rows to the new ones.
 */
import { showClaimButton } from '#controls/claims';
import { countdownLabel } from '#controls/Countdown';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { claimButton, colors, ground, heading, kit, numberText, softText } from '#controls/kit';
import { hearCells, onPick, showRows } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import type { ResourceValue } from '#data/messages/common';
import type { AccOptionalGear } from '#data/messages/modules/puList';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, timeLeft, timeLine } from '../banner';
import { GiftOptionalSelectPopup } from '../GiftOptionalSelectPopup';

/** A package, and what the player has chosen for it. */
interface Gift {
  /**
   * Replaced whenever new info arrives, while the row around it may live on.
   */
  gear: AccOptionalGear;
  /**
   * The index is the place in the package; the list is empty until something is chosen.
   */
  chosen: readonly ResourceValue[];
}

/** A place of a package: what was chosen for it, or a sign that something can be. */
class GiftOptionalItemRender extends GoodsItemRender {
  override initUI(): void {
    this.IsShow = false;
    this.Add.skin = kit('adds');
  }

  override commitData(): void {
    super.commitData();
    // A place without data is one not yet filled, and only there the sign for adding is shown.
    this.Add.visible = !this.Data;
    // What names the choice marks rare items elsewhere.
    this.IfSpecial.text = '';
  }
}

/** How small the items are shown. */
const scale = 0.84;

/** It fires "choose" and "buy". */
class GiftOptionalListRender extends viewOf(
  box(
    'GiftOptionalListRender',
    { width: 584, height: 148 },
    ground('row'),
    heading('Name', { left: 18, top: 12 }),
    hbox(
      '',
      { right: 158, top: 12, height: 30, gap: 4, align: 'middle' },
      softText('textNum', { text: caption('puList_zxg') }),
      numberText('Nums'),
    ),
    view('Content', GoodsItemRender, { left: 18, top: 50, scale }),
    softText('', { text: '+', left: 110, top: 74, fontSize: 30 }),
    list('RewardList', {
      itemRender: GiftOptionalItemRender,
      vertical: false,
      gapX: 8,
      left: 136,
      top: 50,
      width: 344,
      height: 100,
      scale,
    }),
    claimButton('Buy', '', { width: 128, height: 56, right: 16, centerY: 0 }),
  ),
) {
  declare Data: Gift;

  override initEvent(): void {
    // Any place, filled or not, fires for the whole package, because the popup chooses all of its
    // places together.
    onPick(this.RewardList, this, () => this.dispatchEvent('choose', [this.Data]));
    this.Buy.addEventListener('click', this, () => this.dispatchEvent('buy', [this.Data]));
  }

  override commitData(): void {
    const { gear, chosen } = this.Data;
    const { gearName = '', gearNum, buyNum, limitBuyNum, fixRew } = gear;
    // Once as many are bought as allowed, the state becomes 2 and the last caption shows. Before
    // that it is 1, and the first two captions are the same because there is nothing to claim
    // here.
    const isSold = buyNum >= limitBuyNum;
    this.Name.text = gearName;
    this.Nums.text = `${buyNum}/${limitBuyNum}`;
    this.Nums.color = colors.paper[isSold ? 'bad' : 'good'];
    this.Content.Data = fixRew;
    // Makes exactly gearNum places. With 3 places and one chosen item the array is [item,
    // undefined, undefined], and the undefined ones are drawn as free.
    this.RewardList.array = Array.from({ length: gearNum }, (_, slot) => chosen[slot]);
    const buy = text('puList_gm');
    showClaimButton(this.Buy, { state: isSold ? 2 : 1, captions: [buy, buy, text('puList_ygm')] });
  }
}

/** Packages for money whose content the player chooses. */
export default class GiftOptionalView extends activityPage(
  puList.GiftOptional,
  viewOf(
    activityLayout(
      'GiftOptionalView',
      banner('Desc', timeLine('Time')),
      list('GiftList', {
        left: 2,
        right: 2,
        top: BANNER,
        bottom: 28,
        itemRender: GiftOptionalListRender,
        repeatX: 1,
        gapY: 8,
      }),
      softText('', {
        text: '活动期间，从本界面进行充值方可完成购买获得奖励',
        centerX: 0,
        bottom: 0,
        fontSize: 18,
      }),
    ),
  ),
) {
  /**
   * When the time runs out the page asks the server again.
   */
  #left = countdownLabel(this.Time, () => this.ask(), timeLeft);

  override initEvent(): void {
    hearCells(this.GiftList, 'choose', this, this.choose);
    hearCells(this.GiftList, 'buy', this, this.onClickBuy);
  }

  override commitData(): void {
    const { desc = '', endTime, optionalGear } = this.Data;
    this.Desc.text = desc;
    this.#left.start(secondsLeft(this.Data, endTime));
    // What the player has chosen stays until it is bought.
    const rows = this.GiftList.array as readonly Gift[];
    // A row matches only if the number bought is unchanged. If package 7 was bought once and the
    // new info says twice, no row matches and it starts again with an empty choice.
    const isKept = ({ gearId, buyNum }: AccOptionalGear, row: Gift): boolean =>
      row.gear.gearId === gearId && row.gear.buyNum === buyNum;
    // A matching row is kept as the same object and only its gear is replaced. A selection popup
    // that is still open holds that object, so its result reaches the row now on the page.
    showRows(
      this.GiftList,
      optionalGear.map((gear): Gift =>
        Object.assign(rows.find((row) => isKept(gear, row)) ?? { chosen: [] }, { gear }),
      ),
    );
  }

  protected choose(gift: Gift): void {
    const { optionalRew: options, gearNum: count } = gift.gear;
    // Writing to the row does not redraw anything by itself, hence the refresh.
    const done = (chosen: ResourceValue[]): void => {
      gift.chosen = chosen;
      this.GiftList.refresh();
    };
    GiftOptionalSelectPopup.Show({ options, count, done });
  }

  /** The server says what the choice costs. */
  protected onClickBuy({ gear, chosen }: Gift): void {
    const { gearId, gearName } = gear;
    const { pid, activityId, isTotal } = this.entry;
    // The choice travels as its ctype values in the order of the places, joined by commas, such as
    // "3,5,5".
    const ctypes = chosen.map(({ ctype }) => ctype).join();
    this.model.askServer(
      puList.GiftOptionalSelect,
      { pid, activityId, isTotal, gearId, ctypes },
      ({ chargeId = '', chargeMoney }) => {
        // The answer may come after the page has left the stage, and then no payment is started.
        if (this.stage) GlobalModel.instance.doRecharge(chargeId, chargeMoney, gearId, pid, gearName);
      },
    );
  }
}
