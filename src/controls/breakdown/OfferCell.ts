/*
 * Draws one `Offer` as a cell, either as a hero's card or as an item's picture with its name, with
 * two further layers for locked and chosen. `commitData` sets the hero parts and the item parts
 * whichever of them the offer has, so a cell that gets another offer keeps nothing of the one
 * before. `#details` supplies the text at the bottom.
 */
import { box, dialog, image, label, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { iconOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { HeroCard } from '../heroes/HeroCard';
import { fit } from '../items/itemCell';
import { colors, kit, qualityColor, qualitySkin } from '../kit';
import type { Offer } from './offers';

/** Something that can be given up: a hero's card or the picture of gear, and what the player has put into it. */
export class OfferCell extends viewOf(
  dialog(
    'OfferCell',
    { width: 104, height: 166 },
    box(
      'GrayBox',
      { left: 0, right: 0, top: 0, bottom: 0 },
      view('Card', HeroCard, { left: 10, top: 4 }),
      image('Border', { left: 6, top: 4, width: 92, height: 92 }, image('Icon', { width: 92, height: 92 })),
      label('Name', { centerX: 0, top: 98, bold: true }),
      label('Detail', {
        left: 0,
        right: 0,
        top: 123,
        fontSize: 18,
        align: 'center',
        color: colors.paper.soft,
      }),
    ),
    image('Lock', { skin: kit('lock'), right: 4, top: 0 }),
    image(
      'Selectsd',
      { skin: kit('select'), left: 0, right: 0, top: 0 },
      image('', { skin: kit('tick'), width: 32, height: 32, right: -2, bottom: -2 }),
    ),
  ),
) {
  declare Data: Offer;

  override commitData(): void {
    const { hero, item, isChosen, isLocked, quality } = this.Data;
    this.Selectsd.visible = isChosen;
    this.Lock.visible = isLocked;
    // Greys only what is inside `GrayBox`; the lock and the selection frame are its siblings and
    // keep their colours. `undefined` takes the filter off again when the next offer is free.
    this.GrayBox.filters = isLocked ? ColorHelper.GetGrayScaleFilter() : undefined;

    this.Card.visible = hero !== undefined;
    this.Card.Data = hero;
    // The selection frame is taller around a hero's card than around an item's picture.
    this.Selectsd.height = hero ? 120 : 100;
    this.Border.visible = !hero;
    this.Border.skin = qualitySkin('item_bg', quality);
    this.Icon.skin = item ? iconOf(item) : '';
    // Stays empty for heroes, whose offers carry no item.
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(quality, 'paper');
    fit(this.Name, this.width, [20, 16]);
    this.Detail.text = this.#details().join('\n');
  }

  #details(): string[] {
    const { hero, level, refineLevel } = this.Data;
    if (hero) {
      // A hero's level is the key into the table of ranks; a level without an entry leaves the
      // first line empty.
      const rank = DataManager.getJsonItem('JsonHerosLevelup', level)?.name ?? '';
      // Zero or missing values drop out: 3 and 2 give "3星 +2", 0 and 2 give "+2", and two zeros
      // leave an empty second line.
      const grown = [
        hero.qualifications && `${hero.qualifications}星`,
        hero.reliveLevel && `+${hero.reliveLevel}`,
      ];
      return [rank, grown.filter(Boolean).join(' ')];
    }
    // Tested against `undefined` and not for truthiness, so that gear refined to level 0 still
    // gets its refinement line.
    if (refineLevel === undefined) return [`${level}级`];
    return [text('equip_qhdj', level), text('equip_jldj', refineLevel)];
  }
}
