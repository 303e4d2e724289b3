import { DataManager } from '#managers/DataManager';

/** Steps of the lesson in which a player buys in the market for the first time. */
export const lesson = { arrive: 13704, choose: 13707, count: 13708, pay: 13709 } as const;

/** The place of the first purchase among what is given once. */
const FIRST_PURCHASE = 0;

/** Until the player has bought them, the market offers only the goods of the lesson, which cost nothing, once. */
export function isGift(): boolean {
  const { step_point: step, ext_First: firsts } = DataManager.userValue;
  return step >= lesson.arrive && step <= lesson.pay && firsts[FIRST_PURCHASE] === 1;
}
export const endGift = (): void => void (DataManager.userValue.ext_First[FIRST_PURCHASE] = 0);
