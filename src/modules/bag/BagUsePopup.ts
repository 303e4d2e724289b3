/*
 * Lets the player set a count and, for items with a choice, pick one reward. Show passes a stack
 * in; commitData chooses the wording, builds the rewards, sizes the box and starts the stepper.
 * Picking marks a reward, and confirm reads mark and count and hands them to use.
 */
import { CountStepper } from '#controls/CountStepper';
import { itemHead, showItemHead } from '#controls/items/itemHead';
import { countRow, dialogPaper, mainButton, plainButton, softText } from '#controls/kit';
import { fillRows, onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { showTitle } from '#controls/titles';
import type { TextKey } from '#data/content';
import { ItemUse } from '#data/ItemUse';
import { GoodsData } from '#data/selection';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { BagSelectItemRender } from './BagSelectItemRender';
import { isFragment, mostUsed, type Stack, use } from './uses';

/**
 * The same table lays out the buttons and drives the stepper, so the names have to agree with
 * both. The infinite steps are for going to either end at once.
 */
const steps = { Min: -Infinity, Reduce: -1, Add: 1, Max: Infinity };

const ABOVE_CHOICES = 250;
const choiceRows = { pitch: 154, most: 2 };
/** The count and the buttons. */
const FOOT = 190;

/** Asks how many of a stack are to be used and, where an item lets the player choose, for which reward. */
export class BagUsePopup extends popup(
  viewOf(
    dialog(
      'BagUsePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '' },
        itemHead({ left: 32, right: 32, top: 88 }),
        softText('Tips', { text: caption('bag_rewardselect'), left: 36, top: 218 }),
        list('SelectList', {
          itemRender: BagSelectItemRender,
          repeatX: 4,
          gapX: 10,
          gapY: 8,
          centerX: 0,
          top: ABOVE_CHOICES,
          width: 462,
        }),
        box('', { left: 0, right: 0, bottom: 118 }, countRow(steps)),
        plainButton('Cancel', caption('bag_cancel'), { left: 60, bottom: 32, width: 190 }),
        mainButton('Confirm', '', { right: 60, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'Cancel'] },
) {
  static Show = (stack: Stack) => BagUsePopup.open(stack);
  declare Data: Stack;
  #stepper = new CountStepper(this, steps);
  #choices: GoodsData[] = [];

  override initEvent(): void {
    onPick(this.SelectList, this, this.choose);
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { bid, row } = this.Data;
    const { title, confirm } = wordsOf(row.minor_type);
    showTitle(this.Title, text(title));
    this.Confirm.label = text(confirm);
    showItemHead(this, { bid, id: row.id });
    // Made anew for each stack, so no mark survives from an earlier one. A preview that can't be
    // read gives an empty list instead of an error.
    this.#choices = this.#hasChoice
      ? (ResourceHelper.itemStrToValue(row.preview) ?? []).map((resourceValue) =>
          Object.assign(new GoodsData(), { resourceValue }),
        )
      : [];
    this.Tips.visible = this.#hasChoice;
    const choices = fillRows(this.SelectList, this.#choices, choiceRows);
    // Without a choice the box is 214 + 190 = 404 high. With one, the height that fillRows returns
    // is added to 250 instead: 154 would give 250 + 154 + 190 = 594.
    this.Box.height = (this.#hasChoice ? ABOVE_CHOICES + choices : 214) + FOOT;
    // The upper end depends on the stack, so the stepper starts over on each commit.
    this.#stepper.start(mostUsed(this.Data));
  }

  get #hasChoice(): boolean {
    return this.Data.row.minor_type === ItemUse.Choice;
  }

  protected choose(chosen: GoodsData): void {
    // Compares the objects themselves, so two equal rewards are still told apart, and picking one
    // takes the mark off the others.
    for (const choice of this.#choices) choice.selected = choice === chosen;
    // The flags change inside objects that the list already holds, so it has to be told to draw
    // them again.
    this.SelectList.refresh();
  }

  /** Stays open until the server has granted it, so that a refused player can try again. */
  protected confirm(): void {
    const chosen = this.#choices.find(({ selected }) => selected)?.resourceValue?.id;
    // Stops before anything is sent and leaves the popup open for a pick. For other items chosen
    // stays undefined, which is fine.
    if (this.#hasChoice && chosen === undefined) return speaker.toast(text('bag_selectreward'));
    use(this.Data, this.#stepper.count, chosen);
    // Fragments close the popup at once. For the rest BagController hides it when the use has
    // succeeded.
    if (isFragment(this.Data.row)) this.hide();
  }
}

/**
 * Kinds that aren't named here, such as chests and keys, fall through to the words for batch use.
 */
function wordsOf(kind: number): { title: TextKey; confirm: TextKey } {
  if (kind === ItemUse.Choice) return { title: 'bag_select', confirm: 'bag_confirm' };
  if (kind === ItemUse.Fragment || kind === ItemUse.HeroFragment)
    return { title: 'bag_synthesis', confirm: 'bag_synthesis' };
  return { title: 'bag_batchuse', confirm: 'bag_use' };
}
