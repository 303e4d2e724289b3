/*
 * Adapts the shared chest turntable to turns paid with gold. The base class gets the addresses,
 * slots and captions, and this class adds the prices, the gold check before turning and a popup of
 * the chests. Both overrides call super first and then add to what the base has set up.
 */
import { showGoldPrice } from '#controls/quantity/countPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import { text } from '#helpers/text';
import { chestTurntable } from '../turntable/chests';
import { TurntablePopup } from '../turntable/TurntablePopup';

/**
 * Used for the size of the large turn and for its price, so the two can't drift apart. At 30 gold
 * a turn the lines read 30 and 300.
 */
const MANY = 10;

/** A turntable that gold pays for. */
export default class TurntableView extends chestTurntable(
  {
    name: 'TurntableView',
    info: puList.accLuckyTab,
    turn: puList.accLuckyTabGet,
    slots: 10,
    many: MANY,
    caption: 'puList_ysc',
  },
  ({ num }) => num,
) {
  override initEvent(): void {
    super.initEvent();
    this.PorValue.Track.tappable = true;
    this.PorValue.Track.addEventListener('click', this, this.showChests);
  }

  override commitData(): void {
    super.commitData();
    const { gold, num } = this.Data;
    this.TurntabNum.text = text('puList_zpljcs', num);
    for (const [line, price] of [
      [this.YbuyNum1, gold],
      [this.YbuyNum10, gold * MANY],
    ] as const)
      showGoldPrice(line, text('puList_dsyb', price), price);
  }

  /**
   * Checks the cost of all the turns together: 10 turns at 30 gold need 300.
   */
  override canTurn(count: number): boolean {
    return hasGold(this.Data.gold * count);
  }

  /**
   * Hands openChest to the popup as a callback, so a chest claimed there goes through this view.
   */
  protected showChests(): void {
    const { num, proValues } = this.Data;
    TurntablePopup.Show({ done: num, chests: proValues, claim: (chest) => this.openChest(chest) });
  }
}
