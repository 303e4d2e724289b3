/*
 * Lists the exchange rows of the game's table and carries out the trades. A cell fires an event
 * with its row's record; the page then opens the picker or checks the trade and sends it through
 * the model. The chosen heroes live in those records, so a refresh of the list keeps them, while a
 * full redraw builds new records and drops them.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { MultipleHeroPopup } from '#controls/heroes/MultipleHeroPopup';
import { LabelAlert } from '#controls/LabelAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { GOLDEN, Handed } from '#data/breakthrough';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { HeroBreakModel } from './HeroBreakModel';
import { HeroBreakExchangeData, HeroBreakExchangeRender } from './HeroBreakExchangeRender';

/** Gives heroes and things that are left over for others. */
export class ExchangePage extends viewOf(
  dialog(
    'ExchangePage',
    { width: 620, height: 559 },
    list('ExchangeList', {
      left: 18,
      right: 18,
      top: 4,
      bottom: 14,
      itemRender: HeroBreakExchangeRender,
      repeatX: 1,
      gapY: 8,
    }),
  ),
) {
  declare model: HeroBreakModel;

  override initUI(): void {
    // The cell is drawn here by hand, after its listeners are in place.
    this.ExchangeList.renderHandler = (cell) => {
      cell.addEventListener('choose', this, this.choose);
      cell.addEventListener('exchange', this, this.exchange);
      cell.commitData();
    };
  }

  override initEvent(): void {
    // A refresh and not a redraw, so that the choices survive a change among the player's heroes.
    this.hear(GlobalModel.instance, 'ForMationEvent', () => this.ExchangeList.refresh());
  }

  /** Shows all rows; nobody is chosen any more. */
  override commitData(): void {
    // Rows with a negative id are left out. Each remaining row is copied into a fresh record, so
    // choices are not written into the shared table.
    this.ExchangeList.array = Object.values(DataManager.getJson('JsonHerosChange'))
      .filter(({ id }) => id >= 0)
      .map((row) => Object.assign(new HeroBreakExchangeData(), row));
  }

  protected choose(row: HeroBreakExchangeData): void {
    const take = (pids: number[]): void => {
      // Stores a copy, so later changes to the picker's own array do not reach the row.
      row.pids = [...pids];
      this.ExchangeList.refresh();
    };
    MultipleHeroPopup.Show(this, take, text('formation_newtpxzwj'), GOLDEN, row.change_num, row.pids);
  }

  protected exchange({ id, change_type, change_id, change_num, pids, reward }: HeroBreakExchangeData): void {
    if (change_type === Handed.items) {
      // Things are named by kind and id alone, with the amount apart. The hero pid is sent as 0,
      // for no hero is given.
      if (UseItemAlert.CheckShow(`${Handed.items},${change_id}`, change_num)) this.model.doHeroConvert(id, 0);
      return;
    }
    const hero = DataManager.getHeroByPid(pids[0] ?? 0)?.heroValue;
    // Too few chosen, or a first hero who is no longer found, both stop the trade with the same
    // message.
    if (pids.length < change_num || !hero) {
      LabelAlert.Show(text('formation_newtpwjbz'));
      return;
    }
    const [name = ''] = ItemNameHelper.GetNameColor(undefined, true, reward);
    CustomAlert.Show({
      title: text('兑换'),
      text: text('herobreak_exchange', hero.heroName, name),
      confirm: text('common_comfirmlabel'),
      cancel: text('common_cancelabel'),
      done: (isSure) => isSure && this.model.doHeroConvert(id, hero.pid),
    });
  }
}
