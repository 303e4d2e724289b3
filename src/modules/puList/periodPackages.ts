import { puList } from '#data/addresses/puList';
import { goalPage } from './goalPage';
import { valuePage } from './valuePage';

type Span = 'Day' | 'Week' | 'Month';

/** Packages for gold. Those of a day are bought so often that the player confirms each. */
const forGold = (span: Span) =>
  valuePage(
    `${span}GiftPackageView`,
    {
      desc: 'Desc',
      list: `${span}List`,
      cell: {
        name: `${span}GiftPackageRender`,
        title: 'TextLve',
        caption: 'textNum',
        count: 'Nums',
        rewards: span === 'Day' ? 'RewardList' : 'BoxImg',
        buy: 'Buy',
        price: 'BuyNum',
      },
    },
    { isConfirmed: span === 'Day' },
  );

/** Packages for what is recharged. */
const forRecharge = (span: Span) =>
  goalPage(`${span}RechargeGiftPackageView`, puList.accDayCharge, puList.accDayChargeGet, {
    title: 'puList_czm',
    captions: ['puList_cz', 'puList_lq', 'puList_yl'],
    names: { desc: 'Desc', list: `${span}List`, time: 'Time' },
    cell: {
      name: span === 'Day' ? 'DailyRechargeRender' : `${span}RechargeGiftPackageRender`,
      title: 'BuyText',
      progress: 'Value',
      rewards: 'Rew',
      claim: 'Buy',
    },
  });

/**
 * Packages of the day, the week and the month. No activity of the server shows them: one that does gets a file
 * in `activities` that exports its screen from here.
 */
export const periodPackages = {
  DayGiftPackageView: forGold('Day'),
  WeekGiftPackageView: forGold('Week'),
  MonthGiftPackageView: forGold('Month'),
  DayRechargeGiftPackageView: forRecharge('Day'),
  WeekRechargeGiftPackageView: forRecharge('Week'),
  MonthRechargeGiftPackageView: forRecharge('Month'),
};
