import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { group } from '#engine/layout';
import type { View, ViewClass } from '#engine/View';
import { CountStepper, type Steps } from '../CountStepper';
import { closeHint, mainButton } from '../kit';
import { popup, type PopupClass } from '../Popup';
import { showTitle } from '../titles';

// Dialogs in which a count is chosen are alike: what it is for, the count, a line about it and the one button.

export const countBox = { centerX: 0, centerY: 0, width: 550, tappable: true } as const;
export const countPlace = { left: 0, right: 0, bottom: 154 } as const;
/** Of the price or another line between the count and the button. */
export const belowCount = { centerX: 0, bottom: 106, fontSize: 24 } as const;

export const countFoot = group(
  mainButton('Buy', '购买', { centerX: 0, bottom: 28, width: 200 }),
  closeHint('CloseTips'),
);

export interface CountQuestion {
  title: string;
  maximum: number;
  /** Of one piece. */
  price?: number;
  /** Runs with the count and what it costs when the player confirms. */
  done: (count: number, total: number) => void;
}

interface CountPopup {
  Data: CountQuestion;
  /** Runs with every change of the count. */
  drawTotal(total: number): void;
}

interface Nodes {
  Title: Label;
  Num: Label;
  Buy: Button;
}

/** The base of these dialogs. */
export function countPopup<B extends ViewClass<View & Nodes>>(
  Base: B,
  steps: Steps,
): PopupClass<ViewClass<InstanceType<B> & CountPopup>> {
  class Counting extends popup(Base as ViewClass<View & Nodes>) {
    declare Data: CountQuestion;
    #stepper = new CountStepper(this as never, steps, () => this.drawTotal(this.#total));

    override initEvent(): void {
      this.Buy.addEventListener('click', this, this.confirm);
    }

    override commitData(): void {
      showTitle(this.Title, this.Data.title);
      this.#stepper.start(this.Data.maximum);
    }

    drawTotal(_total: number): void {}

    protected confirm(): void {
      this.hide();
      this.Data.done(this.#stepper.count, this.#total);
    }

    get #total(): number {
      return this.#stepper.count * (this.Data.price ?? 0);
    }
  }
  return Counting as never;
}
