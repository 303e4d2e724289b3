import { CustomAlert } from '#controls/CustomAlert';
import { hasGold } from '#controls/sources/UseItemAlert';
import { ResourceType } from '#data/ResourceType';
import { text } from '#helpers/text';

const GOLD = `${ResourceType.ResourceBid},${ResourceType.GoldID}`;

/** A price in gold, as rows of things on sale take it. */
export const inGold = (count: number): string => `${GOLD},${count}`;

/** Has the player confirm what is bought at a tap. */
export const confirmPurchase = (gold: number, name: string, buy: () => void): unknown =>
  CustomAlert.Show({
    title: text('puList_confirm'),
    text: text('puList_confirmbuy', gold, name),
    cancel: '',
    done: (isSure) => {
      if (isSure && hasGold(gold)) buy();
    },
  });
