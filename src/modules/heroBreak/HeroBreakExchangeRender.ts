/*
 * Draws one trade, with what is given on the left and what is received on the right. The left side
 * has two faces, a thing or a hero, of which the record's type shows one and hides the other. The
 * cell changes nothing in the record: it fires events that carry it, and the page that listens
 * writes the chosen heroes into it and refreshes the list.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { fit } from '#controls/items/itemCell';
import { colors, ground, heading, kit, numberText, plainButton, qualityColor, softText } from '#controls/kit';
import { GOLDEN, Handed } from '#data/breakthrough';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** A row of the exchange, and the heroes that the player has chosen for it. */
export class HeroBreakExchangeData {
  /**
   * The page copies a row of the table over these starting values, so the names have to match the
   * table's columns.
   */
  id = 0;
  /**
   * Decides whether the player gives heroes or things, and thereby which of the other fields
   * count.
   */
  change_type: number = Handed.heroes;
  /**
   * The id of the thing to give; for heroes it is not read here.
   */
  change_id = 0;
  /**
   * How many heroes or things one trade takes.
   */
  change_num = 1;
  /**
   * A cost string, read when the right side is drawn.
   */
  reward = '';
  /**
   * Empty until the player has chosen. The first one is the hero whose face and name are shown for
   * the whole group.
   */
  pids: number[] = [];
}

/**
 * Size of an item cell on screen; it is scaled by 84 / 100 = 0.84.
 */
const CELL = 84;

/** Something that is handed in, and what comes for it. "choose" and "exchange" are fired with the row's record. */
export class HeroBreakExchangeRender extends viewOf(
  dialog(
    'HeroBreakExchangeRender',
    { width: 584, height: 128 },
    ground('row'),
    box(
      'Render1',
      { left: 14, top: 8, width: 200, height: 112, tappable: true },
      view('Item', GoodsItemRender, { x: 0, y: 14, scaleX: CELL / 100, scaleY: CELL / 100 }),
      view('Hero', HeroCard, { x: 0, y: 0 }),
      image('Add', { skin: kit('btn_plus'), x: 22, y: 36, width: 40, height: 40 }),
      heading('Name1', { x: 94, top: 16, fontSize: 20 }),
      numberText('Num1', { x: 94, top: 44 }),
      softText('ReplaceDesc', { x: 94, top: 74, fontSize: 18 }),
    ),
    image('', { skin: kit('arrow'), x: 220, centerY: 0, scaleX: 0.8, scaleY: 0.8 }),
    box(
      'Render2',
      { left: 262, top: 8, width: 200, height: 112 },
      view('Reward', GoodsItemRender, { x: 0, y: 14, scaleX: CELL / 100, scaleY: CELL / 100 }),
      heading('Name2', { x: 94, top: 26, fontSize: 20 }),
      numberText('Num2', { x: 94, top: 56, color: colors.paper.good }),
    ),
    plainButton('BtnReplace', caption('formation_newtpdh'), {
      right: 14,
      centerY: 0,
      width: 104,
      height: 58,
    }),
  ),
) {
  declare Data: HeroBreakExchangeData;

  override initEvent(): void {
    this.Render1.addEventListener('click', this, () => {
      // Things need no choosing, so a click on their side does nothing.
      if (this.Data.change_type === Handed.heroes) this.dispatchEvent('choose', [this.Data]);
    });
    // Fired whether or not enough is there; the listener does the checking.
    this.BtnReplace.addEventListener('click', this, () => this.dispatchEvent('exchange', [this.Data]));
  }

  override commitData(): void {
    const isHero = this.Data.change_type === Handed.heroes;
    this.Item.visible = !isHero;
    this.Hero.visible = isHero;
    if (isHero) this.#drawHero();
    else this.#drawItem();
    // The plus invites a first choice and goes away as soon as one hero is chosen, even if more
    // are needed.
    this.Add.visible = isHero && this.Data.pids.length === 0;
    this.ReplaceDesc.text = isHero ? text('formation_newtpdjgh') : '';
    // Comes after either branch, because both write `Name1` and the fitting depends on the text.
    fit(this.Name1, 112, [20, 16]);
    this.#drawReward();
  }

  #drawItem(): void {
    const { change_id: id, change_num } = this.Data;
    // The record holds just an id, so the kind is supplied here to make a value that can be looked
    // up and counted.
    const value = new ResourceValue({ bid: ResourceType.DirectBid, id });
    const item = itemOf(value);
    this.Item.Data = value;
    this.Name1.text = item?.name ?? '';
    this.Name1.color = qualityColor(item?.quality ?? 1, 'paper');
    this.#drawCount(ownedOf(value), change_num);
  }

  #drawHero(): void {
    const { pids, change_num } = this.Data;
    // With nobody chosen this looks for pid 0. If no hero is found, a blank golden card and a
    // general caption stand in.
    const hero = DataManager.getHeroByPid(pids[0] ?? 0)?.heroValue;
    this.Hero.Data = hero ?? { id: 0, quality: GOLDEN };
    this.Name1.text = hero?.heroName || text('formation_newtphswj');
    this.Name1.color = qualityColor(GOLDEN, 'paper');
    this.#drawCount(pids.length, change_num);
  }

  /**
   * Having 3 of 5 is written in the colour for bad, 5 of 5 already in the one for good.
   */
  #drawCount(owned: number, needed: number): void {
    this.Num1.text = `${StringHelper.formatNumber(owned)}/${StringHelper.formatNumber(needed)}`;
    this.Num1.color = colors.paper[owned >= needed ? 'good' : 'bad'];
  }

  #drawReward(): void {
    const reward = ResourceHelper.itemStrToValueAtOnce(this.Data.reward);
    const item = reward && itemOf(reward);
    // The amount is left off the icon's value, as it is written beside it in `Num2`.
    this.Reward.Data = reward && new ResourceValue({ bid: reward.bid, id: reward.id });
    this.Name2.text = item?.name ?? '';
    this.Name2.color = qualityColor(item?.quality ?? 1, 'paper');
    fit(this.Name2, 104, [20, 16]);
    // A reward that cannot be read leaves the name empty and the amount at "x0".
    this.Num2.text = `x${reward?.num ?? 0}`;
  }
}
