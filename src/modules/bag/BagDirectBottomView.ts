/*
 * Shows the selected item and offers the buttons that its kind allows. Setting Data leads to
 * commitData, which looks up the kind in a table and arranges the buttons; a tap finds the stack
 * again, checks it with canUse, and then either uses it directly or opens BagUsePopup to ask for
 * more.
 */
import { itemHead, showItemHead } from '#controls/items/itemHead';
import { mainButton, plainButton } from '#controls/kit';
import { ItemUse } from '#data/ItemUse';
import type { ResourceValue } from '#data/messages/common';
import { box, caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BagUsePopup } from './BagUsePopup';
import { canUse, ownedIn, type Stack, stackOf, use } from './uses';

const FIRST = 10;
const SECOND = 74;
/**
 * Centres a single button: (140 - 56) / 2 = 42.
 */
const ALONE = 42;
const place = { right: 16, width: 140, height: 56, labelSize: 22 } as const;
/**
 * The button's width with a margin of 16 on both sides: 16 + 140 + 16 = 172.
 */
const BESIDE_BUTTONS = 172;

type Button = 'UseButton' | 'UseAllButton' | 'BatchUseButton' | 'SynthesisButton';

/** What can be done with an item, by its `minor_type`. */
const buttons: Readonly<Record<number, readonly Button[]>> = {
  [ItemUse.Chest]: ['UseButton', 'BatchUseButton'],
  [ItemUse.Key]: ['UseButton', 'BatchUseButton'],
  [ItemUse.Bundle]: ['UseButton', 'UseAllButton'],
  [ItemUse.Fragment]: ['SynthesisButton'],
  [ItemUse.HeroFragment]: ['SynthesisButton'],
  ...Object.fromEntries(
    [2, 5, ItemUse.Choice, 8, 10, ItemUse.Lesson, ItemUse.Anvil, ItemUse.Mould, 25, 26].map((kind) => [
      kind,
      ['UseButton'],
    ]),
  ),
};

/** Says what the selected thing is good for. Items are used here. */
export class BagDirectBottomView extends viewOf(
  box(
    'BagDirectBottomView',
    { width: 580, height: 140 },
    itemHead({ left: 0, right: 0, height: 140 }),
    mainButton('UseButton', caption('bag_use'), { ...place, top: ALONE }),
    mainButton('SynthesisButton', caption('bag_synthesis'), { ...place, top: ALONE }),
    plainButton('UseAllButton', caption('bag_useall'), { ...place, top: SECOND }),
    plainButton('BatchUseButton', caption('bag_batchuse'), { ...place, top: SECOND }),
  ),
) {
  declare Data: ResourceValue | undefined;

  override initEvent(): void {
    this.UseButton.addEventListener('click', this, this.useOne);
    this.UseAllButton.addEventListener('click', this, this.useAll);
    this.BatchUseButton.addEventListener('click', this, this.chooseCount);
    this.SynthesisButton.addEventListener('click', this, this.chooseCount);
  }

  override commitData(): void {
    // Without a value the whole panel disappears, which is how BagView puts it away.
    this.visible = this.Data !== undefined;
    if (!this.Data) return;
    // A missing stack or a kind that the table doesn't list gives an empty array, so all four
    // buttons are hidden.
    const shown = buttons[this.#stack?.row.minor_type ?? 0] ?? [];
    for (const name of ['UseButton', 'UseAllButton', 'BatchUseButton', 'SynthesisButton'] as const)
      this[name].visible = shown.includes(name);
    // UseButton moves up to 10 when a second button stands at 74, and back to 42 when it is alone.
    // It has to be set each time, as the panel is reused for other items.
    this.UseButton.top = shown.length > 1 ? FIRST : ALONE;
    this.Introduce.right = shown.length > 0 ? BESIDE_BUTTONS : 16;
    showItemHead(this, this.Data);
  }

  /**
   * Looked up on each access, so that a tap works with the present stack and not with the one that
   * was drawn.
   */
  get #stack(): Stack | undefined {
    return this.Data && stackOf(this.Data);
  }

  protected useOne(): void {
    const stack = this.#stack;
    if (!stack || !canUse(stack)) return;
    // An item with a choice needs a reward picked first, so even a single one goes through the
    // popup.
    if (stack.row.minor_type === ItemUse.Choice) BagUsePopup.Show(stack);
    else use(stack, 1);
  }

  protected useAll(): void {
    const stack = this.#stack;
    if (stack && canUse(stack)) use(stack, ownedIn(stack));
  }

  /**
   * Serves both batch use and synthesis; the popup takes its wording from the item's kind.
   */
  protected chooseCount(): void {
    const stack = this.#stack;
    if (stack && canUse(stack)) BagUsePopup.Show(stack);
  }
}
