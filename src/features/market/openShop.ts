/*
 * Takes the two payments for the shop itself, opening it and settling arrears. Both go through
 * `offer`, which asks the player, checks the silver and only then runs `pay`, where the request is
 * sent.
 */
import { OPENING_FEE } from '#data/marketFees';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CustomAlert } from '#controls/CustomAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { silverKey } from './currency';

interface Payment {
  title: string;
  text: string;
  /** In silver. */
  price: number;
  pay: () => void;
}

/** Asks before the player pays for the shop itself. */
function offer({ title, text: question, price, pay }: Payment): void {
  CustomAlert.Show({
    title,
    text: question,
    confirm: text('transaction_kq'),
    cancel: text('transaction_qx'),
    done: (isSure) => {
      // The order matters: `CheckShow` runs only after a yes, and if it fails nothing is sent.
      if (isSure && UseItemAlert.CheckShow(silverKey, price)) pay();
    },
  });
}

export const offerShop = (): void =>
  offer({
    title: text('transaction_kqdp'),
    text: text('transaction_sjsphfjg', StringHelper.formatNumber(OPENING_FEE)),
    price: OPENING_FEE,
    pay: () => GlobalModel.instance.doSellOpen(),
  });

/** Who owes the market can't sell. */
export const claimArrears = (arrears: number): void =>
  offer({
    title: text('transaction_qianfeitongzhi'),
    text: text('transaction_dqqfdsqian', StringHelper.formatNumber(arrears)),
    price: arrears,
    // Another day may have been added meanwhile.
    pay() {
      // If the question named 200 and 300 are owed by now, the player is asked again, for 300. If
      // nothing is owed any more, nothing is sent.
      const { arrearsNum = 0 } = DataManager.businessInfo ?? {};
      if (arrearsNum === arrears) GlobalModel.instance.doBusionessQf();
      else if (arrearsNum) claimArrears(arrearsNum);
    },
  });
