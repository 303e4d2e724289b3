import { GuidePopup } from '#controls/GuidePopup';
import { whenUncovered } from '#controls/Popup';
import { loadPopup, showPopup } from '#controls/popups';
import { Slot } from '#data/Slot';
import { storage } from '#engine/Storage';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

/** The tutorial begins with the gift for new characters. */
const GIFT_STEP = 10401;
/** Nobody is asked to pay before. */
const OFFER_LEVEL = 5;
/** Activities that are told of while they run: cards that are paid by time, and the gifts of the first eight days. */
const CARDS = 1016;
const LOGIN_GIFTS = 1023;

/** What greets the player on the home screen, once in a run. */
export async function greet(): Promise<void> {
  const { step_point: step, level, pay_money: paid, ext_icon: slots } = DataManager.userValue;
  if (step === GIFT_STEP) void showPopup('CreateGiftPopup', GIFT_STEP);
  else GuidePopup.resume();
  if (step !== 0) return;
  if (level >= OFFER_LEVEL && !GameConfig.isVip) {
    if (!paid.length) await showPopup('SuperfirstreChargeTipsPopup');
    else if (slots[Slot.startGift] === 0 && isRunning(CARDS)) await showPopup('MonthlyCardVTipsPopup');
  }
  if (!isRunning(LOGIN_GIFTS) || !isFirstToday()) return;
  await loadPopup('LoginGiveGiftPopup');
  whenUncovered(() => void showPopup('LoginGiveGiftPopup'));
}

const isRunning = (id: number): boolean =>
  DataManager.PuList?.some(({ activityId }) => activityId === id) ?? false;

function isFirstToday(): boolean {
  const key = `login_gift_${DataManager.userValue.id}`;
  const today = new Date().toDateString();
  if (storage.getItem(key) === today) return false;
  storage.setItem(key, today);
  return true;
}
