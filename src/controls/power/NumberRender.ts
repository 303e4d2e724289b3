import { box, label } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Pool } from '#engine/Pool';
import { viewOf } from '#engine/View';

/** One digit of a number that is put together from them. Digits come and go often, so they are kept. */
export class NumberRender extends viewOf(
  box('DamageNumber', { width: 36, height: 60 }, label('txt', { centerX: 0, centerY: 7, fontSize: 60 })),
) {
  static getNumberTxt(parent: Node): NumberRender {
    return parent.addChild(Pool.take('NumberRender', () => NumberRender.create()));
  }
  static addNumberTxt(digit: NumberRender): void {
    digit.removeSelf();
    Pool.giveBack('NumberRender', digit);
  }
}
