import { GuidePopup } from '#controls/GuidePopup';
import { whenIdle } from '#controls/page';
import { loadPopup, showPopup } from '#controls/popups';
import { Slot } from '#data/Slot';
import { storage } from '#engine/Storage';
import { isActivityOpen } from '#helpers/openConditions';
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
  const { step_point: step, id } = DataManager.userValue;
  if (step === GIFT_STEP) return showPopup('CreateGiftPopup', GIFT_STEP);
  GuidePopup.resume();
  if (step !== 0) return;
  const today = new Date().toDateString();
  const next = reminders().find((name) => storage.getItem(name + id) !== today);
  if (!next) return;
  await loadPopup(next);
  whenIdle(() => {
    storage.setItem(next + id, today);
    void showPopup(next);
  });
}

/** What players are reminded of once a day, after all that they have earned: one thing at each login, gifts before offers. */
function reminders() {
  const { level, pay_money: paid, ext_icon: slots } = DataManager.userValue;
  const names: ('LoginGiveGiftPopup' | 'SuperfirstreChargeTipsPopup' | 'MonthlyCardVTipsPopup')[] = [];
  if (isRunning(LOGIN_GIFTS)) names.push('LoginGiveGiftPopup');
  if (level < OFFER_LEVEL || GameConfig.isVip) return names;
  if (!paid.length) names.push('SuperfirstreChargeTipsPopup');
  else if (slots[Slot.startGift] === 0 && isRunning(CARDS)) names.push('MonthlyCardVTipsPopup');
  return names;
}

const isRunning = (id: number): boolean =>
  isActivityOpen(id) && (DataManager.PuList?.some(({ activityId }) => activityId === id) ?? false);
