/*
 * Changes the player's name or head in one dialog with two boxes, of which one is visible at a
 * time. The flag given to Show decides which box comes first and where leaving the heads leads.
 * Both changes go out through doPlayerName, and PersonalPlayerEvent brings the answer that closes
 * the dialog. The pick among the heads lives in the CreateData objects, which the list and this
 * class share.
 */
import type { ResourceValue } from '#data/messages/common';
import { CreateData } from '#data/selection';
import { box, caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { amountAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import {
  colors,
  dialogPaper,
  heading,
  inputField,
  mainButton,
  numberText,
  plainButton,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { CreateItemRender } from './CreateItemRender';

/** Its place among the things that are free once. */
const FREE_RENAME = 3;
const PRICE = 7011;

/**
 * Math.random stays below 1, so the index stays below the length: four parts give 0 to 3. The list
 * must not be empty, or the result is undefined in spite of its type.
 */
const oneOf = (parts: readonly string[]): string => parts[Math.floor(Math.random() * parts.length)]!;

/** Gives the player another name, or another head. */
export class CreatePopup extends popup(
  viewOf(
    dialog(
      'CreatePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Background',
        { title: caption('create_changename'), width: 550, height: 400 },
        box(
          'CreateBox',
          { left: 0, right: 0, top: 0, bottom: 0 },
          heading('Title2', { text: caption('create_createdesclabel'), centerX: 0, top: 104 }),
          inputField('NameInput', {
            left: 62,
            top: 158,
            width: 290,
            height: 60,
            fontSize: 26,
            align: 'center',
            maxLength: 5,
            prompt: caption('create_inputnamelabel'),
          }),
          plainButton('BtnRandom', caption('create_random'), { right: 62, top: 158, width: 124 }),
          hbox(
            '',
            { centerX: 0, top: 242, height: 30, gap: 8, align: 'middle' },
            softText('', { text: '改名花费' }),
            numberText('GoldNum'),
          ),
          mainButton('BtnCreate', caption('create_createnamelabel'), { centerX: 0, bottom: 34, width: 220 }),
        ),
        box(
          'HeadBox',
          { left: 0, right: 0, top: 0, bottom: 0, visible: false },
          list('HeadList', {
            itemRender: CreateItemRender,
            repeatX: 4,
            gapX: 14,
            gapY: 14,
            x: 46,
            y: 96,
            width: 458,
            height: 222,
          }),
          plainButton('BtnReturn', caption('common_returnlabel'), { centerX: -110, bottom: 34 }),
          mainButton('BtnSelect', caption('common_comfirmlabel2'), { centerX: 110, bottom: 34 }),
        ),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /** Begins with the heads when `isHead` is set. */
  static Show = (isHead = false) => CreatePopup.open(isHead);
  declare Data: boolean;
  #heads: CreateData[] = [];

  override initEvent(): void {
    // Table keys are strings, so they are made numbers before being compared. Ids of 0 and below
    // are left out, and the rest stand in ascending order, which also settles the head that
    // changeHead falls back on.
    this.#heads = Object.keys(DataManager.getJson('JsonDress'))
      .map((id) => Object.assign(new CreateData(), { fashionId: Number(id) }))
      .filter(({ fashionId }) => fashionId > 0)
      .toSorted((one, other) => one.fashionId - other.fashionId);
    this.NameInput.addEventListener('click', this, () => (this.NameInput.text = ''));
    this.BtnRandom.addEventListener('click', this, this.makeUpName);
    this.BtnCreate.addEventListener('click', this, this.rename);
    this.BtnReturn.addEventListener('click', this, this.leaveHeads);
    this.BtnSelect.addEventListener('click', this, this.changeHead);
    // The list is given the objects of #heads themselves, so choose can find the picked one by
    // identity.
    onPick(this.HeadList, this, (head) => this.choose(head as CreateData));
    this.hear(GlobalModel.instance, 'PersonalPlayerEvent', this.onChanged);
  }

  override commitData(): void {
    const { ext_First: free, nickname, gold } = DataManager.userValue;
    // A 1 in the player's ext_First marks the free change as still there; otherwise the price
    // applies.
    const cost = free[FREE_RENAME] === 1 ? 0 : amountAt(PRICE);
    this.GoldNum.text = `${text('shop_diamonds')}：${cost}`;
    // Gold equal to the cost is enough. The colour merely informs: rename sends its request
    // without looking at it.
    this.GoldNum.color = gold >= cost ? colors.paper.good : colors.paper.bad;
    // Drawing puts the current name back and so replaces whatever was typed.
    this.NameInput.text = nickname;
    this.#turnTo(this.Data);
  }

  /**
   * Visibility, height and title have to change together, because both boxes lie on the same
   * paper. The list of heads is filled when its box is shown.
   */
  #turnTo(isHead: boolean): void {
    this.CreateBox.visible = !isHead;
    this.HeadBox.visible = isHead;
    this.Background.height = isHead ? 448 : 400;
    this.Title.text = text(isHead ? 'create_changeheadlabel' : 'create_changename');
    if (isHead) this.HeadList.array = this.#heads;
  }

  // The name

  protected makeUpName(): void {
    this.NameInput.text = oneOf(StringHelper.surname) + oneOf(StringHelper.oname);
  }

  /**
   * An empty or unchanged name is answered here without a request. After a request the dialog
   * stays open until onChanged hears that it worked.
   */
  protected rename(): void {
    const name = this.NameInput.text;
    if (!name) LabelAlert.Show(text('create_nameemptylabel'));
    else if (name === DataManager.userValue.nickname) LabelAlert.Show(text('personal_bkcf'));
    else GlobalModel.instance.doPlayerName(name);
  }

  protected onChanged(change: number, values: ResourceValue[] = []): void {
    // Other kinds of change are ignored; with 1 the dialog hides, and a rewards popup follows if
    // there are any values.
    if (change !== 1) return;
    this.hide();
    if (!values.length) return;
    RewardPopup.Show(
      values,
      text('superfirstrecharge_successreceive'),
      text('superfirstrecharge_getrewards'),
    );
  }

  // The head

  protected choose(chosen: CreateData): void {
    // Going through all the heads also clears the earlier pick. The objects change in place, so
    // the list has to be refreshed to show it.
    for (const head of this.#heads) head.selected = head === chosen;
    this.HeadList.refresh();
  }

  protected changeHead(): void {
    // With nothing picked, the head with the lowest id is taken.
    const head = this.#heads.find(({ selected }) => selected) ?? this.#heads[0];
    // The empty name goes with a head change; rename sends a name and no head.
    if (head) GlobalModel.instance.doPlayerName('', head.fashionId);
    this.leaveHeads();
  }

  /**
   * Opened for the heads, the dialog has nothing to go back to and hides; otherwise it returns to
   * the name.
   */
  protected leaveHeads(): void {
    if (this.Data) this.hide();
    else this.#turnTo(false);
  }
}
