/*
 * Lets the player pick one of three items and spend it on an upgrade that is running. Show passes
 * on the building and the house; commitData looks up the items for that building and turns them
 * into #choices, which the list draws. A tap marks one of them, and confirm reads the mark, checks
 * that the item is owned and sends the request. The mark is kept in #choices and not in the list's
 * own selection, so it outlasts a redraw and is gone when new data comes.
 */
import { type ItemChoice, ItemChoiceRender } from '#controls/items/ItemChoiceRender';
import { dialogPaper, mainButton, paperText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { Building } from '#data/buildings';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, each, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ownedOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { cityModel } from '../CityModel';

/** The rows of JsonCityQuickUpgrade by building. */
const rows: Partial<Record<number, number>> = {
  [Building.hall]: 1,
  [Building.houses]: 2,
  [Building.barracks]: 3,
  [Building.formationGround]: 4,
  [Building.platform]: 5,
};

/** Spends an item on an upgrade that is under way. */
export class CityAccelerateTipsPopup extends popup(
  viewOf(
    dialog(
      'CityAccelerateTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('mine_select'), height: 430 },
        paperText('Prompt', { text: caption('mine_selectuse'), centerX: 0, top: 84 }),
        list('ItemList', {
          centerX: 0,
          top: 124,
          width: 444,
          height: 156,
          repeatX: 3,
          gapX: 12,
          itemRender: ItemChoiceRender,
        }),
        box(
          '',
          { centerX: 0, top: 288, width: 444, height: 30, tappable: false },
          each([1, 2, 3], (place) =>
            paperText(`Tips${place}`, {
              text: caption(`city_tips${place}`),
              fontSize: 20,
              align: 'center',
              x: (place - 1) * 152,
              width: 140,
            }),
          ),
        ),
        plainButton('Cancel', caption('mine_cancel'), { left: 60, bottom: 30, width: 190 }),
        mainButton('Confirm', caption('mine_confirm'), { right: 60, bottom: 30, width: 190 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Cancel'] },
) {
  static Show = (building: number, house = 0) => CityAccelerateTipsPopup.open({ building, house });
  declare Data: { building: number; house: number };
  #choices: ItemChoice[] = [];

  override initEvent(): void {
    this.ItemList.selectHandler = (index) => this.#choose(index);
    this.Confirm.addEventListener('click', this, this.confirm);
    // After a purchase the same choices are handed to the list again instead of being built anew,
    // so the marked item stays marked.
    this.hear(GlobalModel.instance, 'getBuyShopSuccess', this.redraw);
  }

  override commitData(): void {
    // The barracks, for one, lead to row 3. A building that rows doesn't know asks for key 0; if
    // the table has no such row, the list stays empty and confirm can do no more than ask for a
    // choice.
    const row = DataManager.getJsonItem('JsonCityQuickUpgrade', rows[this.Data.building] ?? 0);
    const ids = row ? [row.item_1, row.item_2, row.item_3] : [];
    this.#choices = ids.map((id) => ({
      value: new ResourceValue({ bid: ResourceType.DirectBid, id, num: 1 }),
      selected: false,
    }));
    this.redraw();
  }

  protected redraw(): void {
    this.ItemList.array = this.#choices;
  }

  #choose(index: number): void {
    const chosen = this.#choices[index];
    // An index of -1, which is also what the selection is set to below, or one past the end finds
    // no choice and leaves the marks as they are.
    if (!chosen) return;
    // Compares the objects themselves and not their ids, so exactly one is marked and the mark
    // before it is taken away in the same pass.
    for (const choice of this.#choices) choice.selected = choice === chosen;
    this.ItemList.selectedIndex = -1;
    this.redraw();
  }

  protected confirm(): void {
    // Undefined as long as nothing has been tapped since the data came. Both refusals below show a
    // message and leave the popup open for another try. It closes as soon as the request is sent,
    // without waiting for the answer.
    const chosen = this.#choices.find(({ selected }) => selected);
    if (!chosen) LabelAlert.Show(text('city_selectgoods'));
    else if (ownedOf(chosen.value) < 1) LabelAlert.Show(text('city_notnum'));
    else {
      // The request takes the position of the item counted from 1: for the second of the three,
      // findIndex gives 1 and 2 is sent.
      const first = this.#choices.findIndex(({ value }) => value.id === chosen.value.id);
      cityModel()?.doGetQuickUpgradeBuild(first + 1, this.Data.building, this.Data.house);
      this.hide();
    }
  }
}
