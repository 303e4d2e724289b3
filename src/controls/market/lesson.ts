import { DataManager } from '#managers/DataManager';
import { GuidePopup } from '../GuidePopup';

/** Steps of the lesson in which a player buys in the market for the first time. */
export const lesson = { arrive: 13704, choose: 13707, count: 13708, pay: 13709 } as const;
type Step = keyof typeof lesson;

/** The place of the first purchase among what is given once. */
const FIRST_PURCHASE = 0;

/** The goods of the lesson cost nothing, once. */
export const isGift = (step: Step): boolean =>
  DataManager.userValue.step_point === lesson[step] && DataManager.userValue.ext_First[FIRST_PURCHASE] === 1;
export const endGift = (): void => void (DataManager.userValue.ext_First[FIRST_PURCHASE] = 0);

/** Tells the lesson that the player has done what this step asks for. */
export function finish(step: Step): void {
  if (DataManager.userValue.step_point === lesson[step]) GuidePopup.instance.onDelayGuide();
}
