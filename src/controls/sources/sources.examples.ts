/*
 * Names sample calls that open the dialogs about getting items, including the cases without a next
 * level, without a single item or without ways.
 */
import { ResourceValue } from '#data/messages/common';
import { DataManager } from '#managers/DataManager';
import { DropForwardAlert } from './DropForwardAlert';
import { MoneyAlert } from './MoneyAlert';
import { WayIntroductionPopup } from './WayIntroductionPopup';

const value = (bid: number, id: number, num = 0) => new ResourceValue({ bid, id, num });
/**
 * Returns a function, so the player's level and points change only when the example is run. They
 * are written to the shared userValue and stay changed afterwards.
 */
const moneyAt = (vip: number, vip_point: number) => () => {
  Object.assign(DataManager.userValue, { vip, vip_point });
  MoneyAlert.Show();
};

export default {
  MoneyAlert: moneyAt(3, 1200),
  'MoneyAlert at the highest level': moneyAt(12, 900_000),
  DropForwardAlert: () => void DropForwardAlert.Show(value(6, 12082)),
  'DropForwardAlert for any hero': () => void DropForwardAlert.Show(value(7, 5)),
  'DropForwardAlert without ways': () => void DropForwardAlert.Show(value(14, 14007)),
  WayIntroductionPopup: () => WayIntroductionPopup.Show(value(6, 12082, 30)),
  'WayIntroductionPopup without ways': () => WayIntroductionPopup.Show(value(14, 14007)),
};
