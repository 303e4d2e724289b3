/*
 * Gives, under each popup's name, a function that opens it, PaymentPopup with sample values and an
 * empty callback.
 */
import { PaymentPopup } from './PaymentPopup';
import { RechargePopup } from './RechargePopup';
import { VIPPrivilegePopup } from './VIPPrivilegePopup';

export default {
  PaymentPopup: () => PaymentPopup.Show({ name: '60元宝', money: 6, done: () => {} }),
  RechargePopup: () => RechargePopup.Show(),
  VIPPrivilegePopup: () => VIPPrivilegePopup.Show(),
};
