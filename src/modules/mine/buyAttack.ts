import { CustomAlert } from '#controls/CustomAlert';
import { hasGold } from '#controls/sources/UseItemAlert';
import { mine } from '#data/addresses/mine';
import { attackForSale } from '#data/mines';
import { speaker } from '#framework/speaker';
import { amountAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { MineModel } from './MineModel';

/** Sells one more attack for today. */
export function buyAttack(model: MineModel): void {
  // Each is dearer than the one before.
  if (!model.isTold || model.isAsking(mine.getBuyMineOccupyTimes)) return;
  const { getJsonItem, userValue } = DataManager;
  const { buyNum = 0, fightNum = 0 } = model.mine ?? {};
  const most = getJsonItem('JsonVip', userValue.vip)?.factory_fighttime ?? 0;
  if (buyNum >= most) return speaker.toast(text('mine_runout'));
  const price = amountAt(attackForSale.price) + buyNum * attackForSale.rise;
  CustomAlert.Show({
    title: text('mine_buyoccupytimes'),
    text: text('mine_ifbuy', price),
    cancel: '',
    done(isSure) {
      if (!isSure) return;
      model.lookFirst((known) => {
        // An answer that was lost with the connection may have made it dearer meanwhile.
        if (known.buyNum > buyNum) return buyAttack(model);
        // A new day brings some for free, perhaps a moment ago.
        const isNewDay = known.buyNum < buyNum || known.fightNum > fightNum;
        if (!isNewDay && hasGold(price)) model.doGetBuyOccupyTimes();
      });
    },
  });
}
