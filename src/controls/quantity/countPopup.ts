import { stepsOf } from '#data/prices';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { box, group } from '#engine/layout';
import type { View, ViewClass } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { CountStepper, type Steps } from '../CountStepper';
import { colors, countRow, mainButton, numberText, paperText } from '../kit';
import { popup, type PopupClass } from '../Popup';
import { showTitle } from '../titles';

// Dialogs in which a count is chosen are alike: what it is for, the count, a line about it and the one button.

const ABOVE = 96;
/** From the upper edge of the count down. */
const BELOW = 214;

export const countText = <const Name extends string>(name: Name) =>
  paperText(name, { left: 44, right: 44, top: ABOVE, wrap: true, align: 'center', leading: 6 });

/** The count, the line about it, which is a price for instance, and the button. */
export const countFoot = <const Step extends string, const Line extends string>(
  steps: Readonly<Record<Step, number>>,
  line: Line,
) =>
  group(
    box('Count', { left: 0, right: 0, bottom: 158 }, countRow(steps)),
    numberText(line, { centerX: 0, bottom: 108, fontSize: 24 }),
    mainButton('Buy', '购买', { centerX: 0, bottom: 28, width: 200 }),
  );

/** In the colour that tells whether the player has enough for it. */
export function showPrice(line: Label, price: string, isEnough: boolean): void {
  line.text = price;
  line.color = colors.paper[isEnough ? 'good' : 'bad'];
}

export const showGoldPrice = (line: Label, text: string, gold: number): void =>
  showPrice(line, text, DataManager.userValue.gold >= gold);

/** The height of a dialog with this text, which may be empty, above its count. */
export const heightWith = ({ text, textHeight }: Label): number =>
  ABOVE + (text ? textHeight + 24 : 8) + BELOW;

export interface CountQuestion {
  title: string;
  maximum: number;
  /** Of one piece. */
  price?: number;
  /** So much more does each cost than the one before; those that were bought earlier count. */
  rise?: number;
  bought?: number;
  /** Runs with the count and what it costs when the player confirms. */
  done: (count: number, total: number) => void;
}

interface CountPopup {
  Data: CountQuestion;
  /** Runs with every change of the count. */
  drawTotal(total: number): void;
  /** Whether the player can pay that; if not, they read why, and the dialog stays. */
  canPay(total: number): boolean;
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
    canPay(_total: number): boolean {
      return true;
    }

    protected confirm(): void {
      if (!this.canPay(this.#total)) return;
      this.hide();
      this.Data.done(this.#stepper.count, this.#total);
    }

    get #total(): number {
      const { price = 0, rise = 0, bought = 0 } = this.Data;
      const { count } = this.#stepper;
      return price * count + rise * stepsOf(bought, count);
    }
  }
  return Counting as never;
}
