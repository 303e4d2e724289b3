/*
 * Gives, under the name of each popup, a function that opens it, with sample arguments where Show
 * takes them. Calling one acts on the real popup and GlobalModel.
 */
import { GlobalModel } from '#managers/GlobalModel';
import { CustomizedPopup } from './CustomizedPopup';
import { IncreasingGiftPopup } from './IncreasingGiftPopup';
import { LoginGiveGiftPopup } from './LoginGiveGiftPopup';
import { MonthlyCardVTipsPopup } from './MonthlyCardVTipsPopup';
import { OnlineRewardsPopup } from './OnlineRewardsPopup';
import { SilverTreasurePopup } from './SilverTreasurePopup';
import { StraightPackagePopup } from './StraightPackagePopup';
import { SuperFirstRechargePopup } from './SuperFirstRechargePopup';
import { SuperfirstreChargeTipsPopup } from './SuperfirstreChargeTipsPopup';
import { UpgradeLimitedTimeGiftPopup } from './UpgradeLimitedTimeGiftPopup';

export default {
  SuperFirstRechargePopup: () => SuperFirstRechargePopup.Show(),
  SuperfirstreChargeTipsPopup: () => SuperfirstreChargeTipsPopup.Show(),
  MonthlyCardVTipsPopup: () => MonthlyCardVTipsPopup.Show(),
  LoginGiveGiftPopup: () => LoginGiveGiftPopup.Show(),
  OnlineRewardsPopup: () => OnlineRewardsPopup.Show(),
  SilverTreasurePopup: () => SilverTreasurePopup.Show(),
  // With 0, no story waits behind the offer.
  UpgradeLimitedTimeGiftPopup: () => UpgradeLimitedTimeGiftPopup.Show(0),
  // Read by the popup as id 1067, pid 1067 and isTotal 0.
  StraightPackagePopup: () => StraightPackagePopup.Show('1067|1067|0'),
  IncreasingGiftPopup: async () => {
    // The request goes out first and gets 300 ms for its answer, since Show is not tied to the
    // answer's arrival.
    GlobalModel.instance.doGetIncreaseGift();
    await new Promise((done) => setTimeout(done, 300));
    IncreasingGiftPopup.Show(1);
  },
  CustomizedPopup: () => CustomizedPopup.Show(),
};
