import { CustomAlert } from '#controls/CustomAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { text } from '#helpers/text';

const GOLD = '9,99902';

/** A price in gold, as rows of things on sale take it. */
export const inGold = (count: number): string => `${GOLD},${count}`;

/** Whether the player has so much gold. Otherwise they are shown where to get it. */
export const hasGold = (count: number): boolean => UseItemAlert.CheckShow(GOLD, count);

/** Has the player confirm what is bought at a tap. */
export const confirmPurchase = (gold: number, name: string, buy: () => void): unknown =>
  CustomAlert.Show({
    ...{ title: text('puList_confirm'), text: text('puList_confirmbuy', gold, name), cancel: '' },
    done: (isSure) => {
      if (isSure && hasGold(gold)) buy();
    },
  });
