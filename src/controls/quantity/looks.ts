import { group } from '#engine/layout';
import { closeHint, mainButton } from '../kit';

// Dialogs in which a count is chosen are alike: what it is for, the count, a line about it and the one button.

export const countBox = { centerX: 0, centerY: 0, width: 550, tappable: true } as const;
export const countPlace = { left: 0, right: 0, bottom: 154 } as const;
/** Of the price or another line between the count and the button. */
export const belowCount = { centerX: 0, bottom: 106, fontSize: 24 } as const;

export const countFoot = group(
  mainButton('Buy', '购买', { centerX: 0, bottom: 28, width: 200 }),
  closeHint('CloseTips'),
);
